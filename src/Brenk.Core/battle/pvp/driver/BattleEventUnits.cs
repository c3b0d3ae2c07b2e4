namespace Brenk;

/// <summary>A general casts his active skill.</summary>
public sealed class CastAtkActiveSkill : BattleEventUnit
{
    public override void Run(PVPDatas datas) { }
}

/// <summary>The banner of that cast.</summary>
public sealed class ShowAtkSkillInfo : BattleEventUnit
{
    public override void Run(PVPDatas datas) { }
}

public sealed class CastArtifactSkill : BattleEventUnit
{
    public override void Run(PVPDatas datas) { }
}

public sealed class CastElfSkill : BattleEventUnit
{
    public override void Run(PVPDatas datas) { }
}
