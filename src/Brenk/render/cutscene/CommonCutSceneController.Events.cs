namespace Brenk;

// What the scene's clip calls, by the names that its authors use, and what the scene has changed until it ends.
public sealed partial class CommonCutSceneController
{
    const string Puff = "Battle/Effect/800035.tmpl";
    const float PuffSeconds = 2;

    static readonly Vector3 FacingLeft = new(0, -90, 0);

    readonly CutSceneSkip mSkip = new();
    readonly List<SceneObject> mHideObjList = [];

    /// <summary>The clips that lead the scene. When all are through and it still plays, nobody will end it.</summary>
    List<Animator> mLeads = [];

    bool mIsDoingDrama;
    bool mIsEndPointHide;

    /// <summary>A dialogue has paused the battle once more.</summary>
    bool DoCallBackResume;

    [TemplateField] public Animator? MainAnimator { get; set; }

    /// <summary>How the hero stands on his place at the end.</summary>
    [TemplateField] public Vector3 ShangTaiEuler { get; set; } = FacingLeft;
    [TemplateField] public SceneObject? HeroHangePoint { get; set; }

    /// <summary>What the scene hides, by its path from the root.</summary>
    [TemplateField] public string[] HideNodePaths { get; set; } = [];

    /// <summary>The number of the next dialogue.</summary>
    public int DramaIndex { get; private set; } = 1;

    protected override void OnCreate()
    {
        Instance = this;
        MainAnimator ??= Owner.Get<Animator>();
        mLeads = [.. Owner.GetAllInChildren<CutSceneTool>(inactive: true).Select(tool => tool.Owner.Get<Animator>()).Append(MainAnimator).OfType<Animator>()];
    }

    protected override void LateUpdate(float seconds)
    {
        if (!mIsDoingDrama && mLeads.TrueForAll(IsThrough))
            FinishCutScene();
    }

    static bool IsThrough(Animator lead) => lead.Clips.Count == 0 || lead.At >= 1;

    // The hero. Without one, nothing happens.

    public void GuaYingXiong()
    {
        if (mCutSceneTower is not { } hero || !HeroHangePoint.IsAlive())
            return;

        hero.Owner.SetParent(HeroHangePoint, keepWorld: false);
        hero.Owner.LocalPosition = Vector3.Zero;
        hero.Owner.LocalEuler = Vector3.Zero;
    }

    public void ZouLu() => Act(eAnimationState.Move, "run");
    public void DaiJi() => Act(eAnimationState.Idle, ConstString.Idle);

    public void BiaoYan()
    {
        const string clip = "act";
        Act(eAnimationState.Act, clip);
        if (mCutSceneTower?.ComAnimation is { } clips)
            CallLater(DaiJi, clips.GetLength(clip));
    }

    void Act(eAnimationState state, string clip)
    {
        CancelCalls(DaiJi);
        if (mCutSceneTower is not { } hero)
            return;

        hero.Attr.SetAnimation(state);
        hero.ComAnimation?.PlayFromStart(clip);
    }

    /// <summary>He is on his stand with a puff.</summary>
    public void ShangTai()
    {
        if (mCutSceneTower is not { } hero)
            return;

        PutOnStand(hero);
        hero.Owner.Euler = ShangTaiEuler;
        Stage.Current.Effect(Puff, hero.Owner.Position, PuffSeconds);
    }

    // Dialogues. The scripts show them.

    public void DuiHua()
    {
        mIsDoingDrama = true;
        Facade.DispatchLuaCtrl(ConstCtrl.CutSceneWaitDrama, DramaIndex++);
    }

    public void ZanTing()
    {
        if (mIsDoingDrama)
            MainAnimator?.Speed = 0;
    }

    public void DuiHuaHeZanTing()
    {
        DuiHua();
        ZanTing();
    }

    public void DuiHuaDouZanTing()
    {
        if (!DoCallBackResume)
            BattleController.Instance.PauseBattle();
        DoCallBackResume = true;
        DuiHuaHeZanTing();
    }

    public void CallBack()
    {
        mIsDoingDrama = false;
        MainAnimator?.Speed = 1;
        GiveBackPause();
    }

    void GiveBackPause()
    {
        if (DoCallBackResume)
            BattleController.Instance.ResumeBattle();
        DoCallBackResume = false;
    }

    // What would be in the way.

    public void YinCangShuiJing() => HideEndPoint();
    public void YinCangQiTaYingXiong() => HideOrShowOtherTower(true);

    public void HideEndPoint()
    {
        BattleProxy.Instance.Datas.EndPointsMgr.SetShowEndPoint(false);
        mIsEndPointHide = true;
    }

    public void ShowEndPoint()
    {
        BattleProxy.Instance.Datas.EndPointsMgr.SetShowEndPoint(true);
        mIsEndPointHide = false;
    }

    public void YinCanZhiDingJieDian()
    {
        foreach (var path in HideNodePaths)
        {
            if (Scenes.Find(path) is not { } node)
                continue;

            node.Active = false;
            mHideObjList.Add(node);
        }
    }

    // The end.

    public void InitSkipUI() => mSkip.Show(ClickSkip);
    internal void FadeSkipUI(float alpha) => mSkip.Fade(alpha);
    public void ClickSkip() => FinishCutScene();
    public void JieSu() => FinishCutScene();

    public void FinishCutScene()
    {
        if (Instance == this)
            End();
    }

    /// <summary>Nothing of the scene stays.</summary>
    public void Clear()
    {
        if (Instance != this)
            return;

        Instance = null;
        GiveBackPause();
        mSkip.Clear();
        foreach (var node in mHideObjList)
        {
            if (node.IsAlive())
                node.Active = true;
        }

        mHideObjList.Clear();
        CancelCalls();
        Owner.Active = false;       // or its clips would go on for the rest of the frame, pause the battle once more, and hide things
        Owner.Destroy();
    }
}
