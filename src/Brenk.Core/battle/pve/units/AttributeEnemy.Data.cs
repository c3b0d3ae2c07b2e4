namespace Brenk;

// What makes one guest differ from another. Most of it comes from the scripts.
public partial class AttributeEnemy
{
    // When it comes and goes.
    public int AudioIDWithMonsterBorn { get => GetIntData(eAttribute.AudioIDWithMonsterBorn, 0); set => SetIntData(eAttribute.AudioIDWithMonsterBorn, value); }
    public int InitBuffId { get => Number(eAttribute.AttributeEnemyInitBuffId); set => SetBasicData(eAttribute.AttributeEnemyInitBuffId, value); }
    public bool IsLimit { get => GetBoolData(eAttribute.IsLimit, true); set => SetBoolData(eAttribute.IsLimit, value); }
    public bool IsEventBrush { get => GetBoolData(eAttribute.IsEventBrush, false); set => SetBoolData(eAttribute.IsEventBrush, value); }
    public bool NeedToKill { get => GetBoolData(eAttribute.NeedToKill, true); set => SetBoolData(eAttribute.NeedToKill, value); }
    public bool IsStateDead { get => GetBoolData(eAttribute.IsStateDead, false); set => SetBoolData(eAttribute.IsStateDead, value); }
    public bool mResurrectable { get => GetBoolData(eAttribute.mResurrectable, false); set => SetBoolData(eAttribute.mResurrectable, value); }

    /// <summary>0: the body stays for a moment.</summary>
    public int DeadType { get => Number(eAttribute.DeadType); set => SetBasicData(eAttribute.DeadType, value); }
    public int HurtAudioId { get => GetIntData(eAttribute.HurtAudioId, 0); set => SetIntData(eAttribute.HurtAudioId, value); }
    public int DeadAudioId { get => Number(eAttribute.DeadAudioId); set => SetBasicData(eAttribute.DeadAudioId, value); }

    /// <summary>What its killer gains.</summary>
    public int Energy { get => Number(eAttribute.Energy); set => SetBasicData(eAttribute.Energy, value); }

    /// <summary>What it takes from the life at the end of its lane.</summary>
    public int ConsumeLife { get => Number(eAttribute.ConsumeLife); set => SetBasicData(eAttribute.ConsumeLife, value); }

    // Its health.
    public int HpBarType { get => Number(eAttribute.HpBarType); set => SetBasicData(eAttribute.HpBarType, value); }
    public bool UseSpecialHp { get => GetBoolData(eAttribute.UseSpecialHp, false); set => SetBoolData(eAttribute.UseSpecialHp, value); }
    public int MonsterHitEffectID { get => GetIntData(eAttribute.MonsterHitEffectID, 0); set => SetIntData(eAttribute.MonsterHitEffectID, value); }
    public float mTakePhyDamageRatio { get => GetBasicData(eAttribute.mTakePhyDamageRatio, 0); set => SetBasicData(eAttribute.mTakePhyDamageRatio, value); }
    public float mTakeMagDamageRatio { get => GetBasicData(eAttribute.mTakeMagDamageRatio, 0); set => SetBasicData(eAttribute.mTakeMagDamageRatio, value); }

