namespace Brenk;

// What makes one guest differ from another. Most of it comes from the scripts. Ids and counts are kept by SetIntData, shares and
// lengths by SetBasicData, which has room for seven digits only, switches by SetBoolData.
public partial class AttributeEnemy
{
    // When it comes and goes.
    public int AudioIDWithMonsterBorn { get => GetIntData(eAttribute.AudioIDWithMonsterBorn, 0); set => SetIntData(eAttribute.AudioIDWithMonsterBorn, value); }
    public int InitBuffId { get => GetIntData(eAttribute.AttributeEnemyInitBuffId, 0); set => SetIntData(eAttribute.AttributeEnemyInitBuffId, value); }
    public bool IsLimit { get => GetBoolData(eAttribute.IsLimit, true); set => SetBoolData(eAttribute.IsLimit, value); }
    public bool IsEventBrush { get => GetBoolData(eAttribute.IsEventBrush, false); set => SetBoolData(eAttribute.IsEventBrush, value); }
    public bool NeedToKill { get => GetBoolData(eAttribute.NeedToKill, true); set => SetBoolData(eAttribute.NeedToKill, value); }
    public bool IsStateDead { get => GetBoolData(eAttribute.IsStateDead, false); set => SetBoolData(eAttribute.IsStateDead, value); }
    public bool mResurrectable { get => GetBoolData(eAttribute.mResurrectable, false); set => SetBoolData(eAttribute.mResurrectable, value); }

    /// <summary>0: the body stays for a moment.</summary>
    public int DeadType { get => GetIntData(eAttribute.DeadType, 0); set => SetIntData(eAttribute.DeadType, value); }
    public int HurtAudioId { get => GetIntData(eAttribute.HurtAudioId, 0); set => SetIntData(eAttribute.HurtAudioId, value); }
    public int DeadAudioId { get => GetIntData(eAttribute.DeadAudioId, 0); set => SetIntData(eAttribute.DeadAudioId, value); }

    /// <summary>What its killer gains.</summary>
    public int Energy { get => GetIntData(eAttribute.Energy, 0); set => SetIntData(eAttribute.Energy, value); }

    /// <summary>What it takes from the life at the end of its lane.</summary>
    public int ConsumeLife { get => GetIntData(eAttribute.ConsumeLife, 0); set => SetIntData(eAttribute.ConsumeLife, value); }

    // Its health.
    public int HpBarType { get => GetIntData(eAttribute.HpBarType, 0); set => SetIntData(eAttribute.HpBarType, value); }
    public bool UseSpecialHp { get => GetBoolData(eAttribute.UseSpecialHp, false); set => SetBoolData(eAttribute.UseSpecialHp, value); }
    public int MonsterHitEffectID { get => GetIntData(eAttribute.MonsterHitEffectID, 0); set => SetIntData(eAttribute.MonsterHitEffectID, value); }
    public float mTakePhyDamageRatio { get => GetBasicData(eAttribute.mTakePhyDamageRatio, 0); set => SetBasicData(eAttribute.mTakePhyDamageRatio, value); }
    public float mTakeMagDamageRatio { get => GetBasicData(eAttribute.mTakeMagDamageRatio, 0); set => SetBasicData(eAttribute.mTakeMagDamageRatio, value); }

