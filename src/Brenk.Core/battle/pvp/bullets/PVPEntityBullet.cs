namespace Brenk;

/// <summary>What a skill sends on its way. It goes by the clock of who sent it.</summary>
public class PVPEntityBullet : PVPEntity
{
    // Some kinds count with the effects, so no rule may ask for their ids.
    public override eAutoIdKey IdKind => eAutoIdKey.General;

    protected virtual eEntityCategory Kind => eEntityCategory.Bullet;
    protected virtual PVPAI AI => PVPAIMgr.BulletAI;

    public PVPEntity? Owner { get; set; }
    public PVPComAttack AttackData => GetComp<PVPComAttack>()!;
    public eBulletMoveWay moveWay { get; set; } = eBulletMoveWay.Curve;
    public Vector3 PosNext { get; set; }
    public BulletRangeType bulletType { get; set; }
    public bool IsAOE => bulletType == BulletRangeType.AOE;
    public PVPSkillBase? SouceSkill { get; set; }

    /// <summary>How often the skill had been cast when it left.</summary>
    public int SkillCastCount { get; set; }
    public List<int> ListAttacked { get; } = [];
    public int ExtraAtk { get; set; }
    public bool IsSecondAttack { get; set; }
    public int ForceFaceTargetFrame { get; set; }
    public bool UseChaseUI { get; set; }
    public int hangingPoint { get; set; }

    /// <summary>Its place in a volley.</summary>
    public int Index { get; set; }

    /// <summary>Gives it what makes a bullet of it. It starts at that point of its owner's model.</summary>
    public virtual void SetData(PVPEntity owner, int hangingPoint)
    {
        Category = Kind;
        CheckAndAddComp<PVPComAI>().AI = AI;
        AddComp<PVPComBaseData>().Side = owner.Side;
        AddComp<ComBasicData>().SetData(eAttribute.Scale, 1);
        AddComp<PVPComBullet>();
        AddComp<ComTarget>();
        AddComp<ComShakeCamera>();
        Owner = Source = owner;
        this.hangingPoint = hangingPoint;
        Index = 0;
    }

    /// <summary>Some skills give back the damage that their owner has taken since the last cast.</summary>
    public void SetSkill(PVPSkillBase skill)
    {
        SouceSkill = skill;
        SkillCastCount = skill.CastCount;
        if (skill.IntervalDelHp > 0)
            ExtraAtk = (int)((float)(skill.IntervalDelHp * skill.AtkCountTrigger) / 10_000);
    }

    public virtual void SetUpInitPosition(PVPEntity attack, PVPEntity? defense, ConfigItemCfgBullet config, PVPDatas datas) => InitPos(attack.BaseData.Position);

    /// <summary>Works out how long it will fly. Without a target it bursts where it is.</summary>
    public virtual void Aim(PVPEntity attack, PVPEntity? target, PVPSkillBase skill)
    {
        if (target == null)
            return;

        BaseData.TargetPosition = target.BaseData.Position;
        AttackData.DefenseId = target.ID;
        CalMoveFrame(Vec.Distance(attack.BaseData.Position, target.BaseData.Position), 0);
    }

    /// <summary>How high it flies, for its view.</summary>
    public void InitMoveWay(ConfigItemCfgBullet config, PVPSkillBase? skill)
    {
        if (moveWay != eBulletMoveWay.Curve || GetComp<ComCurve>() is not { } flight)
            return;

        flight.Curve = skill != null
            ? UtilBattle.CreateCurveFromRenderConfig(ConfigSkillBulletCurve.Config?.GetItem(UtilBattle.GetSkillRenderId(skill.SkillConfigId)))
            : UtilBattle.CreateCurveFromConfig(config.motionCurve);
    }

    /// <summary>It flies on from one place to another.</summary>
    public void ResetTarget(Vector3 start, Vector3 end)
    {
        if (GetComp<ComCurve>() is not { } flight)
            return;

        flight.StartPos = start;
        flight.EndPos = end;
        flight.CalcTotalTime(flight.Distance, MoveSpeed);
    }

    public void CalMoveFrame(float distance, int delayMoveFrames)
    {
        var flight = BulletData!;
        flight.CurDelayFrames = flight.CurMoveFrames = 0;
        flight.DelayFrames = delayMoveFrames;
        flight.TotalMoveFrames = GetFrame(distance);
        flight.IsLooked = false;
    }

    public virtual float GetDamageRatio(ConfigItemCfgBullet config) => config.firstHurtRate;

    /// <summary>Its list of behaviour sees how far it was in the frame before.</summary>
    protected override void RealLogicUpdate(PVPDatas datas)
    {
        base.RealLogicUpdate(datas);
        if (!IsNowChanged || BulletData is not { } flight)
            return;

        if (flight.IsWaitTimeNow())
            flight.CurDelayFrames++;
        else
            flight.CurMoveFrames++;
    }

    /// <summary>Keeps to somebody.</summary>
    protected void Follow(PVPEntity carrier, PVPDatas datas)
    {
        SetPos(carrier.BaseData.Position, datas);
        BaseData.TargetPosition = carrier.BaseData.Position;
    }

    /// <summary>Goes without a burst.</summary>
    protected void Leave()
    {
        BaseData.SetDisappear(Now);
        BulletData!.IsExplose = true;
    }

    public override void OnGotDelete() => RemoveComp<ComCurve>();

    protected override void OnDispose()
    {
        base.OnDispose();
        Owner = null;
        moveWay = eBulletMoveWay.Curve;
        PosNext = default;
        bulletType = BulletRangeType.Single;
        SouceSkill = null;
        SkillCastCount = ExtraAtk = ForceFaceTargetFrame = hangingPoint = Index = 0;
        IsSecondAttack = UseChaseUI = false;
        ListAttacked.Clear();
    }
}
