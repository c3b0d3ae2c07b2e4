namespace Brenk;

// Its cast, from the first frame to the last.
public abstract partial class PVPSkillBase
{
    public enum SkillState
    {
        /// <summary>It may be cast.</summary>
        Enter = 0,
        Begin = 1,
        Runing = 2,

        /// <summary>All is done, but its caster is not free yet.</summary>
        End = 3,
    }

    /// <summary>The next cast, or what is left of this one, is that of the sub-skill.</summary>
    bool mIsCastSubSkill;
    bool mIsSubSkillDone;

    public SkillState mState { get; protected set; }
    public bool IsCasted { get; private set; }
    public EventProcess Process { get; } = new();

    PVPSkillBase Playing => mIsCastSubSkill && SubSkill != null ? SubSkill : this;

    /// <summary>Targets are chosen before.</summary>
    public virtual void Cast(PVPEntity owner, PVPDatas datas)
    {
        var skills = owner.SkillData!;
        owner.SendTrigger<TriggerTimeCastSkill>();
        UtilBattle.Debug($"【skill】 frame  {datas.Now} id {owner.ID}{owner} cast {SkillConfigId} {this} CastFrame {CastFrame} waitframe {WaitFrame} execd {ExecuteFrame}");

        IsCasted = true;

        // A passive one answers in the middle of another cast, which remains the present one and keeps its looks.
        var isPassive = SkillTriggerType == eSkillTriggerType.Passive;
        if (!isPassive)
        {
            SetSkillRenderParam(skills, Playing);
            skills.SkillCurrent = this;
        }

        mState = SkillState.Begin;
        IsAddHp = true;
        CastCount++;
        DoForCast(owner, datas);
        if (SubSkill != null)
            PVPSkillMgr.SelectTargetsByCastSkill(SubSkill.TargetList, SubSkill.GetTargetID(owner), owner, datas);

        PVPController.Instance.PlayAudio(Row.castAudio);
        PVPController.Instance.PlayAudio(Row.castVoice);
        if (SourceEntity is { ConfigId: not 0 } hero)
            HeroCasts.All.Add(hero.ConfigId, SkillConfigId);
        if (Row.CheckAddBullet == 1)
            CheckAddBulletByActiveSkillConfig(owner, datas);
        if (!isPassive)
            CheckRenderEvent();
        SetNow(owner);
        PVPController.Instance.PlayCamShake(CamShakeIdForCast, CamShakeDelayForCast);
        if (Row.timeChangeFactor > 0)
            SlowMotion.Begin(Row.timeChangeFactor, Row.timeChangeFactorTimes);

        // His blows and chance skills wait until this is over.
        if (Row.skillTriggerType == (int)eSkillTriggerType.Active)
            skills.AddSkillListCastFrame(owner, ExecuteFrame);
        ShowCastInfo(owner);
        PVPRenderCtrl.Instance.ShowTip(Row.strTip ?? "");
    }

    static void SetSkillRenderParam(ComPVPSkills skills, PVPSkillBase shown)
    {
        skills.LastSkillId = shown.SkillConfigId;
        skills.SkillAnimTime = shown.AnimTime;
        if (shown.GetSkillAnimName() is { Length: > 0 } name)
            skills.SkillName = name;
        skills.AnimationRenderFactor = shown.RenderFactor;
    }

    protected virtual void ShowCastInfo(PVPEntity owner) => PVPRenderCtrl.Instance.CheckShowSkillCastInfo(owner, this);

    /// <summary>In the course of its cast, the caster can lay down his weapon or appear beside his target.</summary>
    void CheckRenderEvent()
    {
        if (SourceEntity?.SkillData is not { } skills)
            return;

        skills.ResetHideWeapon();
        foreach (var ev in GetRenderConfig()?.EventList ?? [])
        {
            if (ev.EventType == 1)
            {
                var start = SourceEntity.Now + UtilBattle.GetFrameByTime(ev.StartTime);
                skills.SetHideWeapon(start, start + UtilBattle.GetFrameByTime(ev.Duration));
            }
            else if (ev.EventType == 0)
            {
                SourceEntity.CheckAndAddComp<PVPComFlashToTarget>().InitData(SourceEntity, ev.StartTime, ev.Duration, TargetList);
            }
        }
    }

