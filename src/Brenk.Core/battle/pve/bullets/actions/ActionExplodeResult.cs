/*
 * Plays out the consequences of a landing from the damage list that an earlier action has filled.
 * Explode treats each target at once or one after another through Reach, then leaves places behind
 * and strips buffs. Sound, explosion effect and the bullet's own lasting place follow even when
 * nobody was hit. DoMonsterReturn is public and needs only a guest and a skill row.
 */
namespace Brenk;

/// <summary>What a landing brings besides the damage: sound, effects, places that stay, guests sent back.</summary>
public sealed class ActionExplodeResult : PVE_ActionBase
{
    /// <summary>Heavier guests stand like a rock.</summary>
    const int HeaviestToReturn = 200;

    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBullet)entity;
        if (ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId) is not { } row)
            return;

        var attack = bullet.GetComp<ComAttack>()!;
        if (attack.GetDamageList() is { Count: > 0 } hit)
            Explode(bullet, row, attack.SkillId, hit, datas);

        if (!datas.IsGuaji)
            Stage.Current.Sound(bullet.ExplodeAudioId);
        UtilEffect.CreateExplodeEffect(bullet, bullet.PosCurrent, attack.SkillId);
        if (row.isExplodeAffect == 1)
            UtilAffect.CreateAffect(bullet.SourceSkill, bullet, null, bullet.PosCurrent);
        if (bullet is AttributeSpawnBullet)
            Facade.DispatchLuaCtrl(ConstCtrl.BattleBulletSpawnEnemy, bullet);
    }

    static void Explode(AttributeBullet bullet, ConfigItemCfgBullet row, int skillId, List<AttributeEntity> hit, BattleDatas datas)
    {
        // One after the other, or all at once.
        var interval = row.ejectionTime > 0 ? UtilBattle.GetFrameByTime(row.ejectionTime) : 0;
        // With an interval of 5, three targets are reached after 0, 5 and 10 frames. Only Reach is
        // staggered; places and buffs are dealt with right away.
        for (var i = 0; i < hit.Count; i++)
        {
            if (interval < 1)
                Reach(bullet, row, skillId, hit[i]);
            else
                ReachLater(i * interval, bullet, row, skillId, hit[i]);
        }

        LeaveAffects(bullet, row, hit);
        StripBuffs(bullet, hit, datas);
    }

    static void ReachLater(int frames, AttributeBullet bullet, ConfigItemCfgBullet row, int skillId, AttributeEntity target)
    {
        // The delayed call uses the bullet itself, so its life is extended to cover the wait; the
        // target is held by an EntityRef because it may be gone by then.
        bullet.KeepFor(frames);
        var later = new EntityRef<AttributeEntity>(target);
        BattleController.Instance.RunFrame(frames, _ =>
        {
            if (later.Value is { } stillThere)
                Reach(bullet, row, skillId, stillThere);
        });
    }

    static void Reach(AttributeBullet bullet, ConfigItemCfgBullet row, int skillId, AttributeEntity target)
    {
        // Asked here and not on landing, since a target may die while it waits for its turn.
        if (target.IsDead || target.IsDeleteFun)
            return;

        if (row.isDamageAffect == 1)
            UtilAffect.CreateAffect(bullet.SourceSkill, bullet, target, bullet.PosCurrent);
        // The weight limit concerns enemies only, and exactly 200 can still be sent back. Chance
        // is rolled last, so no random number is used up for a skill without returnDistance.
        if (target is not AttributeEnemy { weight: > HeaviestToReturn } && ConfigMgr.GetSkillConfig().GetItem(skillId) is { returnDistance: > 0 } skill &&
            UtilBattle.Random.IsVaild(skill.returnProbability))
            DoMonsterReturn(target, skill);
    }

    /// <summary>Sends a guest back on his lane, as far as the skill says.</summary>
    public static void DoMonsterReturn(AttributeEntity defense, ConfigItemCfgSkill config)
    {
        if (defense is AttributeStanding || defense.GetComp<ComForward>() is not { HasLine: true } way)
            return;

        // Worked out before Carry moves the guest, because both the way back and the start effect
        // depend on where he stands now.
        var place = way.GetReturnData(config.returnDistance, defense.PosCurrent);
        UtilEffect.CreateEffectAtPos(config.returnStartEffect, defense.PosCurrent);
        UtilEffect.CreateEffectAtPos(config.returnEndEffect, place.Pos);
        StateKnock.Carry(defense, place.Pos);
        way.StandBefore(place.NextIndex);
    }

    /// <summary>Some of those who were hit, chosen by chance, each get a place of their own.</summary>
    static void LeaveAffects(AttributeBullet bullet, ConfigItemCfgBullet row, List<AttributeEntity> hit)
    {
        // The first number is the id of the place, the second how many to leave: with 7 and 3 and
        // only two targets hit, two places of id 7 are tried.
        if (row.aoeRndAffect is not { Count: > 1 } wanted || bullet.Source is not { } source)
            return;

        // A copy, because chosen targets are removed to keep anyone from being drawn twice, while
        // StripBuffs still needs the full list.
        var left = new List<AttributeEntity>(hit);
        for (var count = Math.Min(wanted[1], left.Count); count > 0; count--)
        {
            var index = UtilBattle.Random.PVERange(0, left.Count);
            if (UtilAffect.CreateAffectByAffectId(bullet.SourceSkill, source, left[index], bullet.PosCurrent, wanted[0]) is { } affect)
                affect.ChaseTarget = left[index];
            left.RemoveAt(index);
        }
    }

    /// <summary>Takes away what helps them, but not in every hit.</summary>
    static void StripBuffs(AttributeBullet bullet, List<AttributeEntity> hit, BattleDatas datas)
    {
        // The waiting time is exclusive: if it is set to frame 160, a hit in 160 strips nothing
        // and one in 161 can.
        if (bullet.SourceSkill is not { atkCountType: eAttackCountTrigger.RemoveGoodBuff } skill || skill.NextRemoveBuffTriggerTime >= datas.FrameCount)
            return;

        var hasStripped = false;
        // The |= operator does not short-circuit, so every target is stripped even after the first
        // success. If nobody had anything to lose, the wait does not begin.
        foreach (var target in hit)
            hasStripped |= target.GetBuff()?.ClearPositiveBuff(target, datas) == true;
        if (hasStripped)
            skill.NextRemoveBuffTriggerTime = datas.FrameCount + UtilBattle.GetFrameByTime(skill.atkCountTrigger);
    }
}
