/*
 * Starts a battle through the scripts, puts towers and guests into it on request and turns places
 * on the field into touches. The constructor sets the camera that OnScreen later projects with,
 * and begins to listen on two touch layers. Touch hands a gesture to the touch manager, and a
 * layer that reports it reaches Hear, which adds it to Told. Tower and Guest step the game until
 * the new entity is rendered, so a test can touch it at once. Dispose must run at the end, because
 * the channel and the battle outlive the test.
 */
namespace Brenk.Tests;

/// <summary>The first map in the running game, with guests who come when the test wants them. Fingers touch it where the test says.</summary>
public sealed class NightWatch : IDisposable
{
    public const int Pot = 1001, Stove = 1002, Whisk = 1003;

    readonly RunningGame mGame;

    public NightWatch(RunningGame game)
    {
        mGame = game;
        game.Run("""
            Brenk.UtilLua.GetMainCam():SetCameraParams(0, 20, -14, 55, 0, 0, 1, 0, -17, 17, 10, -10, 7, 9.2)
            Battle.Start(Maps[1])
            Brenk.UtilLua.GetBattleController():RemoveTowerByIndex(2)
            """);
        // The list has to exist before the listeners are added, because Hear writes to it.
        Told = [];
        Facade.TouchChannel.AddListener<int>(10000, Hear);
        Facade.TouchChannel.AddListener<int>(9000, Hear);
        game.Step(5);
    }

    /// <summary>Which layers have taken a touch, with its code.</summary>
    public List<(int Layer, int Code)> Told { get; }

    public static BattleProxy Proxy => BattleProxy.Instance;

    /// <summary>A tower with all its energy.</summary>
    public AttributeTower Tower(int id, int stand = 1)
    {
        mGame.Run($"Battle.Place({id}, {stand}, 1)");
        // The newest tower is taken to be the last in the list, so no frame may pass between
        // placing it and reading it.
        var tower = Proxy.Datas.Towers.GetIndex(Proxy.Datas.Towers.Count - 1);
        tower.AddEnergy(tower.MaxEnergy);
        mGame.RunUntil(() => tower.IsFinishRender);
        mGame.Step(30);     // it falls onto its stand
        return tower;
    }

    /// <summary>A guest at the beginning of the lane.</summary>
    public AttributeEnemy Guest(int id = 2001)
    {
        // The old count is the index of the newcomer: with three guests there, the wait ends at
        // four and index 3 is read. This holds as long as no guest leaves meanwhile.
        var before = Proxy.Datas.Attacks.Count;
        mGame.Run($"Brenk.UtilLua.GetBattleController():SetEnemyData(Battle.Enemy({id}, 100), 0, 1, 0, nil)");
        mGame.RunUntil(() => Proxy.Datas.Attacks.Count > before);
        var guest = (AttributeEnemy)Proxy.Datas.Attacks.GetIndex(before);
        mGame.RunUntil(() => guest.IsFinishRender);
        return guest;
    }

    public void Step(int frames = 1) => mGame.Step(frames);

    public static Vector2 OnScreen(Vector3 place)
    {
        var point = MainCamera.Instance.WorldToScreenPoint(place);
        return new Vector2(point.X, point.Y);
    }

    public void Press(Vector3 place) => Touch(TouchEventType.TouchStart, OnScreen(place));
    public void Drag(Vector3 place) => Touch(TouchEventType.Drag, OnScreen(place));
    public void Release(Vector3 place) => Touch(TouchEventType.TouchEnd, OnScreen(place));

    public void Touch(int code, Vector2 screen) =>
        TouchMgr.Instance.Do(code, new Gesture { Position = screen, Picked = UtilBattle.GetHits(screen) is [var hit, ..] ? hit.Collider.Owner : null });

    void Hear(int layer, int code) => Told.Add((layer, code));

    public void Dispose()
    {
        // Layer and method must be the same as in the constructor, or the channel would go on
        // calling a watch that is over.
        Facade.TouchChannel.RemoveListener<int>(10000, Hear);
        Facade.TouchChannel.RemoveListener<int>(9000, Hear);
        BattleController.Instance.Clear();
        ConstApp.SetFps(60);
        mGame.Step();
    }
}
