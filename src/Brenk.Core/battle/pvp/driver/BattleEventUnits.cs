namespace Brenk;

/// <summary>A general casts his active skill.</summary>
public sealed class CastAtkActiveSkill : BattleEventUnit
{
    public override void Run(PVPDatas datas)
    {
        if (datas.GetRole(UtilObject.ToInt(Argument)) is not { } caster)
            return;

        caster.HurtFrameFromActiveSkill = 0;
        PVPHalfPauseMgr.CastSkillWithHalfPauseCheck(caster, caster.SkillData?.ActiveSkill, datas);
        if (PVPController.IsRender)
            PVPHalfPauseMgr.AddMask(caster.ID);
    }
}

/// <summary>The banner of that cast.</summary>
public sealed class ShowAtkSkillInfo : BattleEventUnit
{
    public override void Run(PVPDatas datas) { }
}

public sealed class CastArtifactSkill : BattleEventUnit
{
    public override void Run(PVPDatas datas) => PVPController.Instance.CastArtifactSkill(UtilObject.ToInt(Argument));
}

/// <summary>An elf casts one of its skills at a place: side, skill and place, joined by _.</summary>
public sealed class CastElfSkill : BattleEventUnit
{
    // Coordinates are written as whole numbers.
    const float Step = 0.0001f;

    public override void Run(PVPDatas datas)
    {
        var fields = Argument.Split('_');
        if (fields.Length < 5)
        {
            Logger.LogError($"A cast of an elf needs a side, a skill and a place, not \"{Argument}\".");
            return;
        }

        var numbers = Array.ConvertAll(fields, static field => UtilObject.ToInt(field));
        if (datas.GetElf((eBattleSide)numbers[0]) is not { } elf)
            return;

        elf.SetPos(new Vector3(numbers[2], numbers[3], numbers[4]) * Step, datas);
        elf.TryCastSkill(numbers[1], datas);
    }
}
