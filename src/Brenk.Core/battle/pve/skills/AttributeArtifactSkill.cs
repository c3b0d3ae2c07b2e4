namespace Brenk;

/// <summary>The one who casts the skill that belongs to no tower. Nobody sees it.</summary>
public sealed class AttributeArtifactSkill : AttributeEntity
{
    /// <summary>On the ground and in the air.</summary>
    const int ReachesAll = 3;

    public int mCanCastNum { get; set; } = 1;

    /// <summary>Seconds more that every cast adds to the waiting; 0: none.</summary>
    public int secondCDValue { get; set; }
    public int CastedNum { get; private set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        AddComp<ComPVESkills>();
        AddComp<SkillDamageTracker>();
        PhysicalAttack = 500;
        AttackType = ReachesAll;
        SetBasicData(eAttribute.AttackRange, 999_999);
        Source = this;
        SetAI(AIKinds.IndependentSkill);
        Category = eEntityCategory.IndependentSkill;
        NeedShowTotalDamage = true;
    }

    public bool IsCasted() => CastedNum > 0;
    public PVESkill? GetArtifactSkill() => Skills?.GetFirstSkill(eSkillTriggerType.ArtifactSkill);
    public int GetSkillId() => GetArtifactSkill()?.SkillConfigId ?? 0;

    /// <summary>If it is time and a cast is left.</summary>
    public void Cast()
    {
        if (mCanCastNum < 1 || GetArtifactSkill() is not { } skill || GetCastedFrame(skill) > BattleModel.Instance.Now)
            return;

        mCanCastNum--;
        CastedNum++;
        BattleController.Instance.CastSkill(this, skill);
    }

    /// <summary>The frame from which the next cast is allowed. The waiting grows with every cast.</summary>
    public int GetCastedFrame(PVESkill skill) =>
        CastedNum == 0 ? skill.ConfigWaitFrame : UtilBattle.GetFrameByTime(secondCDValue) + skill.ConfigWaitFrame * CastedNum;

    /// <summary>Frames until the next cast, and how many there are in all.</summary>
    public int GetCD()
    {
        if (GetArtifactSkill() is not { } skill)
            return 0;

        var rest = GetCastedFrame(skill) - BattleModel.Instance.Now;
        return rest < 1 || mCanCastNum < 1 || CastedNum < 1 ? skill.CDFrame : rest + skill.CDFrame;
    }

    public int GetMaxCD()
    {
        if (GetArtifactSkill() is not { } skill)
            return 0;

        return IsCasted() && secondCDValue != 0 ? UtilBattle.GetFrameByTime(secondCDValue) : skill.ConfigWaitFrame;
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mCanCastNum = 1;
        secondCDValue = 0;
        CastedNum = 0;
    }
}
