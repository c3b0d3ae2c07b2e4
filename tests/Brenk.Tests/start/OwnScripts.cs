using System.Text;

namespace Brenk.Tests;

/// <summary>Scripts that tests and measurements bring along, as if they were among the game's files.</summary>
public static class OwnScripts
{
    /// <summary>From now on it is found by that name.</summary>
    public static void Add(string name, string script)
    {
        var read = BrenkLua.handler;
        BrenkLua.handler = file => file == name ? Encoding.UTF8.GetBytes(script) : read(file);
    }

    public static void Run(string name, string script)
    {
        Add(name, script);
        LuaMgr.Instance.RequireFile(name);
    }
}
