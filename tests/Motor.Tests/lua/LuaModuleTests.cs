/*
 * Runs Lua scripts that require the modules and compares what they print or return. Messages are
 * described by Proto, which a script module hands to pb as text, and sample holds the bytes of one
 * unit that must come back unchanged. Broken copies of the same bytes must give an error that Lua
 * can catch. Struct and lpeg are tried with single scripts, each in a Scripts of its own.
 */
using Xunit;

namespace Motor.Tests;

/// <summary>The modules that scripts require: struct, pb and lpeg.</summary>
public class LuaModuleTests
{
    const string Proto = """
        syntax = "proto3";
        package game;
        enum Side { LEFT = 0; RIGHT = 4; }
        message Unit {
          int32 id = 1; int64 owner = 2; uint32 u = 3; uint64 big = 4; sint32 s = 5; sint64 wide = 6;
          fixed32 f32 = 7; fixed64 f64 = 8; sfixed32 sf32 = 9; sfixed64 sf64 = 10; float speed = 11; double exact = 12;
          bool alive = 13; string name = 14; bytes raw = 15; Side side = 16; Unit next = 17;
          repeated int32 path = 18; repeated string tags = 19; map<string, int32> stats = 20; optional int32 maybe = 21;
          repeated Unit children = 2000;
        }
        """;

    // A unit with every field set, as another implementation writes it.
    static readonly byte[] sample = Convert.FromHexString(
        "08FBFFFFFFFFFFFFFFFF0110FFFFFFFFFFFFFFEFFF0118FFFFFFFF0F20FFFFFFFFFFFFFFFFFF0128FFFFFFFF0F30FFFFFFFFFFFFFFFFFF013D00286B" +
        "EE41FFFFFFFFFFFFFFFF4DF9FFFFFF51FFFFFFFFFFFFDFFF5D0000C03F619A9999999999B93F68017206E5AE88E58DAB7A0200FF8001048A010608AC" +
        "02A8010092010E01FFFFFFFFFFFFFFFFFF01A08D069A0101619A0100A201080A02687010F0A204827D00827D09108080808080808002");

    [Fact]
    public void MessagesReadAndWriteAsElsewhere()
    {
        using var scripts = new Scripts(("Proto", "Text = [[" + Proto + "]]"));
        // Again leaves the decoded unit in the global Unit, which the scripts below look at, so it
        // has to be called before them.
        scripts.Run("require 'Proto'; pb = require 'pb'; pb.load(Text); function Again(bytes) Unit = pb.decode('game.Unit', bytes); return pb.encode('game.Unit', Unit) end");
        using var again = scripts.Lua.Function("Again")!;

        Assert.Equal(Convert.ToHexString(sample), Convert.ToHexString(again.Call<byte[]>(sample)!));
        // The owner is 2 to the power of 53 plus 1, which a double cannot hold; the wide numbers
        // therefore come as 64-bit integers, printed with LL or ULL.
        Assert.Equal("-5\t-9007199254740993LL\t4294967295\t18446744073709551615ULL\t-2147483648\t-9223372036854775808LL", scripts.Run("print(Unit.id, Unit.owner, Unit.u, Unit.big, Unit.s, Unit.wide)"));
        // An optional field that is absent is nil in u, while the 0 that was written in next is
        // kept as 0.
        Assert.Equal("守卫\t4\t0\t300\tnil\t-1\t2\t70000\t1.1258999068426e+15", scripts.Run("local u = Unit; print(u.name, u.side, u.next.maybe, u.next.id, u.maybe, u.path[2], #u.tags, u.stats.hp, tonumber(u.children[2].owner))"));
        Assert.Equal("0\t\tfalse\t0\tnil\t0", scripts.Run("local u = pb.decode('game.Unit', ''); print(u.id, u.name, u.alive, #u.path, u.next, u.side)"));
        // Field 16 with a plain number gives the key 16 * 8 = 128, written as 80 01, and RIGHT is
        // 4. Fields that are not set write nothing.
        Assert.Equal("8001" + "04", scripts.Run("print((pb.encode('game.Unit', { side = 'RIGHT' }):gsub('.', function(c) return ('%02X'):format(c:byte()) end)))"));
        // The names Test6 to Test8 count the scripts run so far, so another Run or Fails further
        // up would change the expected texts.
        Assert.Equal("Test6.lua:2: name must be a string, not a number", scripts.Fails("pb.encode('game.Unit', { name = 1 })").Message);
        Assert.Equal("Test7.lua:2: there is no message 'Unit'", scripts.Fails("pb.encode('Unit', {})").Message);
        Assert.StartsWith("Test8.lua:2: line 1: ", scripts.Fails("pb.load('message {')").Message);
    }

