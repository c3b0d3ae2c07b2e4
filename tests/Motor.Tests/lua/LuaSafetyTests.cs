/*
 * Runs scripts that fail, loop, fill memory or reach for what they should not have, and checks
 * that .NET gets a LuaException it can catch and that the same state still runs a script
 * afterwards. Scripts.Run puts one line of locals before the text and requires it as a new file,
 * and Fails expects that run to throw. The limits on time and memory are set on scripts.Lua before
 * the run. The last tests hand towers, tables and functions across the border and drop them on one
 * side; there the order of Lua's collection, Tick and .NET's collection decides what can be freed.
 */
using Motor.Lua;
using Xunit;

namespace Motor.Tests;

/// <summary>Whatever a script does, the game goes on: errors, the cage, endless scripts, and who frees what.</summary>
public class LuaSafetyTests
{
    /// <summary>
    /// Run in the same state after a failure, to show that the error left neither the stack nor the
    /// limits in a condition that stops the next script.
    /// </summary>
    const string AfterAll = "print('fine')";

    [Theory]
    [InlineData("A.Fail('no row 7')", "Test0.lua:2: no row 7")]
    [InlineData("local x = nil\nx.y = 1", "Test0.lua:3: attempt to index local 'x' (a nil value)")]
    [InlineData("error({})", "table: ")]
    [InlineData("error(setmetatable({}, { __tostring = function() error('x') end }))", "")]
    [InlineData("coroutine.wrap(function()\nA.Fail('inside') end)()", "Test0.lua:3: inside")]
    [InlineData("coroutine.wrap(function()\nA.Run(coroutine.yield) end)()", "attempt to yield across C-call boundary")]
    [InlineData("A.Run(function()\nA.Run(function()\nA.Fail('deep') end) end)", "Test0.lua:4: deep")]
    [InlineData("A.Wrap(function()\nerror('x') end)", "Test0.lua:2: wrapped")]
    [InlineData("local function f() return 1 + f() end f()", "")]
    [InlineData("local function f() A.GiveVector() A.GiveNested(60) return 1 + f() end f()", "")]
    [InlineData("local function f() A.Run(f) end f()", "Test0.lua:2: Scripts and game call each other more than 100 levels deep.")]
    [InlineData("local function f() return 1 + coroutine.wrap(f)() end f()", "")]
    [InlineData("local function f() return (('x'):gsub('x', f)) end f()", "")]
    [InlineData("local l = require 'lpeg'; local function f() return (l.P(1) / f):match('x') end f()", "")]
    [InlineData("print(require('lpeg').P(1) ^ -200000)", "Test0.lua:2: the pattern has too many parts")]
    [InlineData("require('lpeg').match(-200000, 'x')", "Test0.lua:2: the pattern has too many parts")]
    [InlineData("local p = require('lpeg').P(1) for i = 1, 200000 do p = p * 1 end", "Test0.lua:2: the pattern has too many parts")]
    [InlineData("local l = require 'lpeg' l.setmaxstack(1e6) l.match({ l.Ct('(' * l.V(1)) + '' }, ('('):rep(2e5))", "Test0.lua:2: ")]
    [InlineData("local l = require 'lpeg' l.match(#l.Cmt(true, function(s, i) return i, 1 end), 'x')", "Test0.lua:2: '#' cannot look at a capture")]
    [InlineData("local l = require 'lpeg' l.match({ #l.V(2) * 1, l.P(function(s, i) return i, 1 end) }, 'x')", "Test0.lua:2: '#' cannot look at a capture")]
    [InlineData("local l = require 'lpeg' l.match(l.P { -l.P { 1 * l.V(1) + 1 } * l.V(1) + 1 }, 'x')", "Test0.lua:2: a grammar cannot be part of another")]
    [InlineData("local l = require 'lpeg' l.B(-l.V(1))", "Test0.lua:2: the pattern may not have fixed length")]
    [InlineData("S.Tower(1).Name = nil", "Test0.lua:2: invalid value for Motor.Tests.Shown.Tower.Name")]
    [InlineData("require('pb').load(('message A {'):rep(1e5))", "Test0.lua:2: its messages lie on more than 100 levels")]
    [InlineData("A.GiveLoop()", "Test0.lua:2: ")]
    [InlineData("string.rep('x', -1, {})()", "Test0.lua:2: ")]
    public void AnErrorComesBackAsAnException(string script, string problem)
    {
        using var scripts = new Scripts();
        // The head of the message is compared, as the tail may vary: error({}) gives "table: " and
        // then an address that differs between runs.
        Assert.StartsWith(problem, scripts.Fails(script).Message);
        // Uses the state that has just failed; a new one would prove nothing about recovery.
        Assert.Equal("fine", scripts.Run(AfterAll));
    }