    // What hits set off.
    public int CurAttackedCount { get => GetIntData(eAttribute.CurAttackedCount, 0); set => SetIntData(eAttribute.CurAttackedCount, value); }
    public int mAttackTriggerCount { get => GetIntData(eAttribute.mAttackTriggerCount, 0); set => SetIntData(eAttribute.mAttackTriggerCount, value); }
    public int AttackCountTriggerSkill { get => GetIntData(eAttribute.AttackCountTriggerSkill, 0); set => SetIntData(eAttribute.AttackCountTriggerSkill, value); }
    public int HpTriggerSkill { get => GetIntData(eAttribute.HpTriggerSkill, 0); set => SetIntData(eAttribute.HpTriggerSkill, value); }
    public float HpTiggerSkillPercent { get => GetBasicData(eAttribute.HpTiggerSkillPercent, 0); set => SetBasicData(eAttribute.HpTiggerSkillPercent, value); }
    public float HpTriggerAddSpeedPercent { get => GetBasicData(eAttribute.HpTriggerAddSpeedPercent, 0); set => SetBasicData(eAttribute.HpTriggerAddSpeedPercent, value); }
    public float HpAddSpeedPercent { get => GetBasicData(eAttribute.HpAddSpeedPercent, 0); set => SetBasicData(eAttribute.HpAddSpeedPercent, value); }
    public int InvisibleAttackCount { get => GetIntData(eAttribute.InvisibleAttackCount, 0); set => SetIntData(eAttribute.InvisibleAttackCount, value); }
    public int InvisibleFrames { get => GetIntData(eAttribute.InvisibleFrames, 0); set => SetIntData(eAttribute.InvisibleFrames, value); }
    public int mInvisibleFrameCount { get => GetIntData(eAttribute.mInvisibleFrameCount, 0); set => SetIntData(eAttribute.mInvisibleFrameCount, value); }

    /// <summary>Towers don't see it. The player still does, faintly.</summary>
    public bool IsInvisible
    {
        get => GetBoolData(eAttribute.IsInvisible, false);
        set
        {
            SetBoolData(eAttribute.IsInvisible, value);
            IsModify = true;
        }
    }

    public int SkillReadyFxId { get => GetIntData(eAttribute.mSkillReadyFxId, 0); set => SetIntData(eAttribute.mSkillReadyFxId, value); }

    public int mSkillReadyFxId { get => SkillReadyFxId; set => SkillReadyFxId = value; }

    // How it moves, stands and resists.
    public int weight { get => GetIntData(eAttribute.weight, 0); set => SetIntData(eAttribute.weight, value); }
    public bool Knockable { get => GetBoolData(eAttribute.Knockable, true); set => SetBoolData(eAttribute.Knockable, value); }
    public bool ImmuneControl { get => GetBoolData(eAttribute.ImmuneControl, false); set => SetBoolData(eAttribute.ImmuneControl, value); }
    public float FallingHeihgt { get => GetBasicData(eAttribute.FallingHeihgt, 0); set => SetBasicData(eAttribute.FallingHeihgt, value); }
    public int StandFrameCount { get => GetIntData(eAttribute.StandFrameCount, 0); set => SetIntData(eAttribute.StandFrameCount, value); }
    public int StandCDFrameCount { get => GetIntData(eAttribute.StandCDFrameCount, 0); set => SetIntData(eAttribute.StandCDFrameCount, value); }
    public int CurStandFrameCount { get => GetIntData(eAttribute.CurStandFrameCount, 0); set => SetIntData(eAttribute.CurStandFrameCount, value); }
    public int CurStandCDFrameCount { get => GetIntData(eAttribute.CurStandCDFrameCount, 0); set => SetIntData(eAttribute.CurStandCDFrameCount, value); }
    public int StayIdleFrames { get => GetIntData(eAttribute.StayIdleFrames, 0); set => SetIntData(eAttribute.StayIdleFrames, value); }

    // On its way through a gate.
    public bool IsTransfering { get => GetBoolData(eAttribute.IsTransfering, false); set => SetBoolData(eAttribute.IsTransfering, value); }
    public int timestampTransfer { get => GetIntData(eAttribute.timestampTransfer, 0); set => SetIntData(eAttribute.timestampTransfer, value); }
    public int tsTransferTotalFrame { get => GetIntData(eAttribute.tsTransferTotalFrame, 0); set => SetIntData(eAttribute.tsTransferTotalFrame, value); }
    public int gateLineIndex { get => GetIntData(eAttribute.gateLineIndex, 0); set => SetIntData(eAttribute.gateLineIndex, value); }
    public int idEffectOnTransferCompleteFrom { get => GetIntData(eAttribute.idEffectOnTransferCompleteFrom, 0); set => SetIntData(eAttribute.idEffectOnTransferCompleteFrom, value); }
    public int idEffectOnTransferCompleteTo { get => GetIntData(eAttribute.idEffectOnTransferCompleteTo, 0); set => SetIntData(eAttribute.idEffectOnTransferCompleteTo, value); }
}
