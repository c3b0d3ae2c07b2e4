/*
 * Heals by way of PVPActionDamage.OnDamage, which finds the attacker and runs Heal over the chosen
 * targets. Run marks the bullet as burst first.
 */
namespace Brenk;

/// <summary>A bullet heals all whom it has chosen.</summary>
public static class PVPActionHeal
{
    public static bool Run(PVPEntity en, PVPDatas datas)
    {
        en.BulletData!.IsExplose = true;
        PVPActionDamage.OnDamage((PVPEntityBullet)en, datas, Heal);
        return true;
    }

    static void Heal(in PVPHit hit)
    {
        var (attacker, target, skill) = (hit.Attacker, hit.Target, hit.Skill);
        hit.Record.AttackId = attacker.ID;
        if (!target.IsDead)
        {
            UtilBattle.Debug($"[DoDamage] PVP Action Heal");
            // The first entry is the part of the attack that heals: 0.5 of 301 gives 150, the
            // fraction being cut off. Without an entry the whole attack counts.
            var rate = hit.Row.skillDamage is [var part, ..] ? part : 1;
            PVPDamageUtil.Instance.Note(attacker, target, (int)(rate * attacker.PhysicalAttack), skill, false);
        }

        // The dead see it, too.
        PVPController.Instance.CreateHit(skill, attacker, target, hit.Bullet.AttackData);
        BuffMgr.AddBuffByCastTarget(skill.SkillConfigId, attacker, target, skill, hit.Datas);
        skill.RunTriggerEffect(eTriggerTimeType.HealAction, target, hit.Datas);
    }
}
