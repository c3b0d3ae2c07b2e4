using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Brenk.Tests;

/// <summary>
/// Scripts find the game's classes and members by their names, which nothing else would keep. members.txt lists
/// them.
/// </summary>
[Collection(RunningGame.Collection)]
public class MemberTests
{
    const BindingFlags Visible = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    static readonly MethodInfo[] Extensions =
    [
        .. new[] { typeof(Gamer).Assembly, typeof(LuaMgr).Assembly }.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsDefined(typeof(LuaAttribute)) && type.IsDefined(typeof(ExtensionAttribute)))
            .SelectMany(type => type.GetMethods(Visible)).Where(method => method.IsDefined(typeof(ExtensionAttribute))),
    ];

    readonly LuaFunction mClassAt;

    public MemberTests(RunningGame game)
    {
        game.Run("function ClassAt(name) local at = _G for part in name:gmatch('[^.]+') do at = at and at[part] end return at end");
        mClassAt = LuaMgr.Instance.GetFunction("ClassAt")!;
    }

    [Fact]
    public void AreTheOnesThatTheListMarks()
    {
        var file = ListFile();
        var lines = File.ReadAllLines(file);
        var marked = Array.ConvertAll(lines, Mark);
        if (Environment.GetEnvironmentVariable("MARK") == "1")
        {
            File.WriteAllLines(file, marked);
            return;
        }

        var (before, now) = (Names(lines), Names(marked));
        TestContext.Current.TestOutputHelper?.WriteLine("Still missing: " + string.Join(" ", now.Where(name => !name.Contains('+'))));
        var gone = before.Where(name => name.Contains('+')).Except(now).ToArray();
        Assert.True(gone.Length == 0, "Scripts miss " + string.Join(", ", gone));
        var isNew = now.Except(before).ToArray();
        Assert.True(isNew.Length == 0, "Run this test with MARK=1: it marks what is new. " + string.Join(", ", isNew));
    }

    [Theory]
    [InlineData("Brenk.ExplorTargetCam")]
    [InlineData("Brenk.AttributeEffect")]
    [InlineData("Brenk.AttributeEmptyTower")]
    [InlineData("Brenk.BattleModel")]
    [InlineData("Brenk.Skill")]
    [InlineData("Brenk.GameSettings")]
    [InlineData("Brenk.UtilLua.UpdateLuaError")]
    public void SomeAreNotForScripts(string name) => Assert.Null(mClassAt.Call<object>(name));

    static string ListFile([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "members.txt");

    // "+Brenk.Cache.SaveInt", and the class by itself.
    static List<string> Names(string[] lines)
    {
        var names = new List<string>();
        foreach (var line in lines.Where(line => line != "" && line[0] != '#'))
        {
            var parts = line.Split(':', ' ').Where(part => part != "").ToArray();
            names.Add(parts[0]);
            names.AddRange(parts[1..].Select(member => (member[0] == '+' ? "+" : "") + parts[0].TrimStart('+') + "." + member.TrimStart('+')));
        }

        return names;
    }

    string Mark(string line)
    {
        if (line == "" || line[0] == '#')
            return line;

        var parts = line.Replace("+", "").Split(": ");
        var type = mClassAt.Call<Type>(parts[0]);
        parts[0] = (type == null ? "" : "+") + parts[0];
        if (parts.Length > 1)
            parts[1] = string.Join(' ', parts[1].Split(' ').Select(member => (type != null && Has(type, member) ? "+" : "") + member));
        return string.Join(": ", parts);
    }

    static bool Has(Type type, string member)
    {
        var name = member.TrimEnd('=');
        var isWritten = name != member;
        return type.GetMember(name, Visible).Any(found => found switch
        {
            PropertyInfo property => property.GetMethod is { IsPublic: true } getter && IsBuilt(getter) && (!isWritten || property.SetMethod is { IsPublic: true }),
            FieldInfo field => !isWritten || field is { IsLiteral: false, IsInitOnly: false },
            MethodInfo method => IsBuilt(method),
            _ => true,
        }) || Extensions.Any(method => method.Name == name && method.GetParameters()[0].ParameterType.IsAssignableFrom(type) && IsBuilt(method));
    }

    // Not one that only throws: such a body makes the exception and throws it.
    static bool IsBuilt(MethodInfo method) => method.GetMethodBody()?.GetILAsByteArray() is not { Length: 6 } body ||
        body[0] != OpCodes.Newobj.Value || body[5] != OpCodes.Throw.Value;
}
