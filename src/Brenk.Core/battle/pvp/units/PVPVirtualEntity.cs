namespace Brenk;

/// <summary>Casts without standing on the field.</summary>
public abstract class PVPVirtualEntity : PVPEntity
{
    /// <summary>It has no health to lose, though some strike back at it.</summary>
    public override bool IsDead => false;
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

    /// <summary>A great cast, during which the field stands still and only whom it meets stands out.</summary>
    protected void CastWithFocus(PVPSkillBase skill, PVPDatas datas)
    {
        PVPSkillMgr.CastSkill(this, skill, datas, true);
        foreach (var target in skill.TargetList)
            PVPHalfPauseMgr.AddMask(target);
        FocusMgr.SetFocus(ID, UtilBattle.GetFrameByTime(skill.PauseTime));
    }

    public override void Clear(PVPDatas datas) => SkillData?.Clear();
    public override void OnGotDelete() { }
}
