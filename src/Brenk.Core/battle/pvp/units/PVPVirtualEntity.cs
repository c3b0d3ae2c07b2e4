namespace Brenk;

/// <summary>Casts without standing on the field.</summary>
public abstract class PVPVirtualEntity : PVPEntity
{
    public override bool IsCanCalcCrit() => false;
    public override bool IsCanCalcDodge() => false;

    public override void Init(PVPDatas datas)
    {
        AddComp<ComPVPSkills>();
        AddComp<PVPComBaseData>();
        AddComp<ComBasicData>();
        AddComp<ComTarget>();
        Source = this;
    }

    public override void OnGotDelete() { }
}

/// <summary>Its skills are aimed at a place.</summary>
public sealed class PVPElf : PVPVirtualEntity
{
    /// <summary>If it can.</summary>
    public void TryCastSkill(int skillID, PVPDatas datas) { }
}

/// <summary>Casts whatever is ready.</summary>
public sealed class PVPGod : PVPVirtualEntity;

/// <summary>The one great skill of a side, once in a battle.</summary>
public sealed class PVPArtifactSkill : PVPVirtualEntity
{
    public override eAutoIdKey IdKind => eAutoIdKey.Artifact;
    public override bool IsCanCalcCrit() => true;
    public override bool IsCanCalcDodge() => true;
    public bool mIsCasted { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        mIsCasted = false;
    }
}
