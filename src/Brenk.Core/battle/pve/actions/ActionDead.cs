namespace Brenk;

/// <summary>Dies, once: those who did it get their due, the scripts hear of it, and the body lies there for a moment.</summary>
public sealed class ActionDead : PVE_ActionBase
{
    const float BodyStays = 1.67f;
    const int KillBuff = 120;                // a tower grows with its first kills

    // The fallen and whoever did it, as the scripts get them.
    readonly int[] mPair = new int[2];

    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.IsHandleDead)
            return;

        entity.SetAnimation(eAnimationState.Dead);
        entity.Clear(datas);

        // The end of its buffs may have called it back, to die another time.
        if (!entity.IsDead)
        {
            entity.ComAI?.ClearState();
            return;
        }

        entity.IsHandleDead = true;

        // Scripts that are told may clear the battle.
        var body = new EntityRef<AttributeEntity>(entity);
        if (entity is AttributeEnemy enemy)
            Record(enemy);
        if (body.Value != null && entity.Side == eBattleSide.Attack && entity.GetComp<ComBeAttack>() is { Attack: { } attacker } attack)
            Reward(entity, attacker, attack.SkillId, datas);
        if (body.Value == null)
            return;

        TakeAway(entity, datas);
        BattleController.Instance.CheckEnd();
    }

    static void Record(AttributeEnemy enemy)
    {
        BattleProxy.Instance.AddDeadMonster(enemy.ID);
        enemy.IsStateDead = true;
        Facade.CtrlChannel.AnnounceCSAndLua(ConstCtrl.MonsterDeadEvent, enemy.ConfigId);
    }

    void Reward(AttributeEntity entity, AttributeEntity attacker, int skillId, BattleDatas datas)
    {
        if (entity is AttributeEnemy enemy)
        {
            if (BattleProxy.Instance.IsShowKillBubble && enemy.HpBarType is 2 or 3)
                BattleController.Instance.GenTowerKillBubble(attacker.ID);
            if (datas.Towers.TryGet(attacker.ID) is { } tower)
                Grow(tower, skillId, datas);
        }

        (mPair[0], mPair[1]) = (entity.ID, attacker.ID);
        Facade.DispatchLuaCtrl(ConstCtrl.AttackerDead, (object)mPair);
    }

    static void Grow(AttributeTower tower, int skillId, BattleDatas datas)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is not { atkCountType: KillBuff } row || tower.KillEnemyBuffLevel >= row.atkCountTrigger)
            return;

        BuffMgr.AddBuff(row.atkCountSkill, tower, tower, null, datas);
        tower.KillEnemyBuffLevel++;
    }

    static void TakeAway(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is AttributeEnemy enemy)
        {
            if (!datas.IsGuaji)
                Stage.Current.Sound(enemy.DeadAudioId);
            if (enemy.DeadType != 0)
            {
                BattleProxy.Instance.AddDeleteAttr(entity);
                return;
            }
        }

        // By the clock on the wall: a fallen guest is to be seen as long at every speed.
        var body = new EntityRef<AttributeEntity>(entity);
        BattleProxy.Instance.AddInBattleTimer(Gamer.Get<CompTimer>()!.RunTime(BodyStays, _ =>
        {
            if (body.Value is { IsHandleDead: true, IsDelete: false } gone)
                BattleProxy.Instance.AddDeleteAttr(gone);
        }));
    }
}
