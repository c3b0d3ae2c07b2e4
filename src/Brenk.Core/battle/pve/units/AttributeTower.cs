namespace Brenk;

/// <summary>A tower of the player. It stays where it is, shoots, and gathers energy for what it does best.</summary>
[Lua]
public partial class AttributeTower : AttributePlayer
{
    /// <summary>Its place in the line-up, and the number that the scripts know it by.</summary>
    public int TowerIndex { get; set; }
    public int UniqueId { get; set; }

    /// <summary>Towers do not die.</summary>
    public override bool IsDead => false;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetAI(AIKinds.Tower);
        Side = eBattleSide.Defense;
        Category = eEntityCategory.Tower;
        AddComp<SkillDamageTracker>();
        NeedShowTotalDamage = true;
        colliderYOffset = -0.8f;
    }

    public PVESkill? NormalSkill => Skills?.FirstNormalSkill;

    // Energy.
    public int CurEnergy { get => (int)GetBasicData(eAttribute.PVEEnergy, 0); set => SetBasicData(eAttribute.PVEEnergy, Math.Min(value, MaxEnergy)); }
    public int MaxEnergy { get => (int)GetBasicAddBuffData(eAttribute.PVEMaxEnergy); set => SetBasicData(eAttribute.PVEMaxEnergy, value); }
    public float EnergyRecovorPerFrame { get => (float)GetBasicAddBuffData(eAttribute.EnergyRecover); set => SetBasicData(eAttribute.EnergyRecover, value); }

    /// <summary>What has come together but does not make a whole yet.</summary>
    public float EnergyTickCount { get; set; }
    public bool IsEnergyFull() => CurEnergy >= MaxEnergy;
    public void AddEnergy(int count) => throw new NotImplementedException();
    public void SetEnergyEffectID(int id) => throw new NotImplementedException();

    // What it does best.
    public bool IsActiveSkillValidNow() => throw new NotImplementedException();
    public bool IsCastingActiveSkill() => throw new NotImplementedException();
    public void TryCastActiveSkill() => throw new NotImplementedException();
    public float GetActiveSkillCDPercent() => throw new NotImplementedException();

    /// <summary>Idle battles and automatic ones may cast it.</summary>
    public bool IsCheckAutoSkill { get; set; } = true;

    /// <summary>Casts in a row, the frame of the last one, and one more.</summary>
    public int SkillComboCount { get; private set; } = 1;
    public int LastSkillComboFrame { get; private set; }
    public void UpdateComboFrame() => throw new NotImplementedException();

    /// <summary>Takes another shape, with its own attack, for some seconds.</summary>
    public void ChangeShape(int resId, float time, int skillId) => throw new NotImplementedException();
    public void LinkTarget(AttributeEntity target, int endFrame) => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        TowerIndex = 0;
        UniqueId = 0;
        EnergyTickCount = 0;
        IsCheckAutoSkill = true;
        SkillComboCount = 1;
        LastSkillComboFrame = 0;
        ClearShow();
        ClearAim();
    }
}
