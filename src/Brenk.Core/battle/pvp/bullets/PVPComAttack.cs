namespace Brenk;

/// <summary>One attack: who, whom, with what. On a bullet it is its own; on a unit, the last one it took.</summary>
public sealed class PVPComAttack : ICom, ILastHit
{
    readonly List<PVPEntity> mDamageList = [];

    public int AttackId { get; set; }
    public int DefenseId { get; set; }
    public int SkillId { get; set; }
    public int BulletId { get; set; }
    public float CritFactor { get; set; }
    public int SplitDamageCount { get; set; }
    public int AlterHitFxId { get; set; }
    public int Damage { get; set; }
    public bool IsFromBuff { get; set; }
    public bool IsNormalSkill { get; set; }
    public bool IsProbabilitySkill { get; set; }
    public bool IsCritical { get; set; }
    public bool IsDamageRateZero => ConfigMgr.GetSkillConfig().GetItem(SkillId)?.skillDamage is [0, ..];

    /// <summary>A hit can add to it while it is walked.</summary>
    public List<PVPEntity> GetDamageList() => mDamageList;

    public void AddDamageTarget(PVPEntity? target)
    {
        if (target == null)
            Logger.LogInfo("error damage target is null ");
        else
            mDamageList.Add(target);
    }

    public void Clear() => mDamageList.Clear();

    protected override void OnDispose()
    {
        Clear();
        AttackId = DefenseId = SkillId = BulletId = SplitDamageCount = AlterHitFxId = Damage = 0;
        CritFactor = 0;
        IsFromBuff = IsNormalSkill = IsProbabilitySkill = IsCritical = false;
    }
}