    // What hits set off.
    public int CurAttackedCount { get => Number(eAttribute.CurAttackedCount); set => SetBasicData(eAttribute.CurAttackedCount, value); }
    public int mAttackTriggerCount { get => Number(eAttribute.mAttackTriggerCount); set => SetBasicData(eAttribute.mAttackTriggerCount, value); }
    public int AttackCountTriggerSkill { get => Number(eAttribute.AttackCountTriggerSkill); set => SetBasicData(eAttribute.AttackCountTriggerSkill, value); }
    public int HpTriggerSkill { get => Number(eAttribute.HpTriggerSkill); set => SetBasicData(eAttribute.HpTriggerSkill, value); }
    public float HpTiggerSkillPercent { get => GetBasicData(eAttribute.HpTiggerSkillPercent, 0); set => SetBasicData(eAttribute.HpTiggerSkillPercent, value); }
    public float HpTriggerAddSpeedPercent { get => GetBasicData(eAttribute.HpTriggerAddSpeedPercent, 0); set => SetBasicData(eAttribute.HpTriggerAddSpeedPercent, value); }
    public float HpAddSpeedPercent { get => GetBasicData(eAttribute.HpAddSpeedPercent, 0); set => SetBasicData(eAttribute.HpAddSpeedPercent, value); }
    public int InvisibleAttackCount { get => Number(eAttribute.InvisibleAttackCount); set => SetBasicData(eAttribute.InvisibleAttackCount, value); }
    public int InvisibleFrames { get => Number(eAttribute.InvisibleFrames); set => SetBasicData(eAttribute.InvisibleFrames, value); }
    public int mInvisibleFrameCount { get => Number(eAttribute.mInvisibleFrameCount); set => SetBasicData(eAttribute.mInvisibleFrameCount, value); }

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

    public int SkillReadyFxId { get => Number(eAttribute.mSkillReadyFxId); set => SetBasicData(eAttribute.mSkillReadyFxId, value); }

    public int mSkillReadyFxId { get => SkillReadyFxId; set => SkillReadyFxId = value; }

    // How it moves, stands and resists.
    public int weight { get => Number(eAttribute.weight); set => SetBasicData(eAttribute.weight, value); }
    public bool Knockable { get => GetBoolData(eAttribute.Knockable, true); set => SetBoolData(eAttribute.Knockable, value); }
    public bool ImmuneControl { get => GetBoolData(eAttribute.ImmuneControl, false); set => SetBoolData(eAttribute.ImmuneControl, value); }
    public float FallingHeihgt { get => GetBasicData(eAttribute.FallingHeihgt, 0); set => SetBasicData(eAttribute.FallingHeihgt, value); }
    public int StandFrameCount { get => Number(eAttribute.StandFrameCount); set => SetBasicData(eAttribute.StandFrameCount, value); }
    public int StandCDFrameCount { get => Number(eAttribute.StandCDFrameCount); set => SetBasicData(eAttribute.StandCDFrameCount, value); }
    public int CurStandFrameCount { get => Number(eAttribute.CurStandFrameCount); set => SetBasicData(eAttribute.CurStandFrameCount, value); }
    public int CurStandCDFrameCount { get => Number(eAttribute.CurStandCDFrameCount); set => SetBasicData(eAttribute.CurStandCDFrameCount, value); }
    public int StayIdleFrames { get => Number(eAttribute.StayIdleFrames); set => SetBasicData(eAttribute.StayIdleFrames, value); }

    // On its way through a gate.
    public bool IsTransfering { get => GetBoolData(eAttribute.IsTransfering, false); set => SetBoolData(eAttribute.IsTransfering, value); }
    public int timestampTransfer { get => Number(eAttribute.timestampTransfer); set => SetBasicData(eAttribute.timestampTransfer, value); }
    public int tsTransferTotalFrame { get => Number(eAttribute.tsTransferTotalFrame); set => SetBasicData(eAttribute.tsTransferTotalFrame, value); }
    public int gateLineIndex { get => Number(eAttribute.gateLineIndex); set => SetBasicData(eAttribute.gateLineIndex, value); }
    public int idEffectOnTransferCompleteFrom { get => Number(eAttribute.idEffectOnTransferCompleteFrom); set => SetBasicData(eAttribute.idEffectOnTransferCompleteFrom, value); }
    public int idEffectOnTransferCompleteTo { get => Number(eAttribute.idEffectOnTransferCompleteTo); set => SetBasicData(eAttribute.idEffectOnTransferCompleteTo, value); }

    int Number(int type) => (int)GetBasicData(type, 0);
}
