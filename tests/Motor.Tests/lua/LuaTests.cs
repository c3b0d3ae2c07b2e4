/*
 * Fixes the contract between scripts and .NET by comparing what scripts print, or the exact error
 * they raise, with expected text. Most tests are tables of one-line scripts that call the classes
 * in Motor.Tests.Shown, whose methods answer with a text naming the type and value that arrived.
 * TheGameCallsScripts goes the other way, from .NET into functions and tables that a script left
 * as globals. Scripts.Run joins several prints with "|", while Lua's print parts values with tabs.
 */
using Motor.Lua;
using Xunit;

namespace Motor.Tests;

/// <summary>Scripts, and what they must print: values that cross, members that scripts see, calls in both directions.</summary>
public class LuaTests
{
    /// <summary>
    /// Numbers lose their fraction towards zero, so -2.7 arrives as -2 and 255.5 still fits a byte.
    /// A long stays a plain Lua number while a double can hold it exactly: 99999999999999 does, but
    /// 9007199254740993 is 2^53 + 1 and comes as a 64-bit LL value instead. Strings cross as UTF-8,
    /// so two Chinese characters have length 6, and a null in a list leaves a hole, so names[2] is
    /// nil and names[3] is still 'c'.
    /// </summary>
    [Theory]
    [InlineData("print(A.Int(-2.7), A.Int(2147483647.9), A.Byte(255.5), A.Enum(7), A.Float(0.5))", "Int32 -2\tInt32 2147483647\tByte 255\tFire\tSingle 0.5")]
    [InlineData("print(A.Bool(true), A.Maybe(nil), A.Maybe(3), A.Str(nil), A.Show(nil))", "yes\tnone\tInt32 3\tnone\tnone")]
    [InlineData("print(A.Long(5e9), A.Long(-9007199254740993LL), A.ULong(18446744073709551615ULL))", "Int64 5000000000\tInt64 -9007199254740993\tUInt64 18446744073709551615")]
    [InlineData("print(A.GiveLong('99999999999999'), A.GiveLong('9007199254740993'), A.GiveLong('9007199254740993') == 9007199254740993LL)", "99999999999999\t9007199254740993LL\ttrue")]
    [InlineData("print(A.GiveULong('18446744073709551615'), A.Show(A.GiveULong('12345678900000001')))", "18446744073709551615ULL\tUInt64 12345678900000001")]
    [InlineData("print(A.Str('守卫 é\\0z') == \"'守卫 é\\0z'\", #A.Same('守卫'), A.Same(('x'):rep(5000)) == ('x'):rep(5000))", "true\t6\ttrue")]
    [InlineData("print(A.Bytes('\\0A\\255'), A.GiveBytes() == '\\0A\\255')", "0041FF\ttrue")]
    [InlineData("print(A.Vec3({ x = 1, y = 2, z = 3 }), A.Vec2(Vector3(1, 2, 3)), A.Col({ r = 1, g = 0, b = 0.5 }), A.Show(Vector2(1, 2)))", "(1 2 3)\t(1 2)\t(1 0 0.5 1)\t(1 2)")]
    [InlineData("local v = A.GiveVector(); print(v, v.y, v + Vector3(1, 0, 1) * 2, v == Vector3(1, 2.5, -3), 2 * v - v == v, A.GiveColor())", "(1, 2.5, -3)\t2.5\t(3, 2.5, -1)\ttrue\ttrue\t(1, 0.5, 0, 1)")]
    [InlineData("print(A.Ints({ 3, 1.9 }), A.Names({ 'a', 'b' }), A.Lists({ { 1 }, {}, { 2, 3 } }))", "[Int32 3 Int32 1]\t['a' 'b']\t[[Single 1] [] [Single 2 Single 3]]")]
    [InlineData("print(table.concat(A.GiveList(), ' '), A.GiveEnum(), A.GiveTree().hp, A.GiveTree().names[2], A.GiveTree().names[3])", "3 1 2\t7\t7\tnil\tc")]
    [InlineData("local t, n = A.GiveNested(60), 0; while type(t) == 'table' do t, n = t[1], n + 1 end; print(t, n)", "core\t60")]
    [InlineData("local t, f = {}, function() end; print(A.Same(t) == t, A.Same(f) == f, A.Show({}), A.Show(f), A.Show(1))", "true\ttrue\tLuaTable\tLuaFunction\tDouble 1")]
    [InlineData("print(A.TypeName(S.Tower), A.Same(S.Tower) == S.Tower)", "Tower\ttrue")]
    public void ValuesArriveUnchanged(string script, string printed)
    {
        using var scripts = new Scripts();
        Assert.Equal(printed, scripts.Run(script));
    }

