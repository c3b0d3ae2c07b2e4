namespace Brenk;

/// <summary>A bullet strikes all whom it has chosen.</summary>
public static class PVPActionDamage
{
    /// <summary>What it does to one of them.</summary>
    internal delegate void HitOne(in PVPHit hit);

    /// <summary>An action for the lists of bullets.</summary>
    public static bool Run(PVPEntity en, PVPDatas datas)
    {
        en.BulletData!.IsExplose = true;
        OnDamage((PVPEntityBullet)en, datas, PVPHitDamage.Deal);
        return true;
    }

    internal static void OnDamage(PVPEntityBullet bullet, PVPDatas datas, HitOne hitOne)
    {
        var skill = bullet.SouceSkill;
        if (skill?.SkillTriggerType == eSkillTriggerType.Active && bullet.Side == eBattleSide.Attack)
            PVPController.Instance.PlayCamShake(skill.CamShakeIdForHit, skill.CamShakeDelayForHit);

        var attack = bullet.AttackData;
        if (datas.Get(attack.AttackId) is not { } attacker)
            return;

        if (PVPController.IsRender)
        {
            PVPController.Instance.CreateExplodeEffect(bullet, bullet.BaseData.TargetPosition, attack.BulletId, skill);
            bullet.GetComp<ComShakeCamera>()?.Run();
        }

        HitAll(bullet, attacker, datas, hitOne);
    }

    static void HitAll(PVPEntityBullet bullet, PVPEntity attacker, PVPDatas datas, HitOne hitOne)
    {
        var (skill, targets) = (bullet.SouceSkill, bullet.AttackData.GetDamageList());
        if (targets.Count == 0)
            return;

        // The scripts hear of hits, and they may end the battle then. A hit can bring further targets.
        var battle = BattleModel.Instance.Battle;
        for (var i = 0; skill != null && i < targets.Count; i++)
        {
            UtilBattle.Debug($"[CheckHitTargetLogic] {targets[i].ID}");
            hitOne(new PVPHit(attacker, targets[i], bullet, skill, datas));
            if (BattleModel.Instance.Battle != battle)
                return;
        }

        if (skill is not { AtkCountTriggerType: eAttackCountTrigger.HitRandomBuff, IsTriggerAtkCount: false })
            BuffMgr.AddRndBuffByCastTarget(bullet.AttackData.SkillId, attacker, targets, skill, datas);
    }

    /// <summary>The damage of a skill is a part, or a multiple, of what an attack does.</summary>
    public static int AlterDamageBySkill(int skillId, int damage) =>
        ConfigMgr.GetSkillConfig().GetItem(skillId)?.skillDamage is [var factor, ..] ? UtilBattle.MathFloor(factor * damage) : damage;

    /// <summary>Hangs a bomb on somebody: bullet, who counts, hits until it bursts, the most of its kind.</summary>
    internal static void CheckAddHitBomb(PVPEntity attackItem, PVPEntity defense, List<int>? bomb, PVPSkillBase skill)
    {
        if (bomb is not { Count: > 0 })
            return;

        var bombs = defense.CheckAndAddComp<ComHitBomb>();
        defense.AddTrigger<TriggerGotHit>();
        bombs.TryAddHitBomb(attackItem, defense, skill, bomb);
    }

    /// <summary>The struck one strikes back; the damage is below 0.</summary>
    public static void AntiAttack(int damage, PVPEntity atk, PVPEntity def, PVPDatas datas, PVPSkillBase? skill)
    {
        PVPDamageTips.Add(atk, -damage, eDamageTextType.PVPNormal, skill);
        UtilBattle.Debug($"[DoDamage] AntiAttack");
        PVPDamageUtil.Instance.Note(atk, atk, damage, skill, false);
    }
}