    [Fact]
    public void AnErrorTellsItsWholeWay()
    {
        using var scripts = new Scripts(("Game/Row", "function Find(id)\n  Motor.Tests.Shown.Api.Fail('no row ' .. id)\nend"));
        var error = scripts.Fails("""
            require 'Game/Row'
            A.Wrap(function()
              Find(7)
            end)
            """);

        Assert.Equal("Test1.lua:3: wrapped", error.Message);
        Assert.Contains("Test1.lua:3", error.Trace);
        Assert.DoesNotContain("binding", error.ToString());
        // Goes two steps down the chain: the outer LuaException holds the
        // InvalidOperationException "wrapped" that Api.Wrap threw, and that one holds the
        // LuaException which function.Call gave to Wrap.
        var inner = Assert.IsType<LuaException>(error.InnerException!.InnerException);
        Assert.Equal("Game/Row.lua:2: no row 7", inner.Message);
        Assert.Equal("   at Game/Row.lua:2 in Find\n   at Test1.lua:4\n   at Test1.lua:3", inner.Trace);
        Assert.IsType<InvalidOperationException>(inner.InnerException);
        Assert.Contains("at Game/Row.lua:2 in Find", error.ToString());
    }

    [Fact]
    public void ScriptsCatchWhatTheGameThrows()
    {
        using var scripts = new Scripts();
        Assert.Equal("false\tTest0.lua:2: no|false\tTest0.lua:3: x|true\tInt32 1", scripts.Run("""
            print(pcall(function() A.Fail('no') end))
            print(pcall(A.Run, function() error('x') end))
            print(pcall(A.Int, 1))
            """));
    }

    [Fact]
    public void ScriptsCannotLeaveTheirCage()
    {
        using var scripts = new Scripts();
        // The script prints the name of whatever it manages to reach, so a failed comparison lists
        // what got out. Its last loop tries values of several kinds, since a metatable that a
        // script can read or replace would change how such values behave for other scripts too.
        Assert.Equal("", scripts.Run("""
            for _, name in ipairs { 'io', 'package', 'dofile', 'loadfile', 'ffi', 'newproxy', 'jit', 'getfenv', 'setfenv', 'module' } do
              if _G[name] ~= nil then print(name) end
            end
            local wide = 1LL
            for _, name in ipairs { 'ffi', 'jit', 'io', 'os', 'package', 'debug', 'string', 'ffi.lua', '../binding' } do
              if pcall(require, name) then print('require ' .. name) end
            end
            for _, name in ipairs { 'execute', 'remove', 'rename', 'exit', 'getenv', 'tmpname' } do
              if os[name] then print('os.' .. name) end
            end
            for name in pairs(debug) do if name ~= 'traceback' then print('debug.' .. name) end end
            if S.Sum.CreateDelegate or S.Element.Parse then print('.NET') end
            if string.dump or (''):gsub('', '') ~= '' or (' ').dump then print('string.dump') end
            if load('\27LJ\2') or loadstring('\27LJ\2') or load(function() return '\27LJ' end, 'x', 'b') then print('precompiled') end

            local lpeg = require 'lpeg'
            for name, value in pairs { class = S.Tower, object = S.Tower(1), pattern = lpeg.P(1), vector = Vector3(1, 2, 3), wide = wide } do
              if type(getmetatable(value)) == 'table' or pcall(setmetatable, value, {}) then print('metatable of ' .. name) end
            end
            """));
    }

    /// <summary>
    /// The rows loop in ways that call for different handling: a bare loop, tail calls that do not
    /// grow the stack, loops inside a .NET call or a coroutine, and many short calls into .NET.
    /// Those with pcall or coroutine.resume inside an outer loop would go on for ever if the script
    /// could catch the error that ends it.
    /// </summary>
    [Theory]
    [InlineData("while true do end")]
    [InlineData("while true do pcall(function() while true do end end) end")]
    [InlineData("local function f() return f() end f()")]
    [InlineData("A.Run(function() while true do end end)")]
    [InlineData("while true do pcall(A.Run, function() while true do end end) end")]
    [InlineData("coroutine.wrap(function() while true do end end)()")]
    [InlineData("while true do coroutine.resume(coroutine.create(function() while true do end end)) end")]
    [InlineData("for i = 1, 1e12 do A.Int(i % 9) end")]
    public void AnEndlessScriptIsEnded(string script)
    {
        using var scripts = new Scripts();
        // The limit must be set before the script starts; the same number comes back in the
        // message below.
        scripts.Lua.MostSeconds = 0.25f;

        var error = scripts.Fails(script);

        Assert.EndsWith("the script ran for more than 0.25 seconds", error.Message);
        Assert.Contains("Test0.lua:2", error.Trace);
        // The next script gets more time, so that a slow machine does not make it fail for a
        // reason that has nothing to do with recovery.
        scripts.Lua.MostSeconds = 10;
        Assert.Equal("fine", scripts.Run(AfterAll));
    }

