namespace Brenk.Tests;

/// <summary>How entities come into a battle and leave it.</summary>
public sealed class EntryTests : IDisposable
{
    public void Dispose() => BattleFactory.Clear();

    [Fact]
    public void AFullFieldMovesAllLaterGuests()
    {
        var limit = new LimitEnemy();
        var most = GameSettings.PVEMonsterMaxCount;

        Assert.False(limit.IsLimit(most - 1, 499));
        Assert.True(limit.IsLimit(most, 500));
        Assert.True(limit.IsLimit(most, 520));
        Assert.False(limit.IsLimit(most - 1, 530));
        Assert.Equal(30, limit.GetDelayFrame());
    }

    [Fact]
    public void WhoeverIsTakenLeavesTheQueue()
    {
        var guests = Guests(3);
        var queue = new EntityQueue { Callback = (guest, now) => guest.AppearFrame <= now };
        foreach (var guest in guests)
            queue.AddByAppearFrame(guest);

        guests[1].AppearFrame = 5;
        queue.CheckLogic(4);
        Assert.Equal([guests[1]], queue.GetList());

        // The scripts hear of the entry and may clear the battle.
        queue.Callback = (_, _) =>
        {
            queue.Clear();
            return true;
        };
        queue.CheckLogic(5);
        Assert.Equal(0, queue.Count);
    }

    [Fact]
    public void TheDeadAreGivenBackOneInEachStep()
    {
        var guests = Guests(3);
        var queue = new CacheEntityQueue();
        foreach (var guest in guests)
            queue.AddCacheQueue(guest, 10);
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
