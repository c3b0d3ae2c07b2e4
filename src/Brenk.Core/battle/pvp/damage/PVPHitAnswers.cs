/*
 * Turns a hit into heals and counter-blows while PVPHitDamage.Deal goes through its steps. Heals
 * go to PVPDamageUtil.Note, counter-blows to PVPActionDamage.AntiAttack as negative amounts. The
 * methods keep nothing themselves: they read the hit and the present values of both entities, so
 * the place of each call in Deal matters. HealAttackerByLostHp runs while the dodge is decided,
 * the others once the target has lost its health.
 */
namespace Brenk;

/// <summary>What a hit gives back: health to whoever struck or was struck, and blows in return.</summary>
static class PVPHitAnswers
{
    const float MostLifeStolen = 0.25f;

    static PVPDamageUtil Book => PVPDamageUtil.Instance;

    /// <summary>Some skills give back a part of the lost health, even when they miss.</summary>
    public static void HealAttackerByLostHp(in PVPHit hit)
    {
        if (!hit.Brings(eAttackCountTrigger.BeAttackedAddHpByLostHp))
            return;

        UtilBattle.Debug($"[DoDamage] CheckBeAttackedAddHpByLostHp");
        var attacker = hit.Attacker;
        // With 400 of 1,000 health left and a part of 0.3 this notes 0.3 * 600 = 180; at full
        // health it notes 0.
        Book.Note(attacker, attacker, UtilBattle.MathFloor(Part(hit) * (attacker.MaxHp - attacker.Hp)), hit.Skill, false);
    }

    /// <summary>Once in a cast, hits of some skills heal their owner.</summary>
    public static void HealAttackerByCast(in PVPHit hit)
    {
        var attacker = hit.Attacker;
        var isByHp = hit.Brings(eAttackCountTrigger.AttackAddHpByHP);
        if (!hit.Skill.IsAddHp || !isByHp && !hit.Brings(eAttackCountTrigger.AttackAddHpByAtkValue))
            return;

        // Lowered with the first heal, so that later hits stop at the check above for as long as
        // it stays down.
        hit.Skill.IsAddHp = false;
        UtilBattle.Debug($"[DoDamage] {hit.Skill.AtkCountTriggerType}");
        Book.Note(attacker, attacker, UtilBattle.MathFloor(Part(hit) * (isByHp ? attacker.MaxHp : attacker.PhysicalAttack)), hit.Skill, false);
    }

    public static void HealByHit(in PVPHit hit, int rest)
    {
        // Health is read after the loss, so a deadly hit heals nobody here, nor does one that the
        // shield took whole.
        if (rest < 1 || hit.Target.Hp < 1)
            return;

        if (hit.Target.HealByAttacked is >= 1 and var heal)
        {
            UtilBattle.Debug($"[DoDamage] healByBeAttack");
            Book.Note(hit.Attacker, hit.Target, heal, hit.Skill, false);
        }
        else if (hit.Brings(eAttackCountTrigger.AddHpByDamage))
        {
            UtilBattle.Debug($"[DoDamage] AddHpByDamage");
            Book.Note(hit.Attacker, hit.Attacker, UtilBattle.MathFloor(Part(hit) * rest), hit.Skill, false);
        }
    }

    /// <summary>By the whole hit, whatever a shield has kept off.</summary>
    public static void StrikeBack(in PVPHit hit, int damage)
    {
        var (attacker, target) = (hit.Attacker, hit.Target);
        if (target.Rebound is > 0 and var rebound)
            PVPActionDamage.AntiAttack(-UtilBattle.MathFloor(rebound * damage), attacker, target, hit.Datas, hit.Skill);
        // The number is drawn last: a hit without damage or a target without a rate uses up none,
        // and the dice that follow stay in step.
        if (damage >= 1 && target.AntiAttackRate is > 0 and var rate && target.AntiAttackProbability > PVPRndUtil.GetDamageNumber())
            PVPActionDamage.AntiAttack(-UtilBattle.MathFloor(rate * target.PhysicalAttack), attacker, target, hit.Datas, hit.Skill);
    }

    public static void StealLife(in PVPHit hit, int damage, bool isCrit)
    {
        var attacker = hit.Attacker;
        if (attacker.SuckBloodRate is > 0 and var rate)
        {
            UtilBattle.Debug($"[DoDamage] SuckBloodRate");
            Book.Note(attacker, attacker, UtilBattle.MathFloor(rate * damage), hit.Skill, true);
        }

        if (isCrit && attacker.SuckBloodRateCrit is > 0 and var rateOfCrit)
        {
            UtilBattle.Debug($"[DoDamage] SuckBloodRateCrit");
            // Only the part for crits has a limit: a rate of 0.5 on 800 damage gives 400, cut to
            // 250 for a MaxHp of 1,000.
            var stolen = MathF.Min(UtilBattle.MathFloor(rateOfCrit * damage), attacker.MaxHp * MostLifeStolen);
            Book.Note(attacker, attacker, UtilBattle.MathFloor(stolen), hit.Skill, true);
        }
    }

    /// <summary>A percentage in the skill's row, as a part of one.</summary>
    static float Part(in PVPHit hit) => hit.Row.consumehp / 100;
}
