/*
 * Turns the target list of a bullet into single hits. OnEnter gives towers their buffs first, then
 * tells the attacker how many enemies there are, and then hits these at once or spaced by frames.
 * Both ways end in DamageBy, which is also open to hits without a bullet. It records the attack on
 * the target, lets HitDamage take the health, and then adds mark, pause and buffs. Scripts may end
 * the battle during a hit, so the battle is compared before anything more is done.
 */
namespace Brenk;

/// <summary>Hurts everybody whom a bullet has found.</summary>
public sealed class ActionDamageEnemy : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBullet)entity;
        var attack = bullet.GetComp<ComAttack>()!;
        if (bullet.SourceSkill is { } skill)
            UtilEffect.PlayCamShake(skill.CamShakeIdForHit, skill.CamShakeDelayForHit);

        var row = ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId);
        // Thrown once for the bullet, so its targets share the result. Without a row the chance is
        // 0.
        var knockDamage = UtilBattle.Random.CalcKnock(row?.knockProbability ?? 0);
        if (attack.Attack is not { } attacker)
            return;

        ReachTowers(attack, attacker, bullet, datas);

        // The attacker has to know how many they are before the first of them is hit.
        attacker.GetComp<ComAttack>()?.SetMultipleAttackFactor(CountEnemies(attack.GetDamageList()));
        // A missing or negative ejectionTime counts as 0.
        HitAll(attack, attacker, bullet, knockDamage, UtilBattle.GetFrameByTime(MathF.Max(0, row?.ejectionTime ?? 0)), datas);
    }

    /// <summary>Towers among the targets take no harm, but the buffs of the skill.</summary>
    static void ReachTowers(ComAttack attack, AttributeEntity attacker, AttributeBullet bullet, BattleDatas datas)
    {
        var targets = attack.GetDamageList();
        for (var i = 0; i < targets.Count; i++)
        {
            if (targets[i] is not AttributeTower tower)
                continue;

            BuffMgr.AddBuffByCastTarget(attack.SkillId, attacker, tower, bullet.SourceSkill, datas);
            UtilEffect.CreateHit(bullet, tower, attack.SkillId);
        }
    }

    static int CountEnemies(List<AttributeEntity> targets)
    {
        var count = 0;
        foreach (var target in targets)
            count += target is AttributeEnemy ? 1 : 0;
        return count;
    }

    /// <summary>All at once, or one after the other in the order of the list.</summary>
    static void HitAll(ComAttack attack, AttributeEntity attacker, AttributeBullet bullet, bool knockDamage, int interval, BattleDatas datas)
    {
        var battle = BattleModel.Instance.Battle;
        var targets = attack.GetDamageList();
        // A hit can end the battle, and the rest of the list must not be hit in the next one. The
        // index also counts towers: with an interval of 3, the enemy in [enemy, tower, enemy] that
        // comes last waits 6 frames.
        for (var i = 0; i < targets.Count && BattleModel.Instance.Battle == battle; i++)
        {
            if (targets[i] is not AttributeEnemy enemy)
                continue;

            if (interval < 1)
                DamageBy(i, enemy.ID, bullet, attacker, knockDamage, attack.SkillId, bullet.SourceSkill, datas);
            else
                HitLater(i * interval, i, enemy, bullet, attacker, knockDamage, attack.SkillId, datas);
        }
    }

    static void HitLater(
        int frames, int targetCount, AttributeEnemy enemy, AttributeBullet bullet, AttributeEntity attacker, bool knockDamage, int skillId, BattleDatas datas)
    {
        // Either of them may be gone when the frames have passed. The hit is then dropped, but it
        // is still counted down below.
        var target = new EntityRef<AttributeEnemy>(enemy);
        var source = new EntityRef<AttributeEntity>(attacker);
        bullet.KeepFor(frames);
        bullet.HitsToCome++;
        BattleController.Instance.RunFrame(frames, _ =>
        {
            // Read before the hit and compared after it: if the hit gave the bullet another life,
            // the counter belongs to that life and is left alone.
            var life = bullet.Life;
            if (target.Value is { } stillThere && source.Value is { } stillBehind)
                DamageBy(targetCount, stillThere.ID, bullet, stillBehind, knockDamage, skillId, bullet.SourceSkill, datas);
            // The last hit to come hands back a deleted bullet. With three waiting, the counter
            // goes 2, 1, 0, and only 0 does it; earlier, the others would lose their bullet.
            if (bullet.Life == life && --bullet.HitsToCome == 0 && bullet.IsDelete)
                BattleProxy.TakeFromSkill(bullet);
        });
    }

    /// <summary>One hit on one target, whatever brought it there. Beams have no bullet.</summary>
    public static void DamageBy(
        int targetCount, int defenseId, AttributeEntity? bullet, AttributeEntity attacker, bool knockDamage, int skillId, PVESkill? skill, BattleDatas datas)
    {
        if (datas.GetEntity(defenseId) is not { } target)
            return;

        // An affect has no health to work out here, so it takes a path of its own and gets neither
        // record nor buffs.
        if (target is AttributeAffect affect)
        {
            ActionDamageAffect.DamageAffect(affect);
            return;
        }

        if (!target.IsHurtable || target.IsDead || target.IsDeleteFun)
            return;

        // Comes before the damage, so that whatever reacts to the hit finds this attack and not
        // the previous one. It is kept even if the skill has no row.
        RememberAttack(target, bullet, attacker, knockDamage, skillId, skill);
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is not { } row)
            return;

        // The scripts hear of every hit, and they may end the battle then.
        var battle = BattleModel.Instance.Battle;
        var hit = new Hit(attacker, target, bullet as AttributeBullet, skill, skillId, row);
        HitDamage.Deal(hit, datas);
        if (BattleModel.Instance.Battle != battle)
            return;

        LeaveMark(hit);
        StopForAMoment(hit);
        // Deal does not report a miss, so the buffs are tried after a dodged hit as well.
        BuffMgr.AddBuffByCastTarget(skillId, attacker, target, skill, datas);
    }

    static void RememberAttack(AttributeEntity target, AttributeEntity? bullet, AttributeEntity attacker, bool knockDamage, int skillId, PVESkill? skill)
    {
        if (target.GetComp<ComBeAttack>() is not { } attack)
            return;

        attack.SetBulletAttack(bullet as AttributeBullet, attacker, target);
        // A knock from the dice is enough; only without it is the count of the skill asked.
        attack.IsKnockValid = knockDamage || skill?.atkCountType == eAttackCountTrigger.Knock && skill.IsTriggerAtkCount();
        attack.SkillId = skillId;
    }

    /// <summary>What sticks in the target.</summary>
    static void LeaveMark(in Hit hit)
    {
        if (hit.Bullet is { } bullet && ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId) is { bulletMark: not 0 and var id } &&
            ConfigMgr.GetHitMark().GetItem(id) is { } mark)
            Stage.Current.HitMark(bullet, hit.Target, mark);
    }

    /// <summary>Both of them nearly stand still for a moment, so that the hit can be felt.</summary>
    static void StopForAMoment(in Hit hit)
    {
        var row = hit.Row;
        var frames = UtilBattle.GetFrameByTime(row.slowFrameTimeForDefend);
        if (row.slowFrameTime > 0)
        {
            Stage.Current.HitStop(hit.Attacker, UtilBattle.GetFrameByTime(row.slowFrameTime), row.slowFrameRatio);
            if (hit.Target is AttributePlayer { IsTakeSlowFrame: true } target)
                Stage.Current.HitStop(target, frames, row.slowFrameForDefend);
        }

        // Set even when nobody is paused. A time of 0 thus replaces what an earlier hit left.
        hit.Target.GetComp<ComBeAttack>()?.SetHurtFrame(frames);
    }
}