    /// <summary>
    /// Nothing is bent to fit: a number out of range, NaN, a string for a number, a missing field
    /// or an argument too many or too few refuses the call. Generic methods are not shown to
    /// scripts at all, hence the other message in the last row.
    /// </summary>
    [Theory]
    [InlineData("A.Int(5e9)")]
    [InlineData("A.Int(0/0)")]
    [InlineData("A.Int('1')")]
    [InlineData("A.Int(nil)")]
    [InlineData("A.Byte(-1)")]
    [InlineData("A.Bool(1)")]
    [InlineData("A.Str(1)")]
    [InlineData("A.ULong(-1LL)")]
    [InlineData("A.Vec3({ x = 1, y = 2 })")]
    [InlineData("A.Ints({ 1, 'x' })")]
    [InlineData("A.Tower(require('lpeg').P(1))")]
    [InlineData("A.Tower({})")]
    [InlineData("A.TypeName({})")]
    [InlineData("A.Long(1i)")]
    [InlineData("A.Int(1, 2)")]
    [InlineData("A.Int()")]
    [InlineData("A.Generic(1)", "attempt to call field 'Generic' (a nil value)")]
    public void WhatDoesNotFitIsRefused(string call, string? problem = null)
    {
        using var scripts = new Scripts();
        // Cuts the method's name out of the call: "A.Int(5e9)" gives "Int", from behind "A." up to
        // the bracket.
        var name = call[2..call.IndexOf('(')];
        Assert.Equal("Test0.lua:2: " + (problem ?? "invalid arguments to method: Motor.Tests.Shown.Api." + name), scripts.Fails(call).Message);
    }

    /// <summary>
    /// Covers which members scripts find, and under which names. SmallTower has no name of its own
    /// in S, yet its objects work as towers; the generic base of Cache gets a name built from its
    /// argument; internal methods and GetType are nil. In Form the number and kinds of arguments
    /// choose the overload: 1 takes int, 5e9 is too large and takes long, and 'a', 1, 1 leaves
    /// extra at its default of 4.
    /// </summary>
    [Theory]
    [InlineData("local t = S.Tower(4); print(t.Id, t.Name, t.Element, t.Next, t.Nothing, S.Tower.Kind, S.Nothing, tostring(S.Tower))", "4\ttower\t7\tnil\tnil\tstone\tnil\tMotor.Tests.Shown.Tower")]
    [InlineData("local t = S.Tower(4, 'a'); t.Name = 'b'; t.Next = t; t.Place = Vector3(1, 2, 3); t:Rename(t.Name .. 'c'); print(t.Next.Name, t.Place.z, t:Self() == t)", "bc\t3\ttrue")]
    [InlineData("S.Tower.Built = 3; S.Tower.Speed = 0.5; print(S.Tower.Built, S.Tower.Speed, S.Element.Fire, A.Version)", "3\t0.5\t7\t1.0")]
    [InlineData("print(S.Tower(1):Shout('!'), A.GiveSmall():Whisper(), S.TowerExtras.Shout(S.Tower(2), '?'))", "TOWER!\tsmall...\tTOWER?")]
    [InlineData("print(A.GiveSmall().Name, A.GiveSmall().Id, S.SmallTower, A.GiveUnshown(), A.GiveUnshown().Hidden)", "small\t3\tnil\tan unshown object\tnil")]
    [InlineData("print(S.Cache.Instance:GetStr('k'), S.Single_Motor_Tests_Shown_Cache.Instance == S.Cache.Instance)", "<k>\ttrue")]
    [InlineData("print(S.Tower(1).GetType, S.Tower(1).Secret, S.Tower.OnHit(print) == print, S.Sum(print) == print)", "nil\tnil\ttrue\ttrue")]
    [InlineData("print(A.Form('a'), A.Form(1), A.Form(5e9), A.Form('a', 1), A.Form('a', 1, 1), A.Form('a', 1, 1, 9))", "text\tint\tlong\ttext, int\textra 4\textra 9")]
    [InlineData("print(A.Form(Color(1, 0, 0), 'a', nil, 2), A.Form(), A.Form(true, nil))", "colour + ['a' none Double 2]\tany []\tany [yes none]")]
    [InlineData("print(A.Add(2, 3, function(a, b) return a * b end), A.Test(function(t) return t.Name == 'test' end))", "6\ttrue")]
    public void MembersHaveTheirNames(string script, string printed)
    {
        using var scripts = new Scripts();
        Assert.Equal(printed, scripts.Run(script));
    }

