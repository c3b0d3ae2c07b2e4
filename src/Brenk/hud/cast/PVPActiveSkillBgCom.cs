namespace Brenk;

/// <summary>Which backdrop, counted from 1.</summary>
public readonly record struct PVPActiveSkillBgData(int Tribal) : UIPoolableData;

/// <summary>The backdrop behind a general who shows off a skill: it gets dark, and rays shoot out from below him.</summary>
public sealed class PVPActiveSkillBgCom : UIPoolableBase<PVPActiveSkillBgData>
{
    const float SecondsToDark = 0.10f, SecondsToLight = 0.20f;

    /// <summary>How large the rays are, by the seconds since they came.</summary>
    static readonly Curve Burst = new(new CurveKey(0, 0.25f), new CurveKey(0.18f, 1.08f), new CurveKey(0.30f, 1));

    SceneObject mRoot = null!;
    SceneObject mRays = null!;
    List<Renderer> mParts = [];
    float mDarkness, mAge;
    bool mIsFading;

    protected override string MainAsset => "Battle/Pendant/ActiveSkill/prefab_active_skill_bg.tmpl";
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Event, Owner);
        mRoot = _goMain!.Find("root")!;

        // Behind all that is lit.
        Owner.SetLayers(ConstLayer.FxLayer);
        mParts = mRoot.GetAllInChildren<Renderer>(inactive: true);
        mParts.ForEach(part => part.Material.Queue = 0);
    }

    protected override void Reset() => mDarkness = 0;

    protected override void OnRefresh()
    {
        var shown = Math.Clamp(Data.Tribal, 1, mRoot.Children.Count);
        for (var i = 0; i < mRoot.Children.Count; i++)
            mRoot.Children[i].Active = i + 1 == shown;
        mRays = mRoot.Children[shown - 1].Find("rays")!;
        (mAge, mIsFading) = (0, false);
        Show();
    }

    /// <summary>Goes once it is light.</summary>
    public void Fade() => mIsFading = true;

    // In the frame in which it comes, too: the camera is on its way by then.
    protected override void LateUpdate(float seconds)
    {
        if (!IsCreated)
            return;

        var passed = seconds * BattleModel.Instance.BattleSpeed;
        mAge += passed;
        mDarkness = Math.Clamp(mDarkness + (mIsFading ? -passed / SecondsToLight : passed / SecondsToDark), 0, 1);
        Show();
        if (mIsFading && mDarkness == 0)
            Dispose();
    }

    void Show()
    {
        foreach (var part in mParts)
            part.Material.SetColor("_TintColor", Color.White.WithAlpha(mDarkness));
        mRays.LocalScale = new Vector3(Burst.At(mAge));
    }
}