    /// <summary>One frame of it.</summary>
    public virtual void Frame(PVPEntity owner, int now, PVPDatas datas)
    {
        if (owner.IsDead && !OutlivesOwner)
            BreakOff();
        switch (mState)
        {
            case SkillState.Begin:
                Begin(owner, now, datas);
                RunProcess(owner, datas);
                break;
            case SkillState.Runing:
                RunProcess(owner, datas);
                break;
            case SkillState.End:
                CheckSubSkillAtEnd(owner, datas);
                if (IsCasterFree(now))
                {
                    mState = SkillState.Enter;
                    CheckRepeatCast(owner, datas);
                    CheckForceCastNext(owner, datas);
                    mIsSubSkillDone = false;
                }

                owner.TargetData!.AttackTargetId = 0;
                break;
        }
    }

    /// <summary>With its owner, all ends that he was doing.</summary>
    void BreakOff()
    {
        mState = SkillState.Enter;
        mIsCastSubSkill = mIsSubSkillDone = false;
        RepeatChance = 0;
        NextSkill = null;
    }

    void Begin(PVPEntity owner, int now, PVPDatas datas)
    {
        if (TargetList.Count > 0)
            owner.TargetData!.AttackTargetId = TargetList[0];
        PVPRenderCtrl.Instance.FaceToAttackTarget(owner, TargetList, datas);
        mState = SkillState.Runing;
        owner.SetAnimationState(eAnimationState.Attack);
        Playing.Process.Reset(now);
        Playing.Process.OnEventBegin(owner, Playing.TargetList, datas);
    }

    void RunProcess(PVPEntity owner, PVPDatas datas)
    {
        if (!Playing.Process.Frame(owner, Playing.TargetList, owner.Now, datas))
            return;

        mState = SkillState.End;
        mIsCastSubSkill = false;
    }

    /// <summary>Whoever has less health than his target goes on with the sub-skill.</summary>
    void CheckSubSkillAtEnd(PVPEntity owner, PVPDatas datas)
    {
        if (AtkCountTriggerType != eAttackCountTrigger.CastAnotherSkillByDefHP || !IsTriggerAtkCount || mIsSubSkillDone ||
            TargetList.Count == 0 || datas.Get(TargetList[0]) is not { } target || owner.Hp >= target.Hp)
            return;

        mState = SkillState.Begin;
        mIsCastSubSkill = mIsSubSkillDone = true;
    }

    /// <summary>A passive skill may have given it the chance to come again at once.</summary>
    void CheckRepeatCast(PVPEntity owner, PVPDatas datas)
    {
        if (RepeatChance > 0 && !owner.IsDead && IsEntityCanCast(owner, true))
        {
            UtilBattle.Debug($"[DoDamage] CheckRepeatCast {this}");
            if (PVPRndUtil.GetNumber() < RepeatChance)
                PVPSkillMgr.CastProbalilitySkill(owner, this, datas);
        }

        RepeatChance = 0;
    }

    void CheckForceCastNext(PVPEntity owner, PVPDatas datas)
    {
        if (NextSkill != null && !owner.IsDead && NextSkill.IsEntityCanCast(owner, true))
            PVPSkillMgr.CastProbalilitySkill(owner, NextSkill, datas);
        NextSkill = null;
    }

    public virtual bool IsCasting(PVPEntity owner) => mState != SkillState.Enter;

    /// <summary>Only what is being cast can end.</summary>
    public void ForceEnd(PVPDatas datas)
    {
        if (mState != SkillState.Enter && !OutlivesOwner)
            mState = SkillState.End;
    }

    public void ForceSetState(SkillState state) => mState = state;

    /// <summary>Its bullets are on their way.</summary>
    public virtual void OnAttackTargets(List<int> targets) { }
}