    /// <summary>
    /// Compares the whole message, so a change of wording or of the line number shows here. In the
    /// rows with IsDestroyed the object itself may still be passed to exists, A.Tower and A.Show;
    /// it is the use of its members that raises the error.
    /// </summary>
    [Theory]
    [InlineData("A.Version = '2'", "read-only: Motor.Tests.Shown.Api.Version")]
    [InlineData("S.Tower.Kind = 'x'", "read-only: Motor.Tests.Shown.Tower.Kind")]
    [InlineData("S.Tower(1).Power = 2", "read-only: Motor.Tests.Shown.Tower.Power")]
    [InlineData("S.Tower(1).Pwoer = 2", "no such field: Motor.Tests.Shown.Tower.Pwoer")]
    [InlineData("A.Show = 2", "read-only: Motor.Tests.Shown.Api.Show")]
    [InlineData("S.Tower(1).Name = 2", "invalid value for Motor.Tests.Shown.Tower.Name")]
    [InlineData("print(S.Tower.Name)", "Motor.Tests.Shown.Tower.Name needs an object")]
    [InlineData("A.Wrong()", "attempt to call field 'Wrong' (a nil value)")]
    [InlineData("S.Tower('x')", "invalid arguments to method: Motor.Tests.Shown.Tower")]
    [InlineData("A.Add(1, 2, nil)", "Motor.Tests.Shown.Api.Add: value 3 is nil or destroyed")]
    [InlineData("local t = S.Tower(1); t.IsDestroyed = true; print(exists(t), A.Tower(t), A.Show(t)); t:Rename('x')", "Motor.Tests.Shown.Tower.Rename: the object is destroyed")]
    [InlineData("local t = S.Tower(1); t.IsDestroyed = true; print(t.Name)", "Motor.Tests.Shown.Tower.Name: the object is destroyed")]
    public void MisuseNamesTheScriptsLine(string script, string problem)
    {
        using var scripts = new Scripts();
        Assert.Equal("Test0.lua:2: " + problem, scripts.Fails(script).Message);
    }

