/*
 * Passes an effect on to those near a bullet's target, driven by the spreadBuff list of its config
 * row. The landing actions call Spread once they have chosen whom to damage; it checks the list,
 * walks the attackers and hands each one in reach to Reach.
 */
namespace Brenk;

/// <summary>What a bullet does to those who stand around the one it hits.</summary>
static class BulletSpread
{
    // The list in its row: how far, what, and its numbers.
    const int Buff = 1;
    const int Knock = 2;
    const int Sheep = 3;
    const int SheepNumbers = 8;

    public static void Spread(AttributeBullet bullet, ConfigItemCfgBullet row, BattleDatas datas)
    {
        if (row.spreadBuff is not { Count: > 0 } spread)
            return;

        // A kind needs at least three numbers, and Sheep needs eight because Reach reads up to
        // spread[7].
        if (spread.Count < 3 || spread[1] == Sheep && spread.Count < SheepNumbers)
        {
            Logger.LogErrorOnce($"子弹{bullet.ConfigId}配置spreadBuff 参数错误 ");
            return;
        }

        if (datas.GetChaseTarget(bullet) is not { } middle)
            return;

        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            var guest = datas.Attacks.GetIndex(i);
            // The chased target itself is left out, and the limit is exclusive: with spread[0] at
            // 5, someone exactly 5 away is spared.
            if (guest != middle && !guest.IsDead && Vec.FlatDistance(bullet.PosCurrent, guest.PosCurrent) < spread[0])
                Reach(guest, bullet, spread, datas);
        }
    }

    static void Reach(AttributeEntity guest, AttributeBullet bullet, List<int> spread, BattleDatas datas)
    {
        switch (spread[1])
        {
            case Buff:
                BuffMgr.AddBuff(spread[2], bullet.Source, guest, bullet.SourceSkill, datas);
                break;

            // With the guard, a Knock on anyone but an AttributeEnemy matches no case and does
            // nothing.
            case Knock when guest is AttributeEnemy enemy:
                StateKnock.KnockEnemyWithKnockId(spread[2], enemy, bullet.PosCurrent);
                break;

            case Sheep:
                guest.AddTrigger<TriggerHpChange>();
                guest.CheckAndAddComp<ComSheep>().InitSheepData(spread[2], spread[3], spread[4] == 1, spread[5], spread[6], spread[7]);
                break;
        }
    }
}
