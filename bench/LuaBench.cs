/*
 * Measures the cost of crossing between C# and Lua in both directions, with bare LuaJIT calls as
 * the yardstick. Run times the making of states, then calls Measure twice, first silently and then
 * with output. Inside Measure, FromLua writes a script that loops over one expression and FromGame
 * loops over a delegate; both end in Row, which runs the passes and prints a line. Bare has its
 * own Lua state, apart from the LuaState under test.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Motor.Lua;

/// <summary>
/// What calls between scripts and the game cost, beside the bare calls through LuaJIT's C interface.
/// Each row is the best of five passes.
/// </summary>
public static unsafe class LuaBench
{
    const int Passes = 5;

    [Lua]
    public sealed class Probe
    {
        public int Number { get; set; } = 1;
    }

    /// <summary>
    /// The bodies do next to nothing, so that the crossing and the conversion of values make up the
    /// time.
    /// </summary>
    [Lua]
    public static class Calls
    {
        public static int Whole(int number) => number;
        public static string Text(string text) => text;
        public static Probe Same(Probe probe) => probe;
        public static Probe New() => new();
        public static int Take(Vector3 vector) => (int)vector.X;
        public static Vector3 Give() => new(1, 2, 3);
        public static void Fail() => throw new InvalidOperationException("no");
        /// <summary>
        /// Calls back into the script, so its row pays for a second crossing inside the first.
        /// </summary>
        public static int Six(int a, string b, float c, bool d, Probe e, Func<int, int> back) => back(a);
    }

    public static void Run()
    {
        // Also bears what a process pays once, such as loading and compiling; the further state
        // below shows the price without it.
        Once("first state", () => new LuaState(_ => null).Dispose());
        using (var lua = new LuaState(_ => null))
        {
            // Open generic types are left out. ToList ends the search here, so that the time below
            // holds the adding alone.
            var types = typeof(object).Assembly.GetExportedTypes().Where(type => !type.ContainsGenericParameters).Take(85).ToList();
            Once("adding 85 classes", () => types.ForEach(lua.Add));
        }

        Once("a further state", () => new LuaState(_ => null).Dispose());

        // The runtime compiles busy code anew in the background, so the first round only warms up.
        Measure(_ => { }, share: 0.2);
        Measure(Console.WriteLine, share: 1);
    }

    static void Once(string name, Action action)
    {
        var start = Stopwatch.StartNew();
        action();
        Console.WriteLine($"{name,-31} {start.Elapsed.TotalMilliseconds,8:0.0} ms");
    }

    /// <summary>
    /// The share scales the calls in each pass: with 0.2 a million become 200,000.
    /// </summary>
    static void Measure(Action<string> print, double share)
    {
        var script = "";
        // The loader ignores the name and returns what script holds at that moment, so script must
        // be assigned before each Require.
        using var lua = new LuaState(_ => Encoding.UTF8.GetBytes(script));
        lua.Add(typeof(Probe));
        lua.Add(typeof(Calls));

        // These two go first because their results are the yardsticks for rows further down.
        var bareIn = Row("bare: Lua calls C#, a number", Bare.Loop, 1_000_000);
        var bareOut = Row("bare: C# calls Lua, no values", Bare.Empty, 1_000_000);

        FromLua("Lua calls C#: a number", "whole(7)", bareIn);
        // Looks up three names on each round, where the row above uses a local.
        FromLua("  by its full name", "LuaBench.Calls.Whole(7)");
        FromLua("  in a coroutine", "whole(7)", isCoroutine: true);
        FromLua("  text in and out", "text('hello')");
        FromLua("  object in and out", "same(probe)");
        FromLua("  property", "probe.Number");
        FromLua("  vector in", "take(vector)");
        FromLua("  vector out", "give()");
        FromLua("  six values and a callback", "six(1, 'b', 1.5, true, probe, back)", count: 100_000);
        FromLua("  a new object", "new()", count: 100_000);
        // Slower calls get smaller counts to keep the run short; the result is per call, so rows
        // stay comparable.
        FromLua("  an exception caught", "pcall(fail)", count: 10_000);

        // Held is a global table, so the 1,000 objects stay reachable for Tick and for the rows
        // after it.
        script = "Held = {} for i = 1, 1000 do Held[i] = LuaBench.Probe() end";
        lua.Require("held");
        FromGame("Tick, 1000 objects held", lua.Tick, count: 10_000);

        // Enter is not in Panel itself but behind __index, so calling it by name has to go through
        // the metatable.
        script = "function Nothing() end function Two(a, b) end Panel = setmetatable({}, { __index = { Enter = function(self, a) end } })";
        lua.Require("functions");
        using var nothing = lua.Function("Nothing")!;
        using var two = lua.Function("Two")!;
        using var panel = lua.Table("Panel")!;
        FromGame("C# calls Lua: no values", () => nothing.Call(), bareOut);
        FromGame("  two numbers", () => two.Call(1, 2));
        FromGame("  table.Call(\"Enter\", 1)", () => panel.Call("Enter", 1));
        FromGame("  lua.Call(\"Nothing\")", () => lua.Call("Nothing"));

        FromLua("struct.pack, 4 values", "struct.pack('<Ihds', 1, 2, 3, 'abc')", count: 30_000);
        FromLua("pb.encode, 9 fields", "pb.encode('Row', row)", count: 30_000);
        FromLua("pb.decode", "pb.decode('Row', bytes)", count: 30_000);

        // Builds a script of its own for each row, with the expression written straight into the
        // loop. Preparations such as loading the message type run in Require, before the clock
        // starts.
        void FromLua(string name, string call, double bare = 0, int count = 300_000, bool isCoroutine = false)
        {
            // With two dollar signs, values go in double braces and single ones remain Lua's own.
            script = $$"""
                local Calls, struct, pb = LuaBench.Calls, require 'struct', require 'pb'
                pb.load 'syntax = "proto3"; message Row { int32 a = 1; int32 b = 2; int64 c = 3; string d = 4; float e = 5; double f = 6; bool g = 7; repeated int32 h = 8; string i = 9; }'
                local row = { a = 1, b = 300, c = 70000, d = 'hello', e = 1.5, f = 0.1, g = true, h = { 1, 2, 3 }, i = 'world' }
                local bytes = pb.encode('Row', row)
                local whole, text, same, new, take, give, fail, six = Calls.Whole, Calls.Text, Calls.Same, Calls.New, Calls.Take, Calls.Give, Calls.Fail, Calls.Six
                local probe, vector = LuaBench.Probe(), Vector3(1, 2, 3)
                local function back(n) return n end
                local function loop(count) for i = 1, count do local _ = {{call}} end end
                function Loop(count) if {{(isCoroutine ? "true" : "false")}} then coroutine.wrap(loop)(count) else loop(count) end end
                """;
            lua.Require(name);
            using var loop = lua.Function("Loop")!;
            Row(name, count => loop.Call(count), count, bare);
        }

        // The time includes one delegate call per round, which the bare row does not have.
        void FromGame(string name, Action call, double bare = 0, int count = 300_000) =>
            Row(name, count => { for (var i = 0; i < count; i++) call(); }, count, bare);

        // Gives the nanoseconds of one call in the best pass.
        double Row(string name, Action<int> pass, int count, double bare = 0)
        {
            count = (int)(count * share);
            var best = double.MaxValue;
            var garbage = 0L;
            for (var i = 0; i < Passes; i++)
            {
                // Clears away what earlier passes left, so that this one does not pay for it.
                lua.Collect();
                var before = GC.GetAllocatedBytesForCurrentThread();
                var start = Stopwatch.GetTimestamp();
                pass(count);
                // Other programs can only make a pass slower, so the shortest one is nearest to
                // the true cost.
                best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / count);
                // Overwritten in each pass, so the last one is printed, when caches have been
                // filled.
                garbage = GC.GetAllocatedBytesForCurrentThread() - before;
            }

            // The division drops fractions: 240,000 bytes in 300,000 calls show as 0 B. A
            // yardstick of 0 means none; with one, 60 ns against 40 show as 1.5 times.
            print($"{name,-31} {best,8:0} ns {garbage / count,5} B" + (bare == 0 ? "" : $"   {best / bare:0.0} times the bare call"));
            return best;
        }
    }

    /// <summary>The same two calls with LuaJIT's C interface and nothing else.</summary>
    static class Bare
    {
        const string Library = "libluajit-5.1.so.2";
        const int Registry = -10000, Globals = -10002;

        /// <summary>
        /// Static fields are set in the order of the text, and Keep needs the state, so this one
        /// must stay above the other two.
        /// </summary>
        static readonly nint lua = Start();
        static readonly int empty = Keep("return function() end");
        static readonly int loop = Keep("return function(count) for i = 1, count do local _ = whole(7) end end");

        public static void Empty(int count)
        {
            for (var i = 0; i < count; i++)
            {
                // The call takes the function off the stack again, so it has to be pushed anew
                // each time and the stack does not grow.
                lua_rawgeti(lua, Registry, empty);
                lua_pcall(lua, 0, 0, 0);
            }
        }

        public static void Loop(int count)
        {
            // The loop runs inside Lua, so this crossing happens once per pass while whole is
            // called count times.
            lua_rawgeti(lua, Registry, loop);
            lua_pushnumber(lua, count);
            lua_pcall(lua, 1, 0, 0);
        }

        static nint Start()
        {
            var state = luaL_newstate();
            luaL_openlibs(state);
            // Turns the JIT compiler off for the whole state, so the loops here are interpreted.
            luaJIT_setmode(state, 0, 0);
            lua_pushcclosure(state, &Whole, 0);
            // Takes the closure off the stack and makes it a global. C finds the end of a name by
            // its zero byte, which must be added by hand to a byte array.
            lua_setfield(state, Globals, Encoding.UTF8.GetBytes("whole\0"));
            return state;
        }

        /// <summary>
        /// Runs the text, which returns a function, and stores that in the registry. The reference
        /// keeps it from being collected and is the key for lua_rawgeti.
        /// </summary>
        static int Keep(string text)
        {
            luaL_loadstring(lua, Encoding.UTF8.GetBytes(text + '\0'));
            lua_pcall(lua, 0, 1, 0);
            return luaL_ref(lua, Registry);
        }

        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        static int Whole(nint state)
        {
            lua_pushnumber(state, lua_tonumber(state, 1));
            // Tells Lua how many values on top of the stack are results.
            return 1;
        }

        [DllImport(Library)] static extern nint luaL_newstate();
        [DllImport(Library)] static extern void luaL_openlibs(nint state);
        [DllImport(Library)] static extern int luaJIT_setmode(nint state, int index, int mode);
        [DllImport(Library)] static extern int luaL_loadstring(nint state, byte[] text);
        [DllImport(Library)] static extern int luaL_ref(nint state, int table);
        [DllImport(Library)] static extern int lua_pcall(nint state, int arguments, int results, int handler);
        [DllImport(Library)] static extern void lua_pushcclosure(nint state, delegate* unmanaged[Cdecl]<nint, int> function, int upvalues);
        [DllImport(Library)] static extern void lua_setfield(nint state, int index, byte[] name);
        /// <summary>
        /// Leaving out the GC transition suits short functions that never come back to C#.
        /// lua_pcall must not have it, since it can run Whole.
        /// </summary>
        [DllImport(Library), SuppressGCTransition] static extern void lua_rawgeti(nint state, int index, int key);
        [DllImport(Library), SuppressGCTransition] static extern double lua_tonumber(nint state, int index);
        [DllImport(Library), SuppressGCTransition] static extern void lua_pushnumber(nint state, double number);
    }
}
