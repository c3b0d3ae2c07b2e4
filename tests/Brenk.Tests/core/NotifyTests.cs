/*
 * Checks CompNotifyCtrl, which passes values to listeners by an int key. Dispatch reaches C#
 * listeners, DispatchLua the Lua functions, and DispatchCSAndLua both, C# first.
 * DispatchFromScript takes an array of values and fits them to the type the key's listeners
 * expect. mHeard gathers who was called, in order.
 */
using System.Reflection;

namespace Brenk.Tests;

public class NotifyTests
{
    readonly CompNotifyCtrl mChannel = new();
    readonly List<string> mHeard = [];

    [Fact]
    public void ListenersComeAndGoBetweenDispatches()
    {
        NotifyHandler<int> twice = (_, data) => mHeard.Add("twice " + data);
        NotifyHandler<int> leaving = null!;
        leaving = (_, data) =>
        {
            mHeard.Add("leaving " + data);
            mChannel.RemoveListener(7, leaving);
            mChannel.AddListener(7, twice);
        };
        mChannel.AddListener(7, twice);
        mChannel.AddListener(7, leaving);
        mChannel.AddListener(7, twice);

        // Changes made during a dispatch count from the next one: the twice that leaving adds is
        // not heard for 1. Then there are three, one is removed, and 2 is heard by the other two.
        mChannel.Dispatch(7, 1);
        mChannel.RemoveListener(7, twice);
        mChannel.Dispatch(7, 2);
        Assert.Equal(["twice 1", "leaving 1", "twice 1", "twice 2", "twice 2"], mHeard);

        mChannel.RemoveListener(7, twice);
        mChannel.RemoveListener(7, twice);
        // With its last listener the key forgets its type, too, so a text may be sent where
        // numbers went before.
        Assert.False(mChannel.ContainsKey(7));
        mChannel.Dispatch(7, "nobody minds");
        mChannel.DispatchFromScript(7, ["nobody minds"]);
    }

    [Fact]
    public void AKeyHasOneKindOfValue()
    {
        mChannel.AddListener<int>(7, (_, _) => mHeard.Add("heard"));
        Assert.Throws<InvalidOperationException>(() => mChannel.AddListener<string>(7, (_, _) => { }));
        Assert.Throws<InvalidOperationException>(() => mChannel.AddListener(7, _ => { }));
        Assert.Throws<InvalidOperationException>(() => mChannel.Dispatch(7, "text"));
        mChannel.Dispatch(7, 1);
        Assert.Single(mHeard);

        // Who listens to anything hears texts, too.
        mChannel.AddListener<object>(8, (_, data) => mHeard.Add("any " + data));
        mChannel.Dispatch(8, "text");
        Assert.Equal("any text", mHeard[^1]);
    }

    [Fact]
    public void ScriptsListenAfterTheGameAndOneMistakeStopsNobody()
    {
        // The loader gives the same script for any name asked for; print goes to mHeard, with tabs
        // between the values.
        using var lua = new LuaState(_ => """
            function First(...) print('first', ...) error('broken') end
            function Second(...) print('second', select('#', ...)) end
            """u8.ToArray()) { Print = mHeard.Add };
        using var log = new LogLines();
        lua.Require("listeners");
        mChannel.AddLuaListener(7, lua.Function("First")!);
        mChannel.AddLuaListener(7, lua.Function("Second")!);
        mChannel.AddListener<int>(7, (_, data) => mHeard.Add("game " + data));

        mChannel.DispatchCSAndLua(7, 3);
        // The C# listener comes first though it was added last, and the error in First goes to the
        // log, so Second still runs and counts one argument.
        Assert.Equal(["game 3", "first\t3", "second\t1"], mHeard);
        Assert.Contains("broken", Assert.Single(log.Lines));

        mHeard.Clear();
        mChannel.RemoveLuaListener(7, lua.Function("Second")!);
        mChannel.DispatchLua(7, 1, null, "x");
        Assert.Equal(["first\t1\tnil\tx"], mHeard);
    }

    [Fact]
    public void ARuleFeelsNoListenersMistake()
    {
        using var log = new LogLines();
        mChannel.AddListener<int>(7, (_, _) => throw new InvalidOperationException("broken"));
        mChannel.AddListener<int>(7, (_, data) => mHeard.Add("game " + data));
        // A throwing listener and a value of the wrong type are each logged, and a key without
        // listeners is silent, which gives the two lines below. DispatchCSAndLua lets the same
        // exception through.
        mChannel.AnnounceCSAndLua(7, 3);
        mChannel.AnnounceCSAndLua(7, "a text");     // to those who take numbers
        mChannel.AnnounceCSAndLua(8, "nobody");
        Assert.Equal(["game 3"], mHeard);
        Assert.Equal(2, log.Lines.Count(line => line.Contains("broken") || line.Contains("notification 7")));      // threads of other tests may still log
        Assert.Throws<InvalidOperationException>(() => mChannel.DispatchCSAndLua(7, 3));        // others are told
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ScriptsReachListenersOfAnyKind(int values)
    {
        mChannel.AddListener(1, _ => mHeard.Add("plain"));
        mChannel.AddListener<int>(2, (_, data) => mHeard.Add("int " + data));
        mChannel.AddListener<string>(3, (_, data) => mHeard.Add("text " + data));
        mChannel.AddListener<object?[]>(4, (_, data) => mHeard.Add("all " + data.Length));

        // The double 5.0 has to arrive as the int 5. A listener for a single value gets just one
        // even when two are sent, while one for object?[] gets the whole array.
        object?[] numbers = [.. Enumerable.Repeat<object?>(5.0, values)];
        object?[] texts = [.. Enumerable.Repeat<object?>("a", values)];
        mChannel.DispatchFromScript(1, numbers);
        mChannel.DispatchFromScript(2, numbers);
        mChannel.DispatchFromScript(3, texts);
        mChannel.DispatchFromScript(4, texts);
        mChannel.DispatchFromScript(5, texts);
        Assert.Equal(["plain", "int 5", "text a", "all " + values], mHeard);
    }

    [Fact]
    public void EveryKeyIsTheHashOfItsOwnName()
    {
        foreach (var keys in (Type[])[typeof(ConstCtrl), typeof(ConstView)])
        {
            var fields = keys.GetFields(BindingFlags.Public | BindingFlags.Static);
            // A key renamed without its value, or copied with it, fails here; the count then shows
            // that no two names in a class share a hash.
            Assert.All(fields, field => Assert.Equal(TextHash.Of(field.Name), field.GetValue(null)));
            Assert.Equal(fields.Length, fields.Select(field => field.GetValue(null)).Distinct().Count());
        }
    }
}
