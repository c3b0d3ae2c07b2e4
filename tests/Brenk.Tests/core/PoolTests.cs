/*
 * Checks ComObjectPools and ObjectPool with a Cup that writes down the calls it gets. A life in
 * the pool thus reads as a text such as "made reset removed reset". The tests compare that text
 * after filling a pool, taking from it and running a check.
 */
namespace Brenk.Tests;

public class PoolTests
{
    [Fact]
    public void APoolKeepsAsManyAsItHasRoomFor()
    {
        var pools = ComObjectPools.Create();
        pools.SetCapacity("cup", 1);
        var (first, second) = (new Cup(), new Cup());
        // With room for one, first is kept and UnLoadItem gives false; second finds no room, is
        // deleted and gives true.
        Assert.False(pools.UnLoadItem(first));
        Assert.True(pools.UnLoadItem(second));
        Assert.Equal(("removed", "removed deleted"), (first.Told, second.Told));

        Assert.Same(first, pools.LoadItem<Cup>("cup"));
        Assert.Equal("removed reset", first.Told);
        Assert.Null(pools.LoadItem<Cup>("cup"));
    }

    [Fact]
    public void PlainObjectsAreMadeOnceAndResetEachTime()
    {
        var pool = new ObjectPool();
        pool.SetCapacity("cup", 1);
        var cup = pool.GetObject<Cup>("cup");
        pool.DisposeObject(cup);
        Assert.Same(cup, pool.GetObject<Cup>("cup"));
        Assert.Equal("made reset removed reset", cup.Told);
    }

    [Fact]
    public void ACheckThrowsAtMostOneThingAway()
    {
        var empty = ComObjectPools.Create();
        var full = ComObjectPools.Create();
        full.SetDefaultCapacity(9);
        // The list is static, so pools from elsewhere are taken out before and these two
        // afterwards.
        ComObjectPools.CheckPools.Clear();
        empty.SetIsCheckPool();
        full.SetIsCheckPool();
        Cup[] cups = [new(), new()];
        foreach (var cup in cups)
            full.UnLoadItem(cup);

        Settings.Check();
        // A capacity of 9 keeps both cups, so the deletion comes from the check, which finds
        // nothing in the empty pool and takes one cup from the other.
        Assert.Equal(["removed deleted", "removed"], cups.Select(cup => cup.Told));
        ComObjectPools.CheckPools.Clear();
    }

    class Cup : IPoolableObject
    {
        public string Told { get; private set; } = "";

        public void InitPoolable(object? data) => Tell("made");
        public void ResetPoolable(object? data) => Tell("reset");
        public void Remove() => Tell("removed");
        public void Delete() => Tell("deleted");
        public string GetPoolType() => "cup";

        void Tell(string what) => Told = (Told + " " + what).Trim();
    }
}
