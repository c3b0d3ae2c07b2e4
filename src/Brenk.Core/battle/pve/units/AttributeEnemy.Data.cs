/*
 * Gives names to a guest's numbers and flags, whose values lie in the store of attributes under
 * ids from eAttribute. No property here has a field of its own, so a getter and its setter must
 * use the same id and matching methods. Many whole numbers pass through GetNumber and SetNumber,
 * some through GetIntData and SetIntData, and shares and lengths through GetBasicData and
 * SetBasicData. What was never written reads as the default in the getter, which is 0 for the
 * numbers.
 */
namespace Brenk;

// What makes one guest differ from another. Most of it comes from the scripts, which may also write a number by its id, and buffs
// go by it: so whole numbers lie where shares and lengths do. SetNumber keeps all their digits, SetBasicData only seven.
public partial class AttributeEnemy
{
    /// <summary>Whoever is about to leave has none any more.</summary>
    int GetNumber(int type) => IsDeleteFun ? 0 : (int)(GetBasicData()?.GetDoubleData(type, 0) ?? 0);

    /// <summary>
    /// A double holds each int exactly, a float does not: 16777217 would come back as 16777216. The
    /// write is dropped when IsDelete is set or there is no store.
    /// </summary>
    void SetNumber(int type, int value)
    {
        if (!IsDelete)
            GetBasicData()?.SetData(type, (double)value);
    }

    // When it comes and goes.
    public int AudioIDWithMonsterBorn { get => GetIntData(eAttribute.AudioIDWithMonsterBorn, 0); set => SetIntData(eAttribute.AudioIDWithMonsterBorn, value); }
    /// <summary>
    /// The id has a longer name than the property, so whoever writes by id needs
    /// AttributeEnemyInitBuffId.
    /// </summary>
    public int InitBuffId { get => GetNumber(eAttribute.AttributeEnemyInitBuffId); set => SetNumber(eAttribute.AttributeEnemyInitBuffId, value); }
    /// <summary>
    /// True until something else is written, as are NeedToKill and Knockable. The other flags here
    /// start as false.
    /// </summary>
    public bool IsLimit { get => GetBoolData(eAttribute.IsLimit, true); set => SetBoolData(eAttribute.IsLimit, value); }
    public bool IsEventBrush { get => GetBoolData(eAttribute.IsEventBrush, false); set => SetBoolData(eAttribute.IsEventBrush, value); }
    public bool NeedToKill { get => GetBoolData(eAttribute.NeedToKill, true); set => SetBoolData(eAttribute.NeedToKill, value); }
    public bool IsStateDead { get => GetBoolData(eAttribute.IsStateDead, false); set => SetBoolData(eAttribute.IsStateDead, value); }
    public bool mResurrectable { get => GetBoolData(eAttribute.mResurrectable, false); set => SetBoolData(eAttribute.mResurrectable, value); }

    /// <summary>0: the body stays for a moment.</summary>
    public int DeadType { get => GetNumber(eAttribute.DeadType); set => SetNumber(eAttribute.DeadType, value); }
    public int HurtAudioId { get => GetIntData(eAttribute.HurtAudioId, 0); set => SetIntData(eAttribute.HurtAudioId, value); }
    /// <summary>
    /// GetNumber gives 0 as soon as IsDeleteFun is set, so whoever needs this sound must read it
    /// before that.
    /// </summary>
    public int DeadAudioId { get => GetNumber(eAttribute.DeadAudioId); set => SetNumber(eAttribute.DeadAudioId, value); }

    /// <summary>What its killer gains.</summary>
    public int Energy { get => GetNumber(eAttribute.Energy); set => SetNumber(eAttribute.Energy, value); }

    /// <summary>What it takes from the life at the end of its lane.</summary>
    public int ConsumeLife { get => GetNumber(eAttribute.ConsumeLife); set => SetNumber(eAttribute.ConsumeLife, value); }

    // Its health.
    public int HpBarType { get => GetNumber(eAttribute.HpBarType); set => SetNumber(eAttribute.HpBarType, value); }
    public bool UseSpecialHp { get => GetBoolData(eAttribute.UseSpecialHp, false); set => SetBoolData(eAttribute.UseSpecialHp, value); }
    public int MonsterHitEffectID { get => GetIntData(eAttribute.MonsterHitEffectID, 0); set => SetIntData(eAttribute.MonsterHitEffectID, value); }
    /// <summary>
    /// Kept as a float for its fraction. GetNumber cuts towards zero and would turn 0.5 into 0.
    /// </summary>
    public float mTakePhyDamageRatio { get => GetBasicData(eAttribute.mTakePhyDamageRatio, 0); set => SetBasicData(eAttribute.mTakePhyDamageRatio, value); }
    public float mTakeMagDamageRatio { get => GetBasicData(eAttribute.mTakeMagDamageRatio, 0); set => SetBasicData(eAttribute.mTakeMagDamageRatio, value); }

