namespace Brenk;

public readonly record struct LaserData(EntityRef<AttributeEntity> Owner, PVESkill SrcSkill, string EffectPath) : UIPoolableData;

/// <summary>The beam of a tower, as long as it burns somebody. It grows stronger with every hit on the same one.</summary>
public sealed class LaserItem : BeamItem<LaserData>
{
    LineRenderShrink? mStrength;

    protected override string MainAsset => Data.EffectPath;

    protected override void InitBody()
    {
        base.InitBody();
        mStrength = _goMain!.GetInChildren<LineRenderShrink>(inactive: true);
    }

    protected override void Drawn(Vector3 from, Vector3 to) => mStrength?.Level = Data.SrcSkill.SameTargetHitCount - 1;

    protected override (AttributeBase From, AttributeBase To)? FindEnds()
    {
        var (skill, owner) = (Data.SrcSkill, Data.Owner.Value);
        var isAtWork = IsThere(owner) && owner!.IsCanReleaseSkill && (owner.Skills?.SkillCurrent ?? skill) == skill;
        return isAtWork && skill.AttackTarget is { } target && IsThere(target) ? (owner!, target) : null;
    }
}

public readonly record struct LinkTargetData(EntityRef<AttributeBase> Owner, EntityRef<AttributeBase> Target, int EndFrame) : UIPoolableData;

/// <summary>Joins a tower for a while with whom it has marked.</summary>
public sealed class LinkTargetItem : BeamItem<LinkTargetData>
{
    protected override string MainAsset => "Battle/Pendant/TargetLink.tmpl";

    protected override (AttributeBase From, AttributeBase To)? FindEnds() =>
        BattleModel.Instance.Now < Data.EndFrame && IsThere(Data.Owner.Value) && IsThere(Data.Target.Value) ? (Data.Owner.Value!, Data.Target.Value!) : null;
}

public readonly record struct LifeLinkData(EntityRef<AttributeEnemy> Owner) : UIPoolableData;

/// <summary>Joins two guests who share their health, with a ring around each.</summary>
public sealed class LifeLinkItem : BeamItem<LifeLinkData>
{
    protected override string MainAsset => "Battle/Pendant/TargetLink02.tmpl";
    protected override (eHangingPoint From, eHangingPoint To) Points => (eHangingPoint.Bottom, eHangingPoint.Bottom);

    protected override (AttributeBase From, AttributeBase To)? FindEnds() =>
        Data.Owner.Value is { LifeLink: { } partner } owner && IsThere(owner) && IsThere(partner) ? (owner, partner) : null;

    protected override void Drawn(Vector3 from, Vector3 to)
    {
        _goMain!.Find("Lineboss")!.Position = from;
        _goMain.Find("Linexiaoguai")!.Position = to;
    }
}

public readonly record struct LightningLinkData(EntityRef<AttributeEntity> Owner) : UIPoolableData;

/// <summary>Lightning between a tower and whom it strikes again and again.</summary>
public sealed class LightningLink : BeamItem<LightningLinkData>
{
    const float SecondsAfterEnd = 3.1f;

    protected override string MainAsset => "Battle/Pendant/LightningLink.tmpl";

    protected override (AttributeBase From, AttributeBase To)? FindEnds() =>
        Data.Owner.Value is { linkTarget: { } target } owner && IsThere(target) ? (owner, target) : null;

    /// <summary>For those who leave it to itself.</summary>
    public void DelayDispose() => DisposeIn(SecondsAfterEnd);
}
