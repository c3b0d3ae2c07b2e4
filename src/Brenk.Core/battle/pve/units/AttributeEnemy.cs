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
    internal AttackLine? gateLine { get; set; }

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
    public virtual Vector3 TargetPt => GetComp<ComForward>() is { HasWay: true } way ? way.NextPos : PosDst;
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

    public override void OnInit()
    {
        base.OnInit();
        if (InitBuffId != 0)
            BuffMgr.AddBuff(InitBuffId, this, this, null, BattleProxy.Instance.Datas);
        ShapeShift?.Init();
    }

    public override void OnRenderInit()
    {
        base.OnRenderInit();
        BattleController.Instance.AddBuffForEnemy(this);
        if (AudioIDWithMonsterBorn != 0 && !BattleProxy.Instance.IsGuaji())
            Stage.Current.Sound(AudioIDWithMonsterBorn);
    }

    public override void OnUpdate(BattleDatas datas)
    {
        base.OnUpdate(datas);
        CountInvisible();
    }

    /// <summary>Goes on from here to this point of its lane.</summary>
    public void SetAttackPathIndex(int index, float x, float z)
    {
        StateKnock.Carry(this, new Vector3(x, 0, z));
        SetPosDst(PosCurrent);
        if (GetComp<ComForward>() is not { } way)
            return;

        way.StandBefore(index);
        way.NextPos = way.GetPoint(way.NextAttackPathIndex);
        SetPosDst(way.NextPos);
    }

    /// <summary>Uses a power now, whatever it is doing.</summary>
    public void CastSkill(int skillId)
    {
        if (Skills == null || SkillMgr.Instance.GetSkill(skillId) is not { } skill)
            return;

        CastNow(skill);
        skill.Execute(this, BattleProxy.Instance.Datas);
    }

    /// <summary>What a cast sets off is asked of the present skill.</summary>
    void CastNow(PVESkill skill)
    {
        var datas = BattleProxy.Instance.Datas;
        if (Skills is { } skills)
        {
            // The skill that is cut short ends here. Nobody else would end it, and who hides during his would stay hidden.
            if (skills.SkillCurrent is { } last && last.IsCasted())
                last.Clear(this, datas);
            skills.SkillCurrent = skill;
        }

        skill.SelectTarget(this, datas);
        skill.DoCastSkill(this, datas);
    }

    /// <summary>Whether it has arrived at the other side of a gate. Who is stunned in there begins anew.</summary>
    public bool IsTransferOver()
    {
        var now = BattleModel.Instance.Now;
        if (!IsStunning)
            return timestampTransfer + TransferLength < now;

        timestampTransfer = now;
        return false;
    }

    /// <summary>How far it has come inside a gate, 0 to 1.</summary>
    public float GateCD => (float)(BattleModel.Instance.Now - timestampTransfer) / Math.Max(1, TransferLength);

    int TransferLength => MoveSpeed > 0 ? (int)(BaseSpeed / MoveSpeed * tsTransferTotalFrame) : tsTransferTotalFrame;

    protected override void OnDispose()
    {
        base.OnDispose();
        MonsterType = eMonsterType.Normal;
        listBubble = null;
        mLifeLink = default;
        ShapeShift = null;
        mSacrificeData = null;
        mIsAnswering = false;
        gatePos = default;
        gateLine = null;
        mSkillReadyFx.Clear();
    }
}
