namespace Brenk;

/// <summary>Anything in the battle against guests: units, bullets, effects, places. It has a side, a place and a will of its own.</summary>
[Lua]
public abstract partial class AttributeEntity : AttributeBase
{
    EntityRef<AttributeEntity> mSource;
    EntityRef<AttributeEntity> mCreator;
    EntityRef<AttributeEntity> mLinkTarget;

    public eBattleSide Side { get; set; }
    public eEntityCategory Category { get; set; } = eEntityCategory.Enemy;
    public eEntityCategory GetCategoryType() => Category;
    public string Name { get; set; } = "";

    /// <summary>Who began the attack that it carries; he is given the damage and the kill.</summary>
    public AttributeEntity? Source { get => mSource.Value; set => mSource = new(value); }

    /// <summary>Who made it.</summary>
    public AttributeEntity? Creator { get => mCreator.Value; set => mCreator = new(value); }

    /// <summary>Whom a line joins it to.</summary>
    public AttributeEntity? linkTarget { get => mLinkTarget.Value; set => mLinkTarget = new(value); }

    public IAI? ComAI { get; set; }

    protected void SetAI(AIKind kind)
    {
        var ai = CheckAndAddComp<AI>();
        ai.Init(kind);
        ComAI = ai;
    }

    /// <summary>Its killer has yet to be given the energy.</summary>
    public bool IsAddEnergy { get; set; }

    public int ConfigId { get => GetIntData(eAttribute.mConfigId, 0); set => SetIntData(eAttribute.mConfigId, value); }

    /// <summary>Frames between its making and its entry.</summary>
    public int DelayFrame { get => GetIntData(eAttribute.mDelayFrame, 0); set => SetIntData(eAttribute.mDelayFrame, value); }

    public ComBasicData? BasicAtt => GetBasicData();
    public ComBuff? buff => GetBuff();
    public ComSummonMonster? SummonData => GetComp<ComSummonMonster>();

    /// <summary>Sets it up. Every kind does what it needs around this.</summary>
    public virtual void InitAttri(int configId)
    {
        AddComp<ComDigitData<bool>>();
        AddComp<ComDigitData<int>>();
        SetAutoId();
        InitRenderComp();
        AddComp<ComBasicData>().SetData(eAttribute.Scale, 1);
        AttackSpeed = 1;
        DamagePer = 1;
        ConfigId = configId;
        LoadConfig();
    }

    public override void SetGeneralId(int id)
    {
        if (!BattleProxy.Instance.Datas.Rename(this, id))
            return;

        Stage.Current.Rename(this, id);
        base.SetGeneralId(id);
    }

    public virtual void SetAutoId() => SetGeneralId(BattleProxy.Instance.Datas.ClientAutoID);

    /// <summary>Reads its row, if its kind has a table.</summary>
    public virtual void LoadConfig() { }

    /// <summary>False: it no longer makes sense to let it enter.</summary>
    public virtual bool IsValid(BattleDatas datas) => true;

    /// <summary>It is about to enter.</summary>
    public virtual void Init(BattleDatas data) { }

    /// <summary>It has entered.</summary>
    public virtual void OnInit() { }

    /// <summary>It can be seen from now on.</summary>
    public virtual void OnRenderInit() { }

    /// <summary>One frame of its life.</summary>
    public virtual void OnUpdate(BattleDatas datas)
    {
        ComAI?.Update(this, datas);
        if (GetBuff() is not { } buffs)
            return;

        buffs.Execute(this, datas.FrameCount, datas);
        mBuffRotater?.UpdateBuffEffect();
    }

    /// <summary>Hits of it are still to come, so it is not given back before this frame is over.</summary>
    public int KeptUntil { get; private set; }
    public void KeepFor(int frames) => KeptUntil = Math.Max(KeptUntil, BattleModel.Instance.Now + frames);

    /// <summary>Dies by its own will or the battle's.</summary>
    public virtual void GiveUp(ISkillAdpator? skill) => AddHp(-Hp, skill, false);

    /// <summary>Drops what it has from others.</summary>
    public virtual void Clear(BattleDatas datas)
    {
        GetBuff()?.Clear(this, datas);
        ForceClearBuffEffect();
    }

    public void SendTrigger<T>() where T : IBattleTrigger => SendTrigger<T>(BattleProxy.Instance.Datas);

    protected override void OnDispose()
    {
        base.OnDispose();
        mSource = default;
        mCreator = default;
        mLinkTarget = default;
        mSkills = null;
        Side = eBattleSide.Attack;
        Category = eEntityCategory.Enemy;
        Name = "";
        ComAI = null;
        IsAddEnergy = false;
        KeptUntil = 0;
        ClearPlace();
        ClearLooks();
    }
}
