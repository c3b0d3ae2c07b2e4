/*
 * Connects the game's core to the engine. Starter calls OnLoad before it adds its own services,
 * then OnUpdate and OnLateUpdate in its frames. ConnectHost hands the core functions for text,
 * time and folders, so that it need not know the engine's classes.
 */
namespace Brenk;

/// <summary>What the game's core needs of the engine, and its share of each frame.</summary>
public static class Main
{
    public static void OnLoad()
    {
        Logger.Sink = new MotorLog();
        ConnectHost();

        Gamer.EventSystem.Add(typeof(Gamer).Assembly);
        Gamer.EventSystem.Add(typeof(Main).Assembly);
        var now = Gamer.Scene.AddComponent<ComGameNow>();
        // The timer takes its time from ComGameNow, which therefore has to exist first.
        Gamer.Scene.AddComponent<CompTimer>().Init(now);
        Gamer.Scene.AddComponent<CompHttp>();
        Gamer.Scene.AddComponent<CompDownload>();
        Gamer.Scene.AddComponent<CompThread>();
        Gamer.Scene.AddComponent<CompThreadQueue>().Start();
    }

    static void ConnectHost()
    {
        Host.ReadText = GameMgr.Loader.LoadText;
        Host.StreamingAssets = Folders.StreamingAssets;
        Host.PersistentData = Folders.PersistentData;
        // Asked anew at each call, because CompNetwork is added after OnLoad; until then the id is
        // an empty text.
        Host.PlayerId = () => $"{Gamer.Get<CompNetwork>()?.pid}";
        Host.FrameRate = rate => Clock.TargetRate = rate;
        Host.Seconds = () => Clock.Real;
        Host.Delta = () => Clock.Delta;
        Host.Now = () => Clock.Local;
        CommonHelper.ReadUrl = CommonHelperWeb.ReadUrl;
    }

    public static void OnUpdate(float dt)
    {
        MainThreadSynchronizationContext.Instance.Update();
        Gamer.EventSystem.OnUpdate(dt);
    }

    public static void OnLateUpdate() => Gamer.EventSystem.OnLateUpdate();
}
