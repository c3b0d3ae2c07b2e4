namespace Brenk;

/// <summary>
/// A scene that is played over the battle, which stands still meanwhile: one of the towers walks into it, talks, and goes
/// back to its stand. This sits at the root of the scene, and the scene's clip calls it.
/// </summary>
public sealed partial class CommonCutSceneController : Behaviour
{
    static readonly Vector3 OutOfSight = new(999, 999, 999);

    static bool mIsPlaying;

    /// <summary>A battle has ended, and no other one is prepared yet.</summary>
    static bool mIsOver;

    /// <summary>Grows with each scene, so that one which arrives too late is dropped.</summary>
    static int mRound;

    static EntityTower? mHero;

    public static bool IsPlaying => mIsPlaying;

    /// <summary>The running one; null until its scene has arrived.</summary>
    public static CommonCutSceneController? Instance { get; private set; }

    /// <summary>The tower that plays the hero. The next scenes of the night have the same one.</summary>
    public static EntityTower? mCutSceneTower => mHero.OrNull();

    /// <summary>A tower makes its entrance through a scene. While another one plays, it is simply there.</summary>
    public static void InitCutScene1(EntityTower tower)
    {
        if (mIsPlaying || mIsOver)
            return;

        mHero = tower;
        tower.Attr.ShowingUp = true;
        tower.Owner.Position = OutOfSight;
        PlayCutScene();
    }

    /// <summary>Plays the scene that the battle names. Should there be none, the battle goes on.</summary>
    public static void PlayCutScene()
    {
        if (mIsPlaying || mIsOver)
            return;

        mIsPlaying = true;
        var round = ++mRound;
        Facade.DispatchLuaView(ConstView.HideTopRightUI, true);
        BattleController.Instance.PauseBattle();
        DamageTextMgr.Instance.ForceDisposeToTotalText();       // it would stand before the scene, and so would coins
        FlyEffect.Instance.Clear();
        ModelPoolMgr.Instance.LoadWithInitPos(
            BattleProxy.Instance.CutSceneResName, Vector3.Zero, ResourceRefType.Scene, Begin, () => mIsPlaying && round == mRound, End);
    }

    static void Begin(SceneObject scene, Resource res)
    {
        if (Instance is { } controller && controller.Owner == scene)
            return;

        Logger.LogError($"{scene.Name} is no cut scene: it has no {nameof(CommonCutSceneController)}.");
        scene.Destroy();
        End();
    }

    /// <summary>Ends it at once, also while it is still awaited.</summary>
    public static void SkipCutScene() => End();

    /// <summary>The scripts have closed a dialogue.</summary>
    public static void DramaCallBack() => Instance?.CallBack();

    /// <summary>The battle goes on where it stood.</summary>
    static void End()
    {
        if (!mIsPlaying)
            return;

        Leave();
        BattleController.Instance.ResumeBattle();
        Facade.DispatchLuaView(ConstView.HideTopRightUI, false);
        Facade.DispatchLuaView(ConstView.FinishCutScene, false);
    }

    /// <summary>There is a battle to play over.</summary>
    internal static void Prepare() => mIsOver = false;

    /// <summary>The battle is over, and with it the scene. Nobody waits for it any more.</summary>
    internal static void Forget()
    {
        mIsOver = true;
        if (mIsPlaying)
            Leave();
        mHero = null;
    }

    static void Leave()
    {
        mIsPlaying = false;
        var controller = Instance;
        if (controller is { mIsEndPointHide: true })
            controller.ShowEndPoint();
        BringHeroBack(controller?.ShangTaiEuler);
        controller?.Clear();
        HideOrShowOtherTower(false);
    }

    // Before the scene goes: what hangs in it would go with it. Without one he stands as he did.
    static void BringHeroBack(Vector3? facing)
    {
        if (mCutSceneTower is not { } hero)
            return;

        PutOnStand(hero);
        hero.Attr.ShowingUp = false;
        hero.Attr.BodyYaw = facing?.Y ?? hero.Attr.BodyYaw;
        hero.BackToIdleAnimation();
    }

    static void PutOnStand(EntityTower hero)
    {
        SceneRoot.Instance.AddTo(RootTag.Entity, hero.Owner);
        hero.Owner.Position = hero.Attr.PosCurrent;
    }

    /// <summary>All towers but the hero. Without one, none is hidden.</summary>
    public static void HideOrShowOtherTower(bool hide)
    {
        var hero = mCutSceneTower;
        if (hide && hero == null)
            return;

        var towers = BattleProxy.Instance.Datas.Towers;
        for (var i = 0; i < towers.Count; i++)
        {
            var tower = towers.GetIndex(i);
            if (tower != hero?.Attr && PveStage.Views.SafeGetEntityBy(tower) is { } view)
                view.Owner.Position = hide ? OutOfSight with { Z = 0 } : tower.PosCurrent;
        }
    }
}