    [Fact]
    public void BrokenBytesAreAnErrorAndNothingWorse()
    {
        using var scripts = new Scripts(("Proto", "Text = [[" + Proto + "]]"));
        // The outer brackets keep only the second result of pcall: the unit if all went well, or
        // else the text of the error.
        scripts.Run("require 'Proto'; pb = require 'pb'; pb.load(Text); function Read(bytes) return (select(2, pcall(pb.decode, 'game.Unit', bytes))) end");
        using var read = scripts.Lua.Function("Read")!;
        var random = new Random(5);

        for (var i = 0; i < 3000; i++)
        {
            byte[] bytes = [.. sample];
            for (var changes = random.Next(1, 4); changes > 0; changes--)
                bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            // The bytes are also cut to a random length, from none to all. Damage may still leave
            // a readable unit, so only a text is checked.
            if (read.Call<object>(bytes[..random.Next(bytes.Length + 1)]) is string problem)
                Assert.Matches("^(broken|stack overflow)", problem);
        }
    }

    /// <summary>
    /// Unpack returns the next position after the values: the first row reads 45 bytes and ends
    /// with 46. The second writes 258 as 1 2, then a padding 0, then 2 1 in the other byte order.
    /// In the third, c0 takes its length 3 from the byte before it, and Lua keeps only the first
    /// result of a call that is not the last argument. The size in the fourth is 1 + 2 + 4 + 8 + 3
    /// + 1 = 19.
    /// </summary>
    [Theory]
    [InlineData("print(struct.unpack('<bBhHiIlLfds', struct.pack('<bBhHiIlLfds', -1, 255, -2, 65535, -3, 4294967295, -9007199254740993LL, 5, 0.5, 0.1, 'ab')))", "-1\t255\t-2\t65535\t-3\t4294967295\t-9007199254740993LL\t5\t0.5\t0.1\tab\t46")]
    [InlineData("print(struct.pack('>Hx<H', 258, 258):byte(1, -1))", "1\t2\t0\t2\t1")]
    [InlineData("print(struct.unpack('Bc0c2', '\\3abcde'), struct.unpack('B', 'abc', 3))", "abc\t99\t4")]
    [InlineData("print(struct.pack('c4', 'ab') == 'ab\\0\\0', struct.size('<bhilc3x'))", "true\t19")]
    [InlineData("print(pcall(struct.unpack, 'i', 'abc'), (pcall(struct.pack, 'i', 'x')), (pcall(struct.pack, 'q', 1)))", "false\tfalse\tfalse")]
    [InlineData("local f, d = struct.unpack('<fd', ('\\255'):rep(12)); print(f ~= f, d ~= d, struct.unpack('<fd', struct.pack('<fd', 1/0, -1/0)))", "true\ttrue\tinf\t-inf\t13")]
    [InlineData("local l = require 'lpeg'; print(l.match(l.C(l.R('09')^1) * -1, '123'))", "123")]
    public void StructAndLpegWork(string script, string printed)
    {
        using var scripts = new Scripts();
        Assert.Equal(printed, scripts.Run("local struct = require 'struct'; " + script));
    }
}
