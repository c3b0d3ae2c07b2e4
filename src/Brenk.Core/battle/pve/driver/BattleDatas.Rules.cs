/*
 * Answers what the shared buff and trigger rules ask through IBattleData, for the battle against
 * guests. Damage goes to PVEDamageUtil, waiting to the battle clock, and what is seen to Stage and
 * UtilEffect. Several answers cast to AttributeEntity unchecked, so callers must pass entities of
 * this battle. BeginEffect and EndEffect belong together and need the same buff.
 */
namespace Brenk;

// What the rules that both battles share ask of this one.
public sealed partial class BattleDatas
{
    AttributeBase? IBattleData.GetEntity(int id) => GetEntity(id);

    BuffKind? IBattleData.GetBuffKind(int attribute) => PVEBuffKinds.Get(attribute);

    TriggerAction? IBattleData.MakeTriggerAction(eTriggerType type) => type switch
    {
        eTriggerType.MonsterGoto => new MonsterJumpAction(),
        eTriggerType.EndPointHp => new EndPointSetHpAction(),
        _ => null,
    };

    int IBattleData.GetDamage(eAttackDamageType type, AttributeBase attacker, AttributeBase target) => PVEDamageUtil.GetDamage(type, attacker, target, 1);

    /// <summary>
    /// The hit is written into the victim's own ComDamage, from which Damage takes it; whoever has
    /// none is not hurt.
    /// </summary>
    void IBattleData.Hurt(AttributeBase owner, int damage, BuffBase buff)
    {
        if (owner is not AttributeEntity entity || entity.GetComp<ComDamage>() is not { } hit)
            return;

        hit.damage = PVEDamageUtil.FixedDamageByDef(entity, damage);
        hit.IsFromBuff = true;
        hit.IsShowDamageText = buff.IsShowUI;
        hit.AtkId = buff.SourceAttr?.ID ?? ComDamage.Nobody;
        PVEDamageUtil.Damage(entity, this);
        // The component serves later hits too. Left as they were, these flags would make the next
        // ordinary hit count as one from a buff, perhaps without its number.
        hit.IsFromBuff = false;
        hit.IsShowDamageText = true;
    }

    /// <summary>
    /// The word or joins only the two attributes, so the first two conditions hold for both: a stun
    /// on a tower is not held off.
    /// </summary>
    bool IBattleData.IsProof(AttributeBase target, int attribute) =>
        BattleProxy.Instance.IsMonsterImmuneControl && target is AttributeEnemy && attribute is eAttribute.MoveSpeed or eAttribute.Stunning;

    // Only generals have these.
    bool IBattleData.HasBuffActions => false;
    bool IBattleData.IsCondValid(List<int> conditions, AttributeBase entity, SkillBase? skill) => false;
    bool IBattleData.HasBuffTips => false;

    AttributeBase? IBattleData.GetSource(AttributeBase attacker, ISkillAdpator? skill) => skill?.GetSource();

    /// <summary>
    /// Runs on the battle clock, so a pause holds the work back too.
    /// </summary>
    void IBattleData.Later(int frames, AttributeBase giver, Action work) => BattleModel.Instance.RunFrame(frames, _ => work());

    void IBattleData.ShowDamage(AttributeBase owner, int damage, eDamageTextType type, ISkillAdpator? skill) =>
        Stage.Current.DamageText((AttributeEntity)owner, damage, type, skill);

    void IBattleData.ShowEffect(int effectId, AttributeBase owner) => UtilEffect.CreateEffectForAttr(effectId, (AttributeEntity)owner);

    /// <summary>
    /// Effects that take turns are kept by the entity under their id, so null is returned. Any
    /// other is returned, and the caller must give it back to EndEffect.
    /// </summary>
    AttributeBase? IBattleData.BeginEffect(Buff buff, AttributeBase owner)
    {
        var (entity, effectId) = ((AttributeEntity)owner, buff.BuffConfig.effect);
        if (!buff.IsEffectTakeTurn)
            return UtilEffect.CreateBuffEffect(effectId, entity, entity);

        entity.AddBuffEffect(effectId, entity, entity);
        return null;
    }

    void IBattleData.EndEffect(Buff buff, AttributeBase owner, AttributeBase? effect)
    {
        if (buff.IsEffectTakeTurn)
            ((AttributeEntity)owner).RemoveBuffEffect(buff.BuffConfig.effect);
        (effect as AttributeEffect)?.ClearDisappearTime();
    }

    /// <summary>
    /// ComChangeShape goes before ComSheep. With neither, null is sent, just as RecoverShape does.
    /// </summary>
    void IBattleData.ChangeShape(AttributeBase owner) =>
        Stage.Current.ChangeShape((AttributeEntity)owner, owner.GetComp<ComChangeShape>()?.ResId ?? owner.GetComp<ComSheep>()?.ModelId);

    void IBattleData.RecoverShape(AttributeBase owner) => Stage.Current.ChangeShape((AttributeEntity)owner, null);
}
