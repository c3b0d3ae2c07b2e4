using Brenk.Guide;

namespace Brenk;

// The game's managers, and layers of touches.
public static partial class UtilLua
{
    public static AudioMgr GetAudioMgr() => AudioMgr.Instance;
    public static MainCamera GetMainCam() => MainCamera.Instance;
    public static UICamera GetUICam() => UICamera.Instance;
    public static Cache GetCache() => Cache.Instance;
    public static TouchMgr GetTouchMgr() => TouchMgr.Instance;
    public static GuideMgr GetGuideMgr() => GuideMgr.Instance;
    public static QualityMgr GetQuality() => QualityMgr.Instance;
    public static ComPlatform GetPlatform() => ComPlatform.Instance;

    /// <summary>The clock of the battle.</summary>
    public static BattleModel GetBattleModel() => BattleModel.Instance;

    /// <summary>Opens a screen.</summary>
    public static void OpenFacade(string name, bool IsNotify, params object?[] param)
    {
        Facade.Open(name, IsNotify, param);
        if (!Facade.IsHas(name))
            NativePanel.Instance?.Tell($"{name}: it has no row in ModuleConfig.txt");
    }

    public static void CloseFacade(string name) => Facade.Close(name);

    /// <summary>A file that is loaded before the screen is made.</summary>
    public static void AddDependPath(string key, string path) => Facade.AddDependPath(key, path);

    /// <summary>The scripts are busy: until <see cref="EndTask"/> nobody can touch anything.</summary>
    public static void StartTask()
    {
        TaskMgr.Instance.SetRunning(true);
        EventMgr.Instance.SetEnable(false);
    }

    public static void EndTask()
    {
        TaskMgr.Instance.SetRunning(false);
        UtilClick.SetFinishTouchFrame();
        EventMgr.Instance.SetEnable(true);
    }

    public static bool IsRunningTask() => TaskMgr.Instance.IsRunning();
    public static void StopTask() => TaskMgr.Instance.Clear();
    public static void ClearAllTask() => TaskMgr.Instance.Clear();

    /// <summary>A layer that a script's table listens to. It is asked only after it was added.</summary>
    public static TouchLayerLua CreateTouchLayer(int key, LuaTable module) => new(key, module);

    public static void AddTouchLayer(TouchLayerLua layer) => TouchMgr.Instance.AddLayer(layer.Layer);
    public static void RemoveTouchLayer(TouchLayerLua layer) => TouchMgr.Instance.RemoveLayer(layer.Layer);

    /// <summary>Fingers also pick what that camera sees.</summary>
    public static void AddCameraToGesture(SceneObject? go)
    {
        if (go.OrNull()?.Get<Camera>() is { } camera)
            FingerGestures?.AddCamera(camera);
    }

    public static void RemoveCameraFromGesture(SceneObject? go)
    {
        if (go.OrNull()?.Get<Camera>() is { } camera)
            FingerGestures?.RemoveCamera(camera);
    }

    static Gestures? FingerGestures => SceneRoot.Instance.GetRoot(RootTag.Event).Get<Gestures>();

    /// <summary>Shows a ripple under each touch, or none.</summary>
    public static void SetGlobalUITouch(bool status) => GlobalUITouchMgr.Instance.SetActive(status);

    /// <summary>Draws the guide by itself in front of all else, if it asks for that. 1 is true.</summary>
    public static void SetEffectCamActive(object? value) => ViewMgr.Instance.ShowGuideInFront(value is true or 1.0 or 1 or 1L && GuideMgr.Instance.IsNeedActiveCam);

    /// <summary>Frames since the last click that counted.</summary>
    public static int FrameCountUntilTheLastClick() => Clock.Frame - UtilClick.LastFrameCount;
}