    [Fact]
    public void WhereAScriptCannotBeEndedTheGameIsTold()
    {
        using var scripts = new Scripts();
        var told = "";
        scripts.Lua.GiveUp = text => told = text;
        scripts.Lua.MostSeconds = 0.1f;
        // The pattern has 25 optional 'a' before 25 required ones, and the text has 25 'a' in all,
        // so the matcher tries a vast number of splits inside a single C call, where no Lua code
        // runs that could be interrupted. The loop after it makes sure the script still ends with
        // the exception that Fails expects.
        scripts.Fails("local text = ('a'):rep(25) text:find(('a?'):rep(25) .. text)\nwhile true do end");
        Assert.Equal("Test0.lua:2: the script ran for more than 0.1 seconds and cannot be ended.", told);
    }

    [Fact]
    public void AScriptThatFillsTheMemoryIsEnded()
    {
        using var scripts = new Scripts();
        scripts.Lua.MostMegabytes = 50;
        // Each new table stays reachable through t, so collecting cannot help and the limit must
        // act. Once the script has ended, t is garbage and the next script has room again.
        Assert.EndsWith("the scripts hold more than 50 MB", scripts.Fails("local t = {} while true do t[#t + 1] = { #t } end").Message);
        Assert.Equal("fine", scripts.Run(AfterAll));
    }

    [Fact]
    public void TheGamesOwnTimeDoesNotCount()
    {
        using var scripts = new Scripts();
        scripts.Lua.MostSeconds = 0.5f;
        // One print sleeps for twice the limit of 0.5 seconds. Nothing is asserted, since the test
        // fails if Call throws.
        scripts.Lua.Print = _ => Thread.Sleep(1000);
        scripts.Lua.Call("print", "x");
    }

    [Fact]
    public void NobodyKeepsWhatWasDropped()
    {
        using var scripts = new Scripts();
        var lua = scripts.Lua;
        // Look keeps its argument in the global Last, so each call lets go of the tower before it.
        scripts.Run("function Look(tower) Last = tower end function Make() return { ('x'):rep(20000) } end");

        var towers = Drop(lua);
        // Lua must collect first: as long as it holds its side of a tower, .NET cannot free it. Of
        // the 20000 towers one is left, the one still in Last.
        lua.Collect();
        Collect();
        Assert.Equal(1, towers.Count(tower => tower.TryGetTarget(out _)));

        // Now the other way round: the tables are dropped without Dispose, so .NET has to collect
        // them before Tick and Lua's own collection can free the Lua side.
        Forget(lua);
        Collect();
        lua.Tick();
        using var memory = lua.Function("collectgarbage")!;
        lua.Collect();
        // collectgarbage('count') answers in kilobytes, so the upper end is about 5 MB.
        Assert.InRange(memory.Call<double>("count"), 0, 5000);

        // A method of its own, so that no local of the test keeps a tower alive. The list holds
        // weak references for the same reason.
        static List<WeakReference<Shown.Tower>> Drop(LuaState lua)
        {
            var towers = new List<WeakReference<Shown.Tower>>();
            for (var i = 0; i < 20000; i++)
            {
                var tower = new Shown.Tower(i);
                towers.Add(new WeakReference<Shown.Tower>(tower));
                lua.Call("Look", tower);
            }

            return towers;
        }

        static void Forget(LuaState lua)
        {
            using var make = lua.Function("Make")!;
            for (var i = 0; i < 1000; i++)
                make.Call<LuaTable>();
        }
    }

    /// <summary>
    /// The second collection frees what the finalizers run in between have let go.
    /// </summary>
    static void Collect()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
    }

    [Fact]
    public void ADestroyedObjectFreesWhatItHolds()
    {
        using var scripts = new Scripts();
        var tower = Make(scripts);

        // Tick comes before the collection, since the state has to notice that the tower is gone,
        // which it asks through IsGone, before it can drop its hold.
        scripts.Lua.Tick();
        Collect();
        Assert.False(tower.TryGetTarget(out _));

        static WeakReference<Shown.Tower> Make(Scripts scripts)
        {
            // Builds a ring across the border: the tower holds the function in WhenHit, and the
            // function holds the tower as t. Neither collector sees the whole ring, so it would
            // stay for ever if destroying the tower did not break it; the global Held also still
            // points to it.
            scripts.Run("local t = S.Tower(1); Held = t; t.WhenHit = function() return t end");
            using var globals = scripts.Lua.Table("_G")!;
            var tower = globals.Get<Shown.Tower>("Held")!;
            tower.IsDestroyed = true;
            return new WeakReference<Shown.Tower>(tower);
        }
    }
}
