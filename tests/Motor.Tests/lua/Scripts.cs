using Xunit;
using System.Text;
using Motor.Lua;

namespace Motor.Tests;

/// <summary>One state with the tests' classes; notes what scripts print.</summary>
sealed class Scripts : IDisposable
{
    readonly StringBuilder printed = new();

    public Scripts(params (string Name, string Text)[] files)
    {
        Files = files.ToDictionary(file => file.Name, file => Encoding.UTF8.GetBytes(file.Text));
        Lua = new LuaState(Files.GetValueOrDefault)
        {
            Print = text => printed.Append(printed.Length == 0 ? "" : "|").Append(text),
            IsGone = value => value is Shown.Tower { IsDestroyed: true },
        };
        Lua.Add(typeof(Scripts).Assembly);
    }

    public LuaState Lua { get; }

    /// <summary>What the last script printed, lines parted by "|".</summary>
    public string Printed => printed.ToString();

    public Dictionary<string, byte[]> Files { get; }

    /// <summary>Runs a script and gives what it printed, lines parted by "|".</summary>
    public string Run(string script)
    {
        var name = "Test" + Files.Count;
        Files[name] = Encoding.UTF8.GetBytes("local A, S = Motor.Tests.Shown.Api, Motor.Tests.Shown\n" + script);
        printed.Clear();
        Lua.Require(name);
        return printed.ToString();
    }

    public LuaException Fails(string script) => Assert.Throws<LuaException>(() => Run(script));

    public void Dispose() => Lua.Dispose();
}
