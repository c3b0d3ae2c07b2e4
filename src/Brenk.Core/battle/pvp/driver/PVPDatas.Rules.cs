/*
 * Answers what the shared buff, trigger and skill code asks through IBattleData, by handing the
 * question to the classes of the contest. The members are explicit, so they can be reached through
 * the interface but not on a PVPDatas itself. That shared code knows entities as AttributeBase;
 * where they are cast here they must be PVPEntity, or the cast throws.
 */
namespace Brenk;

// What buffs, triggers and skills ask of the running battle.
public sealed partial class PVPDatas
{
    BuffKind? IBattleData.GetBuffKind(int attribute) => PVPBuffKinds.Get(attribute);
    TriggerAction? IBattleData.MakeTriggerAction(eTriggerType type) => PVPTriggerActions.Make(type);

    /// <summary>
    /// Goes by the attacker's PhysicalAttack.
    /// </summary>
    int IBattleData.GetDamage(eAttackDamageType type, AttributeBase attacker, AttributeBase target) =>
        PVPDamageUtil.Damage(type, attacker.PhysicalAttack, (PVPEntity)attacker, (PVPEntity)target, false);

    void IBattleData.Hurt(AttributeBase owner, int damage, BuffBase buff) => PVPBuffKinds.Hurt((PVPEntity)owner, damage, buff, this);
    bool IBattleData.IsProof(AttributeBase target, int attribute) => PVPBuffKinds.IsProof((PVPEntity)target, attribute);

    bool IBattleData.HasBuffActions => true;
    bool IBattleData.IsCondValid(List<int> conditions, AttributeBase entity, SkillBase? skill) => PVPCondMgr.IsValid(conditions, entity, this, skill);
    /// <summary>
    /// Bound to IsRender, so it may steer views but no rule.
    /// </summary>
    bool IBattleData.HasBuffTips => PVPController.IsRender;

    /// <summary>To whom a buff is put down: in the contest always to the attacker.</summary>
    AttributeBase? IBattleData.GetSource(AttributeBase attacker, ISkillAdpator? skill) => attacker;

    /// <summary>
    /// The lambda drops the argument that the timer hands over, as the work takes none.
    /// </summary>
    void IBattleData.Later(int frames, AttributeBase giver, Action work) =>
        BattleModel.Instance.RunFrameWithSelfTimer(frames, _ => work(), null, (PVPEntity)giver);

    void IBattleData.ShowDamage(AttributeBase owner, int damage, eDamageTextType type, ISkillAdpator? skill) =>
        owner.AddDamageTip(owner.ID, damage, type, skill, eTipType.Buff);

    void IBattleData.ShowEffect(int effectId, AttributeBase owner) =>
        PVPController.Instance.CreateEffectOnEntityById((PVPEntity)owner, effectId, null);

    /// <summary>
    /// May give null, and EndEffect accepts null as its effect.
    /// </summary>
    AttributeBase? IBattleData.BeginEffect(Buff buff, AttributeBase owner) => PVPBuffKinds.BeginEffect(buff, (PVPEntity)owner);
    void IBattleData.EndEffect(Buff buff, AttributeBase owner, AttributeBase? effect) => PVPBuffKinds.EndEffect(buff, (PVPEntity)owner, effect);

    void IBattleData.ChangeShape(AttributeBase owner) => PVPBuffKinds.ChangeShape((PVPEntity)owner);
    /// <summary>
    /// Just an event for the view, whereas ChangeShape goes through PVPBuffKinds.
    /// </summary>
    void IBattleData.RecoverShape(AttributeBase owner) => ((PVPEntity)owner).HandleRenderEvent(ConstRenderEvent.RecoverShape, null);
}
