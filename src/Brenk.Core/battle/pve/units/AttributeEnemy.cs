namespace Brenk;

/// <summary>A guest. It walks its lane to the end, unless it is stopped.</summary>
[Lua]
public partial class AttributeEnemy : AttributePlayer
{
    EntityRef<AttributeEnemy> mLifeLink;
    SacrificeStatus? mSacrificeData;

    public eMonsterType MonsterType { get; set; } = eMonsterType.Normal;
    public void SetMonsterType(eMonsterType type) => MonsterType = type;

    /// <summary>What it says while it stands.</summary>
    public BubbleData? listBubble { get; set; }

    /// <summary>Shares its health with this one.</summary>
    public AttributeEnemy? LifeLink { get => mLifeLink.Value; set => mLifeLink = new(value); }

    public ShapeShiftData? ShapeShift { get; set; }
    public SacrificeStatus SacrificeData => mSacrificeData ??= new SacrificeStatus();

    /// <summary>Where the gate leads that it goes through.</summary>
    public Vector3 gatePos { get; set; }

    /// <summary>Belongs to neither side until somebody angers it.</summary>
    public virtual bool IsMidSide => false;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Side = eBattleSide.Attack;
        SetAI(AIKinds.Enemy);
        Category = eEntityCategory.Enemy;
        AddComp<CommonComKnock>();
        InitMonster();
        AddComp<ComSummon>();
        AddComp<ComRenderAnimEffect>();
    }

    protected virtual void InitMonster() => AddComp<ComForward>();

    /// <summary>Where it goes now.</summary>
    public virtual Vector3 TargetPt => GetComp<ComForward>()?.NextPos ?? PosDst;
    public virtual Vector3 GetNextForwardPos() => TargetPt;

    public override bool IsImmuneControl() => ImmuneControl;
    public override bool IsResurrectable() => mResurrectable;
    public override float GetFallingHeight() => FallingHeihgt;
    public override float TakePhyDamageRatio() => mTakePhyDamageRatio;
    public override float TakeMagDamageRatio() => mTakeMagDamageRatio;
    public virtual bool IsCheckBattleEnd() => MonsterType != eMonsterType.UnCalcBattleEnd;

    // What its other shape changes.
    public override bool IsInAlterShape() => ShapeShift is { IsInShiftShape: true };
    public virtual bool IsInStealthMode() => ShapeShift is { IsInShiftShape: true, InStealth: true };
    public virtual bool IsHideModel() => ShapeShift is { IsInShiftShape: true, IsHideModel: true };
    public override int OrginalDefenseType =>
        ShapeShift is { IsInShiftShape: true, AlterDefendType: > 0 } shape ? shape.AlterDefendType : base.OrginalDefenseType;

    public void SetDamageTypeFactor(float phyFator, float magFactor)
    {
        mTakePhyDamageRatio = phyFator;
        mTakeMagDamageRatio = magFactor;
        UseDamageTypeFactor = true;
    }

    public void SetShapeShift(int shiftId) => throw new NotImplementedException();
    public void SetShapShiftByBuff(int shiftId) => throw new NotImplementedException();
    public void SetAsResurrectable() => throw new NotImplementedException();
    public void Resurrect() => throw new NotImplementedException();
    public void SetAttackPathIndex(int index, float x, float z) => throw new NotImplementedException();
    public void SetLifeLinkTarget(AttributeEnemy? target) => throw new NotImplementedException();
    public void InitSacrifice(AttributeEntity target, float percent) => throw new NotImplementedException();
    public void CheckSkillReadyFx(int skillId) => throw new NotImplementedException();
    public void CancelSkillReadyFx(int skillId) => throw new NotImplementedException();
    public void CastSkill(int skillId) => throw new NotImplementedException();

    /// <summary>Whether it has arrived at the other side of a gate.</summary>
    public bool IsTransferOver() => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        MonsterType = eMonsterType.Normal;
        listBubble = null;
        mLifeLink = default;
        ShapeShift = null;
        mSacrificeData = null;
        gatePos = default;
    }
}
