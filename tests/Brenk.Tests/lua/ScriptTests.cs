using System.Text;

namespace Brenk.Tests;

/// <summary>Scripts that are loaded and called in the running game.</summary>
[Collection(RunningGame.Collection)]
public sealed class ScriptTests : IDisposable
{
    readonly RunningGame mGame;
    readonly BrenkLua.LoadFileHandler mHandler = BrenkLua.handler;
    readonly Dictionary<string, string> mScripts = [];
    readonly LuaMgr mLua = LuaMgr.Instance;

    public ScriptTests(RunningGame game)
    {
        mGame = game;
        BrenkLua.handler = name => mScripts.TryGetValue(name, out var text) ? Encoding.UTF8.GetBytes(text) : null;
    }

    public void Dispose() => BrenkLua.handler = mHandler;

    [Fact]
    public void AreLoadedInTheOrderTheyWereAskedForAndOneThatFailsKeepsNoOtherWaiting()
    {
        mScripts["Order/a"] = "Order = { 'a' }; On('LoadLuaFinish', function() end)";
        mScripts["Order/b"] = "error('b is broken')";
        mScripts["Order/c"] = "Order[#Order + 1] = 'c'; Notify.CtrlCsToLuaBySystem = function(key, index) Order[#Order + 1] = index end";
        foreach (var name in new[] { "Order/a.lua", "Order/b", "Order/c" })
            UtilLua.AddRequire(name);
        UtilLua.FinishRequire(5);
        Assert.Null(mLua.GetTable("Order"));

        mGame.RunUntil(() => mLua.GetTable("Order")?.ToArray().Length == 3);
        Assert.Equal(["a", "c", 5.0], mLua.GetTable("Order")!.ToArray());
        Assert.Contains(mGame.Log, line => line.Text.Contains("Order/b.lua:1: b is broken"));
    }

    [Fact]
    public void GetUpToEightValues()
    {
        mScripts["Count"] = "function Count(...) Counted = { select('#', ...) } end";
        mLua.RequireFile("Count.lua");
        Assert.True(mLua.CallFunction("Count", 1, null, 3, 4, 5, 6, 7, null));
        Assert.Equal([8.0], mLua.GetTable("Counted")!.ToArray());

        Assert.False(mLua.CallFunction("Count", new object?[9]));
        Assert.False(mLua.CallFunction("Nobody.Knows", 1));
        Assert.Equal("参数过多", mGame.Log[^1].Text);
    }

    [Fact]
    public void MayWaitAndOneThatFailsEndsAlone()
    {
        mScripts["Waiting"] = """
            Waited = {}
            local function note(what) Waited[#Waited + 1] = what end
            Run(function() note('begun'); Wait(0.5); note('late') end)
            Run(function() Wait(0); error('it broke') end)
            Run(function() Wait(0); note('next') end)
            """;
        mLua.RequireFile("Waiting");
        Assert.Equal(["begun"], Waited());
        mGame.Step(2);
        Assert.Equal(["begun", "next"], Waited());
        mGame.Step(Clock.TargetRate);
        Assert.Equal(["begun", "next", "late"], Waited());
        Assert.Contains(mGame.Log, line => line.Text.Contains("it broke"));

        object?[] Waited() => mLua.GetTable("Waited")!.ToArray();
    }

    [Fact]
    public void AreToldOnceByWhoeverHoldsTheirFunction()
    {
        mScripts["Told"] = "Told = { 0 }; function Tell() Told[1] = Told[1] + 1 end";
        mLua.RequireFile("Told");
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
}
