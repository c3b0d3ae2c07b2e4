/*
 * Checks at which frame entities enter a battle, what happens when one comes twice or fails, and
 * how they are given back. Three tests feed frame numbers straight into a LimitEnemy, an
 * EntityQueue or a CacheEntityQueue. The other three run a SmallBattle, whose frames pass only
 * through Step. Guests makes the enemies for both kinds, and Dispose empties the factory after
 * each test.
 */
namespace Brenk.Tests;

/// <summary>How entities come into a battle and leave it.</summary>
public sealed class EntryTests : IDisposable
{
    public void Dispose() => BattleFactory.Clear<AttributeEntity>();

    [Fact]
    public void AFullFieldMovesAllLaterGuests()
    {
        var limit = new LimitEnemy();
        var most = GameSettings.PVEMonsterMaxCount;

        Assert.False(limit.IsLimit(most - 1, 499));
        Assert.True(limit.IsLimit(most, 500));
        Assert.True(limit.IsLimit(most, 520));
        Assert.False(limit.IsLimit(most - 1, 530));
        // The wait runs from the first call at the full count, 500, to the one that finds room,
        // 530, so 530 - 500 = 30. The call at 520 must not start it anew.
        Assert.Equal(30, limit.GetDelayFrame());
    }

    [Fact]
    public void WhoeverIsTakenLeavesTheQueue()
    {
        var guests = Guests(3);
        var queue = new EntityQueue { Callback = (guest, now) => guest.AppearFrame <= now };
        foreach (var guest in guests)
            queue.AddByAppearFrame(guest);

        // Set only after queueing, so that frame 4 takes the guests on both sides and the middle
        // one has to stay.
        guests[1].AppearFrame = 5;
        queue.CheckLogic(4);
        Assert.Equal([guests[1]], queue.GetList());

        // The scripts hear of the entry and may clear the battle.
        queue.Callback = (_, _) =>
        {
            // The queue is emptied while CheckLogic is still walking through it, and the callback
            // then reports the guest as taken. Removing him must cope with a list that is already
            // empty.
            queue.Clear();
            return true;
        };
        queue.CheckLogic(5);
        Assert.Equal(0, queue.Count);
    }

    [Fact]
    public void OneWhoseEntryFailsKeepsNobodyElseWaiting()
    {
        using var battle = new SmallBattle();
        var guests = Guests(2);
        foreach (var guest in guests)
            battle.Battle.SetEnemyData(guest, 1, SmallBattle.Lane, 0, null);

        var stage = Stage.Current;
        Stage.Current = new StageWithout(guests[0]);
        try
        {
            Assert.Throws<InvalidOperationException>(() => battle.Step(2));
            // The failure above was raised from the log, and Step has already marked that line as
            // read. This call therefore throws only if something fails anew, for instance if the
            // first guest were tried again.
            battle.Step(2);
        }
        finally
        {
            Stage.Current = stage;
        }

        Assert.Equal((0, 1), (battle.Datas.EnemyQueue.Count, battle.Datas.Attacks.Count));
        Assert.Same(guests[1], battle.Datas.Attacks.GetIndex(0));
    }

    [Fact]
    public void WhoeverComesTwiceIsThereOnce()
    {
        using var battle = new SmallBattle();
        var guest = Guests(1)[0];
        battle.Battle.SetEnemyData(guest, 5, SmallBattle.Lane, 0, null);
        battle.Battle.SetEnemyData(guest, 2, SmallBattle.Lane, 0, null);
        battle.Battle.AddEntity(guest);
        battle.Step(10);
        battle.Battle.AddEntity(guest);

        Assert.Single(battle.Told, told => told.StartsWith(nameof(ConstCtrl.AttackerSpawm)));
        Assert.Equal(0, battle.Datas.EnemyQueue.Count);
    }

    [Fact]
    public void SomebodyWithANewIdIsFoundByItAndCanLeave()
    {
        using var battle = new SmallBattle();
        var (guest, other) = (battle.Guest(), battle.Guest());
        var id = other.ID;
        // The id belongs to the other guest, so the change is refused and the guest keeps his own.
        guest.SetGeneralId(id);
        Assert.NotEqual(id, guest.ID);

        guest.SetGeneralId(5000);
        Assert.Same(guest, battle.Datas.GetEntity(5000));
        battle.Battle.DeleteEnity(guest);
        Assert.Equal(1, battle.Datas.Attacks.Count);

        // Nor is he counted any longer among those who may live.
        var statue = battle.Battle.CreateStaicMonster(0, 0, 0, 2001);
        statue.NeedToKill = false;
        battle.Step(2);
        statue.SetGeneralId(5001);
        battle.Battle.DeleteEnity(statue);
        Assert.Equal(0, battle.Proxy.DontNeedKillCount);
    }

    sealed class StageWithout(AttributeEntity hidden) : Stage
    {
        public override void Add(AttributeEntity entity)
        {
            if (entity == hidden)
                throw new InvalidOperationException("no model");
            base.Add(entity);
        }
    }

    [Fact]
    public void TheDeadAreGivenBackOneInEachStep()
    {
        var guests = Guests(3);
        var queue = new CacheEntityQueue();
        foreach (var guest in guests)
            queue.AddCacheQueue(guest, 10);
        // A second entry for the same guest must not cost the others a turn: frames 10, 11 and 12
        // give back 1, 2 and 3 guests, which is now - 9.
        queue.AddCacheQueue(guests[0], 10);

        for (var now = 10; now < 13; now++)
        {
            queue.CheckDelete(now);
            Assert.Equal(now - 9, guests.Count(guest => guest.IsDestory));
        }
    }

    static AttributeEnemy[] Guests(int count) => [.. Enumerable.Range(0, count).Select(id =>
    {
        var guest = BattleFactory.Create<AttributeEnemy>();
        guest.InitAttri(id);
        return guest;
    })];
}
