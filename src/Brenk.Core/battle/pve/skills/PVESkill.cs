namespace Brenk;

/// <summary>
/// A skill in the battle against guests. It waits until it may be cast, looks for targets, may gather strength, casts
/// and then waits again. Each kind says whom it meets and what it does.
/// </summary>
[Lua]
public abstract partial class PVESkill : SkillBase, ISkillAdpator
{
    protected PVESkill(int id)
    {
        SkillConfigId = id;
        DamageType = eAttackDamageType.PhysicalAttack;
    }

    public eSkillType SkillType { get; set; }
    public bool IsActive => SkillType is eSkillType.ActiveSkill1 or eSkillType.ActiveSkill2;
    public bool IsTalentSkill => SkillType == eSkillType.SpecialTalent;
    bool IsTowerSkill => SkillType is eSkillType.TowerNormalSkill or eSkillType.SpecialTalent;

    /// <summary>Towers' own attacks do not find what hides.</summary>
    public bool IsCanSelectStealthMode => !IsTowerSkill;

    /// <summary>The first of a tower's own attacks.</summary>
    public bool IsTowerNormalSkill { get; set; }

    public eSkillCastType TriggerType { get; set; }
    public eCastType CastType { get; set; }

    /// <summary>The tower that casts it. A skill that it hands casts to has the same one.</summary>
    public AttributeTower? OwnerTower
    {
        get;
        set
        {
            if (OtherSkill != null)
                OtherSkill.OwnerTower = value;
            field = value;
        }
    }

    /// <summary>The artifact that it belongs to.</summary>
    public AttributeBase? Source { get; set; }

    public eAttackDamageType DamageType { get; set; }
    public bool IsShowNormalBuffTip { get; set; } = true;
    public AttributeBase? GetSource() => OwnerTower;
    public eAttackDamageType GetDamageType() => OwnerTower?.DamageType ?? DamageType;

    /// <summary>Where an active skill is aimed at.</summary>
    public Vector3 ActivePos { get; set; } = new(-3, 0, -4);

    public float AttackRange
    {
        get => ConfigAttackRange + (IsTowerSkill ? OwnerTower?.ExtraAttackRange ?? 0 : 0);
        set => ConfigAttackRange = value;
    }

    /// <summary>The range without what the tower adds.</summary>
    public float ConfigAttackRange { get; private set; }

    /// <summary>Above 0, nearer targets are out of reach.</summary>
    public float AttackRing { get; set; }
    public float CastPreviewRange() => AttackRange;

    // Whom it meets.
    public int TargetConfigId { get; set; }
    public int TargetNumber { get; set; }
    public List<int> AttackTargets { get; } = [];
    public AttributeEntity? AttackTarget => AttackTargets.Count > 0 ? BattleProxy.Instance.Datas.GetEntity(AttackTargets[0]) : null;
    public void ClearAttackTargets() => AttackTargets.Clear();

    public void SetAttackTarget(AttributeEntity entity)
    {
        AttackTargets.Clear();
        AttackTargets.Add(entity.ID);
    }

    /// <summary>Its bullets in flight.</summary>
    public List<AttributeBullet> BullectList { get; } = [];
    public void AddBullect(AttributeBullet bullet) => BullectList.Add(bullet);
    public void RemoveBullect(AttributeBullet bullet) => BullectList.Remove(bullet);

    /// <summary>What it deals is summed up and shown as one number.</summary>
    public bool IsCheckTotalDamage() => TriggerType == eSkillCastType.Energy || Source is AttributeArtifactSkill;
    public bool IsShowTotalDamageNow() => IsCheckTotalDamage() && BullectList.Count == 0;
    public bool PauseOnTotalDamage { get; set; }

    // How it looks.
    public string AnimationName { get; set; } = "";
    public string GetSkillAnimName() => AnimationName;
    public string IconFrame => Config?.iconFrame.ToString() ?? "";
    public float ConfigAnimTime { get; set; }

    /// <summary>How fast the clip runs, by the attack speed.</summary>
    public float RenderFactor { get; set; } = 1;

    /// <summary>Frames from the cast until the owner stands still again; 0: not at all.</summary>
    public int ExecuteToIdleFrames { get; set; }
    public int CamShakeIdForCast { get; set; }
    public float CamShakeDelayForCast { get; set; }
    public int CamShakeIdForHit { get; set; }
    public float CamShakeDelayForHit { get; set; }

    /// <summary>The effect that announces it.</summary>
    public int PreSkillFx { get; set; }

    protected ConfigSkillRenderItem? RenderConfig { get; set; }
    public override ConfigSkillRenderItem? GetRenderConfig() => RenderConfig;
    public virtual BulletRenderConfig? GetMainBulletRenderData() => RenderConfig?.MainBullet;

    /// <summary>For whoever hunts a fault.</summary>
    public string LogSkill() => string.Join('\n', (string[])
    [
        $"skill id:{SkillConfigId}", $"技能类型:{GetType().Name}", $"触发类型:{TriggerType}", .. Points.Select(point => $"skill 固定点:{point}"),
        $"攻击范围: {AttackRange}", $"配置执行时间:{ConfigExecuteFrame}", $"当前执行时间:{CurrentExecuteFrame}",
        $"配置次数:{ConfigAtkCount}", $"当前次数:{CurrentAtkCount}",
    ]);
}