    // What hits set off.
    public int CurAttackedCount { get => GetNumber(eAttribute.CurAttackedCount); set => SetNumber(eAttribute.CurAttackedCount, value); }
    /// <summary>
    /// Counting up reads the store and writes it back, so without a store it stays 0.
    /// </summary>
    public int mAttackTriggerCount { get => GetNumber(eAttribute.mAttackTriggerCount); set => SetNumber(eAttribute.mAttackTriggerCount, value); }
    public int AttackCountTriggerSkill { get => GetNumber(eAttribute.AttackCountTriggerSkill); set => SetNumber(eAttribute.AttackCountTriggerSkill, value); }
    public int HpTriggerSkill { get => GetNumber(eAttribute.HpTriggerSkill); set => SetNumber(eAttribute.HpTriggerSkill, value); }
    /// <summary>
    /// A result of 0 may mean that 0 was written or that nothing was, and a reader cannot tell the
    /// two apart.
    /// </summary>
    public float HpTiggerSkillPercent { get => GetBasicData(eAttribute.HpTiggerSkillPercent, 0); set => SetBasicData(eAttribute.HpTiggerSkillPercent, value); }
    public float HpTriggerAddSpeedPercent { get => GetBasicData(eAttribute.HpTriggerAddSpeedPercent, 0); set => SetBasicData(eAttribute.HpTriggerAddSpeedPercent, value); }
    public float HpAddSpeedPercent { get => GetBasicData(eAttribute.HpAddSpeedPercent, 0); set => SetBasicData(eAttribute.HpAddSpeedPercent, value); }
    public int InvisibleAttackCount { get => GetNumber(eAttribute.InvisibleAttackCount); set => SetNumber(eAttribute.InvisibleAttackCount, value); }
    public int InvisibleFrames { get => GetNumber(eAttribute.InvisibleFrames); set => SetNumber(eAttribute.InvisibleFrames, value); }
    public int mInvisibleFrameCount { get => GetNumber(eAttribute.mInvisibleFrameCount); set => SetNumber(eAttribute.mInvisibleFrameCount, value); }

    /// <summary>Towers don't see it. The player still does, faintly.</summary>
    public bool IsInvisible
    {
        get => GetBoolData(eAttribute.IsInvisible, false);
        set
        {
            // IsModify is set on each write through this property, even when the value is the same
            // as before. Writing the flag by its id instead would not pass through here and would
            // leave IsModify alone.
            SetBoolData(eAttribute.IsInvisible, value);
            IsModify = true;
        }
    }

    public int SkillReadyFxId { get => GetNumber(eAttribute.mSkillReadyFxId); set => SetNumber(eAttribute.mSkillReadyFxId, value); }

    /// <summary>
    /// Another name for SkillReadyFxId, with no value of its own. Both end at the same id, so a
    /// write through one is read through the other.
    /// </summary>
    public int mSkillReadyFxId { get => SkillReadyFxId; set => SkillReadyFxId = value; }

    // How it moves, stands and resists.
    public int weight { get => GetNumber(eAttribute.weight); set => SetNumber(eAttribute.weight, value); }
    public bool Knockable { get => GetBoolData(eAttribute.Knockable, true); set => SetBoolData(eAttribute.Knockable, value); }
    public bool ImmuneControl { get => GetBoolData(eAttribute.ImmuneControl, false); set => SetBoolData(eAttribute.ImmuneControl, value); }
    /// <summary>
    /// The property and its id share this spelling, and both must change together. As a float it
    /// keeps a height such as 0.75.
    /// </summary>
    public float FallingHeihgt { get => GetBasicData(eAttribute.FallingHeihgt, 0); set => SetBasicData(eAttribute.FallingHeihgt, value); }
    public int StandFrameCount { get => GetNumber(eAttribute.StandFrameCount); set => SetNumber(eAttribute.StandFrameCount, value); }
    public int StandCDFrameCount { get => GetNumber(eAttribute.StandCDFrameCount); set => SetNumber(eAttribute.StandCDFrameCount, value); }
    /// <summary>
    /// This and CurStandCDFrameCount lie under ids of their own, so changing them leaves
    /// StandFrameCount and StandCDFrameCount as they were set.
    /// </summary>
    public int CurStandFrameCount { get => GetNumber(eAttribute.CurStandFrameCount); set => SetNumber(eAttribute.CurStandFrameCount, value); }
    public int CurStandCDFrameCount { get => GetNumber(eAttribute.CurStandCDFrameCount); set => SetNumber(eAttribute.CurStandCDFrameCount, value); }
    public int StayIdleFrames { get => GetNumber(eAttribute.StayIdleFrames); set => SetNumber(eAttribute.StayIdleFrames, value); }

    // On its way through a gate.
    public bool IsTransfering { get => GetBoolData(eAttribute.IsTransfering, false); set => SetBoolData(eAttribute.IsTransfering, value); }
    public int timestampTransfer { get => GetNumber(eAttribute.timestampTransfer); set => SetNumber(eAttribute.timestampTransfer, value); }
    public int tsTransferTotalFrame { get => GetNumber(eAttribute.tsTransferTotalFrame); set => SetNumber(eAttribute.tsTransferTotalFrame, value); }
    /// <summary>
    /// An index of 0 also comes back when nothing was written or the guest is about to leave, so 0
    /// alone does not show that a line was chosen. IsTransfering is a flag of its own and is not
    /// derived from this.
    /// </summary>
    public int gateLineIndex { get => GetNumber(eAttribute.gateLineIndex); set => SetNumber(eAttribute.gateLineIndex, value); }
    public int idEffectOnTransferCompleteFrom { get => GetNumber(eAttribute.idEffectOnTransferCompleteFrom); set => SetNumber(eAttribute.idEffectOnTransferCompleteFrom, value); }
    public int idEffectOnTransferCompleteTo { get => GetNumber(eAttribute.idEffectOnTransferCompleteTo); set => SetNumber(eAttribute.idEffectOnTransferCompleteTo, value); }
}
