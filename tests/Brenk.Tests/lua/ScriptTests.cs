namespace Brenk.Tests;

/// <summary>Scripts that are loaded and called in the running game.</summary>
[Collection(RunningGame.Collection)]
public class ScriptTests(RunningGame game)
{
    readonly LuaMgr mLua = LuaMgr.Instance;

    [Fact]
    public void AreLoadedInTheOrderTheyWereAskedForAndOneThatFailsKeepsNoOtherWaiting()
    {
        game.Scripts["Order/a"] = "Order = { 'a' }; On('LoadLuaFinish', function(index) Order[#Order + 1] = index end)";
        game.Scripts["Order/b"] = "error('b is broken')";
        game.Scripts["Order/c"] = "Order[#Order + 1] = 'c'";
        foreach (var name in new[] { "Order/a.lua", "Order/b", "Order/c" })
            UtilLua.AddRequire(name);
        UtilLua.FinishRequire(5);
        Assert.Null(mLua.GetTable("Order"));

        game.RunUntil(() => mLua.GetTable("Order")?.ToArray().Length == 3);
        Assert.Equal(["a", "c", 5.0], mLua.GetTable("Order")!.ToArray());
        Assert.Contains(game.Log, line => line.Text.Contains("Order/b.lua:1: b is broken"));
    }

    [Fact]
    public void GetUpToEightValues()
    {
        game.Run("function Count(...) Counted = { select('#', ...) } end");
        Assert.True(mLua.CallFunction("Count", 1, null, 3, 4, 5, 6, 7, null));
        Assert.Equal([8.0], mLua.GetTable("Counted")!.ToArray());

        Assert.False(mLua.CallFunction("Count", new object?[9]));
        Assert.False(mLua.CallFunction("Nobody.Knows", 1));
        Assert.Equal("参数过多", game.Log[^1].Text);
    }

    [Fact]
    public void MayWaitAndOneThatFailsEndsAlone()
    {
        game.Run("""
            Waited = {}
            local function note(what) Waited[#Waited + 1] = what end
            Run(function() note('begun'); Wait(0.5); note('late') end)
            Run(function() Wait(0); error('it broke') end)
            Run(function() Wait(0); note('next') end)
            """);
        Assert.Equal(["begun"], Waited());
        game.Step(2);
        Assert.Equal(["begun", "next"], Waited());
        game.Step(Clock.TargetRate);
        Assert.Equal(["begun", "next", "late"], Waited());
        Assert.Contains(game.Log, line => line.Text.Contains("it broke"));

        object?[] Waited() => mLua.GetTable("Waited")!.ToArray();
    }

    [Fact]
    public void AreToldOnceByWhoeverHoldsTheirFunction()
    {
        game.Run("Told = { 0 }; function Tell() Told[1] = Told[1] + 1 end");
        var holder = new SceneObject("holder").Add<LuaCallBackMono>();
        holder.CheckCallBack();
        for (var i = 1; i <= 2; i++)
        {
            var function = mLua.GetFunction("Tell")!;
            holder.SetCallBack(function);
            holder.CheckCallBack();
            holder.CheckCallBack();
            Assert.Equal([(double)i], mLua.GetTable("Told")!.ToArray());
            holder.ClearCallBack();
            Assert.True(function.IsDisposed);
        }

        holder.Owner.Destroy();
    }

    [Fact]
    public void WhoPassesNothingHarmsOnlyHimself()
    {
        game.Run("""
            local U, cache = Brenk.UtilLua, Brenk.UtilLua.GetCache()
            cache:SaveStr('nothing', nil)
            cache:SaveStr('nothing', 'something')
            Kept = { cache:GetStr('nothing') }
            cache:RemoveKey('nothing')
            local _, problem = pcall(U.AddLuaListener, 2, 4711, nil)
            Kept[2] = problem
            U.AddLuaListener(2, 4711, function(value) Kept[3] = value end)
            U.Dispatch(2, 4711, 'heard')
            """);
        Assert.Equal(["something", "Brenk.UtilLua.AddLuaListener: value 3 is nil or destroyed", "heard"], mLua.GetTable("Kept")!.ToArray());
    }
}
