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
    public int CurEnergy { get => (int)GetBasicData(eAttribute.PVEEnergy, 0); set => SetBasicData(eAttribute.PVEEnergy, Math.Clamp(value, 0, MaxEnergy)); }
    public int MaxEnergy { get => Math.Max(0, (int)GetBasicAddBuffData(eAttribute.PVEMaxEnergy)); set => SetBasicData(eAttribute.PVEMaxEnergy, value); }
    public float EnergyRecovorPerFrame { get => (float)GetBasicAddBuffData(eAttribute.EnergyRecover); set => SetBasicData(eAttribute.EnergyRecover, value); }

    /// <summary>The part of a point of energy that it has gathered since the last whole one.</summary>
    public float EnergyTickCount { get; set; }
    public bool IsEnergyFull() => CurEnergy >= MaxEnergy;
    public void SetEnergyEffectID(int id) => mEnergyEffect = id;
    int mEnergyEffect;

    /// <summary>More energy. The moment at which it is enough for a trick can be seen and heard.</summary>
    public void AddEnergy(int count)
    {
        if (IsDeleteFun || IsEnergyFull())
            return;

        var (before, after) = (CurEnergy, Math.Clamp(CurEnergy + count, 0, MaxEnergy));
        var tricks = Skills?.ActiveSkillList;
        for (var i = 0; i < Math.Min(2, tricks?.Count ?? 0); i++)
        {
            if (tricks![i].NeedEnergy > before && tricks[i].NeedEnergy <= after)
                TellReady(i);
        }

        CurEnergy = after;
        IsModify = true;
    }

    void TellReady(int trick)
    {
        Say(trick);
        if (mEnergyEffect >= 1)
            UtilEffect.CreateEffectForAttr(mEnergyEffect, this);
    }

    /// <summary>Its line about one of its tricks.</summary>
    void Say(int trick)
    {
        if (listBubbleSkill is not { } lines || lines.BubbleUnits.Count <= trick)
            return;

        BattleController.Instance.ClearBubbleByID(ID);
        BattleController.Instance.GenBubbleCSByData(lines.BubbleUnits[trick], ID, false);
    }

    public void _genBubbleFirstSkill() => Say(0);
    public void _genBubbleSecondSkill() => Say(1);

    // What it does best.
    public bool IsActiveSkillValidNow() => !IsJustTapped && CurActiveSkill?.IsVaildCast(this, BattleProxy.Instance.Datas) == true;

    /// <summary>The player has just tapped on the ice around it. That was not meant for its trick.</summary>
    bool IsJustTapped => LastClickFrozeTime > 0 && Host.Seconds() - LastClickFrozeTime < 1;

    public bool IsCastingActiveSkill()
    {
        var tricks = Skills?.ActiveSkillList;
        for (var i = 0; i < (tricks?.Count ?? 0); i++)
        {
            if (tricks![i].IsCasting(BattleProxy.Instance.Datas))
                return true;
        }

        return false;
    }

    /// <summary>Casts its trick at whoever is there, or says that there is nobody.</summary>
    public void TryCastActiveSkill()
    {
        // Those that are aimed at a place have marked nobody yet.
        if (CurActiveSkill is { } skill && skill.SelectTarget(this, BattleProxy.Instance.Datas) &&
            (skill.AttackTarget is not { } target || skill.HasAnyInRange(target)))
            BattleController.Instance.CommandAttr(ConstCtrl.BattleCastActiveSkillFromLua, ID);
        else
            CheckNoTargetTip();
    }

    /// <summary>Tells the player that the trick has found nobody, but not again and again.</summary>
    public void CheckNoTargetTip()
    {
        var now = Host.Seconds();
        if (mLastTip != null && now - mLastTip < TipGap)
            return;

        mLastTip = now;
        Facade.Open("NoTargetTip", false, ConfigId);
    }

    const float TipGap = 4;
    float? mLastTip;

    public float GetActiveSkillCDPercent() => CurActiveSkill == null ? -1 : CurEnergy;

    /// <summary>Idle battles and automatic ones may cast it.</summary>
    public bool IsCheckAutoSkill { get; set; } = true;

    /// <summary>How many casts followed each other closely, and the frame of the last one.</summary>
    public int SkillComboCount { get; private set; } = 1;
    public int LastSkillComboFrame { get; private set; }
    public void UpdateComboFrame()
    {
        var now = BattleModel.Instance.Now;
        SkillComboCount = now - LastSkillComboFrame < Const.SkllComboBreakFrames ? SkillComboCount + 1 : 1;
        LastSkillComboFrame = now;
    }


    /// <summary>Takes another shape, with its own attack, for some seconds.</summary>
    public void ChangeShape(int resId, float time, int skillId)
    {
        if (Skills is not { } skills)
            return;

        skills.SaveNormalSkill();
        BattleController.Instance.AddSkillById(this, skillId, 1);
        skills.RandomNormalSkillCast();
        RestoreShapeFrame = UtilBattle.GetFrameByTime(time);
        SendTrigger<TriggerChangeShape>();
    }

    public override void OnUpdate(BattleDatas datas)
    {
        base.OnUpdate(datas);
        if (mUnseen.Count > 0 && IsFinishRender)
            ShowBuffs(datas);
        if (RestoreShapeFrame < 1 || --RestoreShapeFrame > 0)
            return;

        Skills?.RestorteNormalSkill();
        SendTrigger<TriggerShapeChangeBack>();
    }

    public override void OnAttackSpeedChange() => Skills?.EnterAttackSpeedBuff(1);

    /// <summary>Not while it is about to take another shape.</summary>
    public override bool IsCanReleaseSkill => GetComp<ComChangeShape>() is not { changeFrames: > 0 } && base.IsCanReleaseSkill;

    /// <summary>A line joins the two until that frame.</summary>
    public void LinkTarget(AttributeEntity target, int endFrame)
    {
        mMarked = new(target);
        LinkEndFrame = endFrame;
        IsModify = true;
    }

    public int LinkEndFrame { get; private set; }
    public AttributeEntity? MarkedTarget => mMarked.Value;
    EntityRef<AttributeEntity> mMarked;

    EntityRef<AttributeTower> mBefore;
    readonly List<Buff> mFromTricks = [];       // that are left to whoever comes next
    readonly List<Buff> mUnseen = [];           // that wait for the model with their effects

    public override void Clear(BattleDatas datas)
    {
        // Scripts may also clear one who stays: what they take from him is gone.
        if (!datas.IsOnField(this))
            mFromTricks.AddRange(buff?.Buffs.Where(buff => buff.SourceSkill is PVESkill { TriggerType: eSkillCastType.Energy }) ?? []);
        base.Clear(datas);
        mUnseen.Clear();
    }

    /// <summary>
    /// Comes after one who has left his place, so that no tea was paid for nothing: what that one and those before him have thrown
    /// hits in the name of this one, who also keeps what tricks have given him.
    /// </summary>
    public void TakeOver(AttributeTower last)
    {
        mBefore = new(last);
        last.KeepFor(UtilBattle.GetFrameByTime(AttributeBullet.LongestFlight));
        for (var gone = last; gone != null; gone = gone.mBefore.Value)
            gone.Source = this;

        mFromTricks.AddRange(last.mFromTricks);
        last.mFromTricks.Clear();
        if (BattleProxy.Instance.Datas.IsOnField(this))
            TakeBuffs(BattleProxy.Instance.Datas);
    }

    public override void OnInit()
    {
        base.OnInit();
        TakeBuffs(BattleProxy.Instance.Datas);
    }

    /// <summary>They work from now on. Their effects hang on the model, so they begin when it is there.</summary>
    void TakeBuffs(BattleDatas datas)
    {
        // From the end, where the oldest are: they begin in the order in which they came, for a newer one may put an older one aside.
        for (var i = mFromTricks.Count - 1; i >= 0; i--)
        {
            var buff = mFromTricks[i];
            buff.IsUnseen = !IsFinishRender;
            if (buff.IsUnseen)
                mUnseen.Add(buff);
            GetBuff()!.AddBuff(buff, this, datas);
        }

        mFromTricks.Clear();
    }

    void ShowBuffs(BattleDatas datas)
    {
        for (var i = 0; i < mUnseen.Count; i++)
            mUnseen[i].Show(this, datas);
        mUnseen.Clear();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mBefore = default;
        mFromTricks.Clear();
        mUnseen.Clear();
        TowerIndex = 0;
        UniqueId = 0;
        EnergyTickCount = 0;
        mEnergyEffect = 0;
        mLastTip = null;
        LinkEndFrame = 0;
        mMarked = default;
        IsCheckAutoSkill = true;
        SkillComboCount = 1;
        LastSkillComboFrame = 0;
        ClearShow();
        ClearAim();
    }
}
