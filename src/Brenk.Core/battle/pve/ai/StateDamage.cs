namespace Brenk;

/// <summary>A hit that has taken its toll already is seen, and pushes.</summary>
public static class StateDamage
{
    /// <summary>Never a state to be in: it happens in passing.</summary>
    public static bool ShowHit(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.GetComp<ComDamage>() is not { IsDamage: true } damage)
            return false;

        damage.IsDamage = false;
        if (entity.GetComp<ComBeAttack>() is not { } attack)
            return false;

        if (attack is { Attack: { } attacker, SelectDefense: { } target })
            UtilEffect.CreateHit(attacker, target, attack.SkillId);
        OnBattleKnock(attack);
        return false;
    }

    /// <summary>The bullet says how far.</summary>
    static void OnBattleKnock(ComBeAttack attack)
    {
        if (attack is not { SelectDefense: AttributeEnemy target, Bullet: { } row })
            return;

        var knock = target.IsDead ? row.deadKnock : attack.IsKnockValid ? row.knock : 0;
        StateKnock.KnockEnemyWithKnockId(knock, target, attack.From);
    }
}
