namespace Brenk;

// What every so many casts or hits bring.
public abstract partial class PVESkill
{
    public eAttackCountTrigger atkCountType { get; set; }
    public int atkCountTrigger { get; set; }

    /// <summary>Takes over the casts that <see cref="atkCountType"/> gives it.</summary>
    public PVESkill? OtherSkill { get; set; }

    public bool IsTriggerAtkCount() => atkCountTrigger >= 1 && CastCount % atkCountTrigger == 0;

    /// <summary>Attacks in one cast, and how many of them are done.</summary>
    public int ConfigAtkCount { get; set; } = 1;
    public int CurrentAtkCount { get; set; }

    /// <summary>Battles may not strip buffs again before this frame.</summary>
    public int NextRemoveBuffTriggerTime { get; set; } = -1000;

    public int SameTargetHitCount { get; private set; } = 1;
    int mLastAttackTargetId;

    public void Record_Attack_Target(int id)
    {
        SameTargetHitCount = id == mLastAttackTargetId ? SameTargetHitCount + 1 : 1;
        mLastAttackTargetId = id;
    }

    readonly Dictionary<int, int> mHitTargetCount = [];
    public void AddHitCountRecord(int id) => mHitTargetCount[id] = GetHitCount(id) + 1;
    public int GetHitCount(int id) => mHitTargetCount.GetValueOrDefault(id);
}