    [Fact]
    public void TheGameCallsScripts()
    {
        using var scripts = new Scripts();
        scripts.Run("""
            Starter = { Deep = { Init = function(...) print(select('#', ...), ...) end } }
            Base = { Who = function(self, greeting) print(greeting .. ' ' .. self.name) end, height = 7 }
            Panel = setmetatable({ name = 'panel', 10, 20, 30, b = true }, { __index = Base })
            function Twice(n) return n * 2 end
            """);
        var lua = scripts.Lua;

        // Call tells by its result whether the function was found, so a missing one is no error.
        // The script counts four arguments, which shows that the null at the end is not lost.
        Assert.True(lua.Call("Starter.Deep.Init", 1, null, "x", null));
        Assert.False(lua.Call("Starter.Nothing.Init"));
        // Who lies in Base and is reached through __index. A dotted path from the state does not
        // follow that, though panel.Call("Who") below does.
        Assert.Null(lua.Function("Panel.Who"));
        // An object array is spread into the arguments, so the script counts 2 and not 1.
        object?[] spread = [1, 2];
        lua.Call("Starter.Deep.Init", spread);
        Assert.Equal("4\t1\tnil\tx\tnil|2\t1\t2", scripts.Printed[^"4\t1\tnil\tx\tnil|2\t1\t2".Length..]);

        using var panel = lua.Table("Panel")!;
        Assert.True(panel.Call("Who", "hello"));
        Assert.False(panel.Call("Nobody"));
        Assert.EndsWith("|hello panel", scripts.Printed);
        panel.Set("name", "board");
        // Setting null removes the entry, so ToArray below ends after 20.
        panel.Set(3, null);
        // height is not in Panel itself; Get finds the 7 through __index, unlike the path lookup
        // above.
        Assert.Equal(("board", 7, null), (panel.Get<string>("name"), panel.Get<int>("height"), panel.Get<object>(3)));
        // Gives the numbered part alone, without name and b, and as doubles, since that is what
        // Lua numbers are.
        Assert.Equal([10.0, 20.0], panel.ToArray());
        Assert.Equal(true, panel.Entries()["b"]);

        using var twice = lua.Function("Twice")!;
        // Two handles to one Lua function: they compare as equal, which lets a list remove one by
        // the other, but each is disposed by itself.
        using var again = lua.Function("Twice")!;
        // The type asked for decides the conversion of the 42; as object it stays a double.
        Assert.Equal((42, 42.0, 42L), (twice.Call<int>(21), twice.Call<object>(21), twice.Call<long?>(21)));
        // A missing value gives the type's default, so int cannot tell it from a real 0, while
        // int? can.
        Assert.Equal((0, null), (panel.Get<int>("nothing"), panel.Get<int?>("nothing")));
        Assert.Equal(twice, again);
        Assert.True(new List<LuaFunction> { twice }.Remove(again));
        Assert.Throws<InvalidCastException>(() => twice.Call<string>(21));
        // Nine arguments are more than Call takes.
        Assert.Throws<ArgumentException>(() => twice.Call(1, 2, 3, 4, 5, 6, 7, 8, 9));
        again.Dispose();
        // A second Dispose does nothing; a call after it throws. The other handle, twice, is still
        // used below.
        again.Dispose();
        Assert.Throws<ObjectDisposedException>(() => again.Call());
        
        Exception? elsewhere = null;
        // A state belongs to the thread that made it. The exception is recorded inside the thread,
        // as it would otherwise end the process, and read after Join.
        var thread = new Thread(() => elsewhere = Record.Exception(() => twice.Call(1)));
        thread.Start();
        thread.Join();
        Assert.IsType<InvalidOperationException>(elsewhere);
    }

    [Fact]
    public void AScriptIsRequiredOnce()
    {
        // These files get no line of locals in front, unlike scripts given to Run, so their line
        // numbers are those of the text here.
        using var scripts = new Scripts(("Game/Row", "print('row'); return { 5 }"), ("Game/Bad", "print('bad')\nerror('broken')"), ("Game/Typo", "x = = 1"));

        // 'row' is printed once though the file is required twice: the second require gives back
        // the table from the first.
        Assert.Equal("row|5", scripts.Run("require 'Game/Row'; print(require('Game/Row')[1])"));
        Assert.Equal("Game/Bad.lua:2: broken", scripts.Fails("require 'Game/Bad'").Message);
        // A script that failed is not run again; the second require reports the earlier failure.
        Assert.Contains("'Game/Bad' failed before", scripts.Fails("require 'Game/Bad'").Message);
        Assert.StartsWith("Game/Typo.lua:1: ", scripts.Fails("require 'Game/Typo'").Message);
        // Here .NET requires the file itself, without a script around it, and gets a LuaException
        // as well.
        Assert.EndsWith("there is no script 'Game/None'", Assert.Throws<LuaException>(() => scripts.Lua.Require("Game/None")).Message);
    }
}
