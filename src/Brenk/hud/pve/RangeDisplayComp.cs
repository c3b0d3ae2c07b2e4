namespace Brenk;

/// <summary>The circle on the ground that shows how far a tower reaches; a ring, if it does not reach what is near.</summary>
public sealed class RangeDisplayComp : UIPoolableBase<RangeDisplayData>
{
    static readonly Vector3 AboveGround = new(0, 0.4f, 0);

    SceneObject mNormalRange = null!, mRingRange = null!, mOuterRange = null!, mInnerRange = null!;
    Renderer? mCircle;

    protected override string MainAsset => "Battle/Pendant/TowerSkillRange.tmpl";
    protected override bool IsUI => false;

    AttributeTower? Attr => Data == null ? null : BattleProxy.Instance.Datas.GetEntity(Data.OwnerId) as AttributeTower;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Entity, Owner).LocalPosition = Vector3.Zero;
        mNormalRange = _goMain!.Find("NormalRange")!;
        mRingRange = _goMain.Find("RingRange")!;
        mOuterRange = mRingRange.Find("OutRange")!;
        mInnerRange = mRingRange.Find("InnerRange")!;
        mCircle = mNormalRange.Find("pln_range")!.GetInChildren<Renderer>(inactive: true);
    }

    protected override void OnRefresh()
    {
        if (Attr is not { } tower || Data is not { } data)
            return;

        _goMain!.Position = tower.PosCurrent + AboveGround;
        mNormalRange.Active = data.RingRadius <= 0;
        mRingRange.Active = data.RingRadius > 0;
        mNormalRange.LocalScale = mOuterRange.LocalScale = Flat(data.Range);
        mInnerRange.LocalScale = Flat(data.RingRadius);
        mCircle?.Material.SetColor("_Color", data.Col);
    }

    /// <summary>The circles of the template are one unit wide.</summary>
    static Vector3 Flat(float radius) => new(2 * radius, 1, 2 * radius);

    public bool IsValidDistance(Vector3 pos) => Attr is { } tower && Vector3.Distance(pos, tower.PosCurrent) < Data!.Range;

    /// <summary>Pulls a point that is too far away onto the circle.</summary>
    public void AdjustPos(ref Vector3 pos)
    {
        if (Attr is { } tower && !IsValidDistance(pos))
            pos = tower.PosCurrent + Vec.Normalize((pos - tower.PosCurrent) with { Y = 0 }) * Data!.Range;
    }
}
