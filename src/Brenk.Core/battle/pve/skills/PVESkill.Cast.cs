namespace Brenk;

// What happens in a cast.
public abstract partial class PVESkill
{
    // The clip of skills of this type is another one, though the type has no name.
    const int TypeWithOwnClip = 4;

    int mStoringStart;
    EntityRef<AttributeEffect> mStoringEffect;
    bool mIsInit;

    /// <summary>Whether this cast is left to <see cref="OtherSkill"/>, if that one finds somebody.</summary>
    public bool IsCastOtherSkillThisTime() =>
        atkCountType == eAttackCountTrigger.CastAnotherSkillForEveryType && OtherSkill != null && CastCount > 0 && IsTriggerAtkCount();

    public override int GetRealProbability() =>
        IsTalentSkill && OwnerTower != null ? Math.Max(0, Probability + OwnerTower.TalentCastProbablity) : Probability;

    public bool IsVaildProbalility(int value) => GetRealProbability() >= value;

    /// <summary>Whether it can be cast now and finds somebody. Its chance has to reach the number drawn; −100 is always reached.</summary>
    public virtual bool TryCastCheck(AttributeEntity owner, BattleDatas data, int ran) =>
        IsVaildCast(owner, data) && IsVaildProbalility(ran) && SelectTarget(owner, data);

    /// <summary>One frame: begins, gathers strength or goes on.</summary>
    public virtual void Execute(AttributeEntity owner, BattleDatas datas)
    {
        if (owner.Category == eEntityCategory.Enemy)
            owner.IsModify = true;

        switch (SkillState)
        {
            case eSkillState.SkillEnter:
                Begin(owner, datas);
                break;
            case eSkillState.SkillStoring when IsStoringEnd(datas):
                DoCastSkill(owner, datas);
                break;
            case eSkillState.SkillCasting:
                ExecuteCasting(owner, datas);
                break;
        }
    }

    void Begin(AttributeEntity owner, BattleDatas datas)
    {
        mStoringStart = Now();
        if (Config?.storageTime > 0)
            SkillState = eSkillState.SkillStoring;
        else
            DoCastSkill(owner, datas);

        if (Config is { effectStorage: not 0 } row)
            mStoringEffect = new(UtilEffect.CreateEffect(row.effectStorage, owner, owner, SkillConfigId, owner.PosCurrent, 1));
    }

    /// <summary>It has gathered all its strength.</summary>
    public bool IsStoringEnd(BattleDatas datas) => Now() >= mStoringStart + UtilBattle.GetFrameByTime(Config?.storageTime ?? 0);

    /// <summary>Casts now.</summary>
    public void DoCastSkill(AttributeEntity owner, BattleDatas datas)
    {
        CastBefore(owner, datas);
        SkillState = eSkillState.SkillCasting;
        Cast(owner, datas);
        CurrentExecuteFrame = Now();
    }

    public virtual void CastBefore(AttributeEntity owner, BattleDatas datas)
    {
        if (owner is AttributePlayer && owner.Skills?.SkillCurrent is { } current)
            BuffMgr.AddBuffBySkillBefore(current.SkillConfigId, owner, owner, this, datas);
    }

    /// <summary>What every cast brings. Kinds call it first and then do their own work.</summary>
    public virtual bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        if (!mIsInit)
            InitTriggerEffect(owner, datas);
        mIsInit = true;
        owner.SendTrigger<TriggerTimeCastSkill>();

        CastCount++;
        if (IsCastOtherSkillThisTime() && OtherSkill!.SelectTarget(owner, datas))
            return OtherSkill.Cast(owner, datas);

        OwnerTower?.UpdateComboFrame();
        SpendEnergy(owner);
        IsFirstCast = false;
        if (owner is not AttributeAffect)
            BattleProxy.Instance.DamageRecord.AddHeroSkillRecord(owner.ConfigId, SkillConfigId);

        SetClip(owner);
        if (CurrentAtkCount <= 1)
            BeginAttacks(owner, datas);
        ChangeAnimation(owner);
        UtilEffect.PlayCamShake(CamShakeIdForCast, CamShakeDelayForCast);
        RunAction(ConstCtrl.SkillCastEvent, this);
        return false;
    }

    void SpendEnergy(AttributeEntity owner)
    {
        if (TriggerType != eSkillCastType.Energy || OwnerTower == null)
            return;

        OwnerTower.CurEnergy -= NeedEnergy;
        BattleController.Instance.ClearBubbleByID(owner.ID);
    }

    void SetClip(AttributeEntity owner)
    {
        if (owner.Skills is not { } skills)
            return;

        skills.AnimationRenderFactor = RenderFactor;
        skills.AnimationName = AnimationName;
        skills.CurrentConfigAnimTime = ConfigAnimTime;
        ExecuteToIdleFrames = UtilBattle.GetFrameByTime(RenderFactor * ConfigAnimTime);
    }

    // Skills that attack several times in one cast do this only with the first one.
    void BeginAttacks(AttributeEntity owner, BattleDatas datas)
    {
        if (Config is { } row)
        {
            if (!datas.IsGuaji)
            {
                Stage.Current.Sound(row.castAudio);
                Stage.Current.Sound(row.castVoice);
            }

            CheckBuffForAlly(owner, datas, row);
        }

        owner.Skills?.AddCastCountByProbalility();
    }

    public virtual void ChangeAnimation(AttributeEntity owner) =>
        owner.ForceChangeAnimation((int)SkillType == TypeWithOwnClip ? eAnimationState.ActiveSkill : eAnimationState.Attack);

    /// <summary>One more frame of a cast, for kinds that go on.</summary>
    public virtual void ExecuteCasting(AttributeEntity owner, BattleDatas datas) { }
    public virtual void Casting(AttributeEntity owner, BattleDatas datas) { }

    public virtual void CastAfter(AttributeEntity owner, BattleDatas datas) { }

    /// <summary>The cast is over; the waiting begins.</summary>
    public virtual void Clear(AttributeEntity owner, BattleDatas datas)
    {
        if (SkillState == eSkillState.SkillCasting)
            CastAfter(owner, datas);

        SkillState = eSkillState.SkillEnter;
        CurrentWaitFrame = Now();
        CurrentAtkCount = 0;
        if (mStoringEffect.Value is { } effect)
            BattleProxy.Instance.AddDeleteAttr(effect);
        mStoringEffect = default;
    }
}
