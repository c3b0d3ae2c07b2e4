/*
 * Runs the extra effects of a cast. Cast calls DoForCast after raising CastCount, so
 * IsTriggerAtkCount already speaks of the present cast. A counted cast can change its owner, plan
 * a later blow, or set mIsCastSubSkill, which Playing reads when the following frames run the
 * process. Ally buffs and bombs come with uncounted casts too, and bullets have their own entry
 * from Cast.
 */
namespace Brenk;

// What comes with a cast, and with every so-manieth one.
public abstract partial class PVPSkillBase
{
    /// <summary>The cast calls this: what is counted, then buffs for allies, then bombs for enemies.</summary>
    void DoForCast(PVPEntity owner, PVPDatas datas)
    {
        // With AtkCountTrigger 3 this holds for casts 3, 6 and 9; with 0 it never does.
        if (IsTriggerAtkCount)
            DoForCountedCast(owner, datas);
        // For this kind the buffs wait for the hit, which gives them through
        // CheckAddAllyBuffByHitTarget; giving them here too would double them.
        if (AtkCountTriggerType != eAttackCountTrigger.AddAllyBuffByHitTarget)
            AddAllyBuffs(owner, datas);
        AddBombs(owner, datas);
    }

    void DoForCountedCast(PVPEntity owner, PVPDatas datas)
    {
        switch (AtkCountTriggerType)
        {
            case eAttackCountTrigger.ChangeTargetConfigID:
                // From now on GetTargetID answers with Row.targetChange instead of Row.target.
                owner.IsIgnoreAttackRange = true;
                owner.TargetData!.MoveTargetId = 0;
                break;

            // Once; it stays with him.
            case eAttackCountTrigger.AddBuffOnDamage when owner.SkillBuffOnDamage == null:
                (owner.ListBuffOnDamage ??= []).AddRange(Row.buffArr ?? []);
                // Marks the list as filled, so that later counted casts, or another skill of this
                // kind, do not append their buffs again.
                owner.SkillBuffOnDamage = this;
                break;

            case eAttackCountTrigger.SecondAttack:
                PlanSecondAttack(owner, datas);
                break;

            case eAttackCountTrigger.RemoveRandomAllyDebuff:
                var allies = new List<PVPEntity>();
                foreach (var ally in datas.GetGenerals(owner.Side))
                    allies.Add(ally);
                BuffUtil.RemoveRandomAllyDebuff(allies, datas);
                break;

            case eAttackCountTrigger.CastAnotherSkill:
                mIsCastSubSkill = true;
                break;

            case eAttackCountTrigger.CastAnotherSkillByProbability:
                UtilBattle.Debug($"[DoDamage] _doForAtkCountTriggerAtCast {this}");
                // The number is drawn even if the flag is already set, and a failed draw does not
                // clear the flag.
                mIsCastSubSkill |= PVPRndUtil.GetNumber() < Row.probabilitySubSkill;
                break;
        }
    }

    /// <summary>Buffs for friends who are near, and for himself.</summary>
    void AddAllyBuffs(PVPEntity owner, PVPDatas datas)
    {
        if (Row.allyBuff is not { Count: > 0 } buffs)
            return;

        foreach (var ally in datas.GetGenerals(owner.Side))
        {
            // One who stands exactly at allyRadius still gets the buffs.
            if (ally.IsDead || Vec.Distance(owner.BaseData.Position, ally.BaseData.Position) > Row.allyRadius)
                continue;

            foreach (var id in buffs)
                AddBuff(id, owner, ally, datas);
        }
    }

    void AddBuff(int id, PVPEntity attacker, PVPEntity target, PVPDatas datas)
    {
        UtilBattle.Debug($"[_addBuff] ");
        BuffMgr.AddBuff(id, attacker, target, this, datas);
        attacker.SendTrigger<TriggerTimeDamageAddBuff>(datas, target);
    }

    /// <summary>The last number of the row says how many each enemy gets.</summary>
    void AddBombs(PVPEntity owner, PVPDatas datas)
    {
        // A missing or empty list gives no round, and MostAtOnce caps a large number. With 2 as
        // the last number, each opponent is gone through twice.
        for (var count = Row.bomb is [.., var last] ? Math.Min(last, MostAtOnce) : 0; count > 0; count--)
        {
            foreach (var enemy in datas.GetOpponents(owner))
                PVPActionDamage.CheckAddHitBomb(owner, enemy, Row.bomb, this);
        }
    }

    /// <summary>The cast calls this if its row has CheckAddBullet. The owner's trick has the bullets, three numbers each: effect, bullet, time.</summary>
    void CheckAddBulletByActiveSkillConfig(PVPEntity owner, PVPDatas datas)
    {
        if (owner.SkillData?.ActiveSkill is not { Row.cdPoint: { Count: >= 3 } bullets } active)
            return;

        var held = owner.CheckAndAddComp<PVPComBulletCollection>();
        // Whole triples only: 7 numbers make 2 kinds, and the seventh is ignored.
        var kinds = bullets.Count / 3;
        if (held.GetBulletCount() >= kinds)
            return;

        // Takes the kinds in turn. With 2 kinds, indexes 0, 1, 2 start at numbers 0, 3, 0. The
        // index moves only when a bullet is added, since a full collection has returned above.
        var next = held.AddBulletIndex++ % kinds * 3;
        held.AddBullet(bullets[next], bullets[next + 1], bullets[next + 2], owner, datas, active);
    }

    /// <summary>Strikes once more, a moment later. The looks of the skill say when.</summary>
    void PlanSecondAttack(PVPEntity owner, PVPDatas datas)
    {
        if (GetRenderConfig() is not { } looks)
            return;

        // Only the first later attack is used, and its delay is turned from time into frames.
        if (looks.LaterAttackConfigs is [var later, ..])
            Later(owner, UtilBattle.GetFrameByTime(later.delayTime), () => DoSecondAttack(later, owner, datas));
        else
            Logger.LogErrorOnce($"技能{SkillConfigId}没有二段攻击表现配置");
    }

    void DoSecondAttack(LaterAttackConfig looks, PVPEntity owner, PVPDatas datas)
    {
        if (Row.cdPoint is not [var targets, var bulletId, ..])
            return;

        // Chosen when the blow falls, not when it was planned, as the field may have changed
        // meanwhile. It uses the same TargetList as the cast.
        PVPSkillMgr.SelectTargetsByCastSkill(TargetList, targets, owner, datas);
        foreach (var id in TargetList)
        {
            if (PVPBulletUtil.CreateBullet(owner, id, bulletId, this, ePVPBulletType.Attack, looks.Bullet.Point, looks.Bullet, datas, 0) is { } bullet)
                bullet.IsSecondAttack = true;
        }

        // The first target may be missing; the effects are then shown with the owner alone.
        var first = TargetList.Count > 0 ? datas.Get(TargetList[0]) : null;
        foreach (var fx in looks.FxList)
            ShowSecondAttack(fx, owner, first);
    }

    void ShowSecondAttack(SkillFxConfig fx, PVPEntity owner, PVPEntity? target)
    {
        var battle = PVPController.Instance;
        if (battle.CreateBattleEffect(battle.GetEffectAttrFxConfig(fx), owner, target, default, this, RenderFactor) is not { } effect)
            return;

        effect.AttackerId = owner.ID;
        if (target != null)
            effect.BaseData.TargetPosition = target.BaseData.Position;
    }
}
