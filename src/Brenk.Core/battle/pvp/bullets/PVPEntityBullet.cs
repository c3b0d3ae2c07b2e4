namespace Brenk;

/// <summary>What a skill sends on its way. It goes by the clock of who sent it.</summary>
public class PVPEntityBullet : PVPEntity
{
    // Missiles, healing and the like count with the effects, so no rule may ask for their ids.
    public override eAutoIdKey IdKind => GetType() == typeof(PVPEntityBullet) ? eAutoIdKey.General : base.IdKind;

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

    public virtual void SetData(PVPEntity owner, int hangingPoint) { }
    public virtual void SetUpInitPosition(PVPEntity attack, PVPEntity? defense, ConfigItemCfgBullet config, PVPDatas datas) { }
    public virtual void InitMoveWay(ConfigItemCfgBullet config, PVPSkillBase skill) { }
    public virtual float GetDamageRatio(ConfigItemCfgBullet config) => config.firstHurtRate;
    public void ResetTarget(Vector3 start, Vector3 end) { }
    public void CalMoveFrame(float distance, int delayMoveFrames) { }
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
