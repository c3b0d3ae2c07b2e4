namespace Brenk;

// When it may be cast again.
public abstract partial class PVESkill
{
    const int Never = -1;

    public eSkillState SkillState { get; private set; }
    public void SetSkillState(eSkillState state) => SkillState = state;
    public void ForceResetState() => SkillState = eSkillState.SkillEnter;
    public bool IsStoring() => SkillState == eSkillState.SkillStoring;
    public bool IsCasted() => SkillState != eSkillState.SkillEnter;

    protected static int Now() => BattleModel.Instance.Now;

    // Scaled times do not shrink below these.
    public int MinExecuteFrame { get; set; } = 1;
    public int MinWaitTime { get; set; } = 1;

    /// <summary>More frames to wait before the first cast; below 0, there is no waiting at all.</summary>
    public int FirstCastWaitFrames { get; set; }
    public bool IsFirstCast { get; set; } = true;

    /// <summary>The frame of the last cast, and the one in which the waiting began.</summary>
    public int CurrentExecuteFrame { get; set; } = Never;
    public int CurrentWaitFrame { get; set; }

    public int CalcExeuteFrame => UtilBattle.MathFloor(MathF.Max(MinExecuteFrame, ExecuteFrame));

    public int CalcWaitFrame
    {
        get
        {
            var wait = UtilBattle.MathFloor(MathF.Max(MinWaitTime, WaitFrame));
            if (!IsFirstCast)
                return wait;

            return FirstCastWaitFrames < 0 ? 0 : wait + FirstCastWaitFrames;
        }
    }

    public bool IsExecuteTime() => CurrentExecuteFrame >= 0 && Now() < CurrentExecuteFrame + CalcExeuteFrame;
    public bool IsExecuteFinish() => !IsExecuteTime();
    public bool IsCasting(BattleDatas datas) => IsExecuteTime() || IsStoring();
    public int FramesFromLastCast() => Now() - CurrentExecuteFrame;

    /// <summary>What a cast takes from the tower's energy.</summary>
    public int NeedEnergy { get; set; } = 60;
    public bool IsValidEnergy() => OwnerTower?.CurEnergy >= NeedEnergy;
    public bool IsWaitTime() => TriggerType == eSkillCastType.Energy ? !IsValidEnergy() : Now() < CurrentWaitFrame + CalcWaitFrame;
    public bool IsVaildCD() => !IsWaitTime();

    /// <summary>How often it may be cast; 0: always.</summary>
    public int LimitCastCount { get; set; }
    public int CastCount { get; set; }
    public bool IsValidCastCount() => LimitCastCount == 0 || CastCount < LimitCastCount;

    /// <summary>Frames until it can be cast.</summary>
    public int CDFrame => Math.Max(0, SkillState switch
    {
        eSkillState.SkillCasting => CalcExeuteFrame + CalcWaitFrame + CurrentExecuteFrame - Now(),
        eSkillState.SkillEnter => CalcWaitFrame + CurrentWaitFrame - Now(),
        _ => 0,
    });

    public int NextSkillFrameCount => IsCasted() ? CalcWaitFrame + CalcExeuteFrame : CalcWaitFrame;
    public int NextSkillProgressFrameCount => Now() - (IsCasted() ? CurrentExecuteFrame : CurrentWaitFrame);

    /// <summary>1: ready.</summary>
    public float PercentCD
    {
        get
        {
            if (TriggerType == eSkillCastType.Energy)
                return NeedEnergy < 1 ? 1 : (float)(OwnerTower?.CurEnergy ?? 0) / NeedEnergy;

            var frames = NextSkillFrameCount;
            return frames == 0 ? 1 : (float)Math.Clamp(NextSkillProgressFrameCount, 0, frames) / frames;
        }
    }

    /// <summary>The same between casts, 1 during one. Writing it makes the skill wait for the rest, or less if it is nearer already.</summary>
    public float CDWaitPercent
    {
        get => IsCasted() ? 1 : PercentCD;
        set
        {
            SkillState = eSkillState.SkillEnter;
            IsFirstCast = false;
            var wait = CalcWaitFrame;
            var rest = Math.Max(0, (int)MathF.Ceiling((1 - value) * wait));
            if (rest == 0 || Now() - CurrentWaitFrame < rest)
                CurrentWaitFrame = Now() + rest - wait;
        }
    }

    /// <summary>The owner attacks faster or slower now.</summary>
    public void RefreshAttackSpeed()
    {
        // Only towers have an attack speed; all others keep their times.
        if (OwnerTower == null)
            return;

        RenderFactor = UtilBattle.GetAttackSpeedRatio(SkillConfigId, OwnerTower.AttackSpeed);
        ExecuteFrame = RenderFactor * ConfigExecuteFrame;
        WaitFrame = RenderFactor * ConfigWaitFrame;
    }

    public void EnterAttackSpeedBuff(float percent) => RefreshAttackSpeed();
    public void ExitAttackSpeedBuff(float percent) => RefreshAttackSpeed();
}
