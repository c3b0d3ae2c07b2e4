using System.Runtime.InteropServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>
/// Ends scripts that never end or fill the memory. A timer looks ten times a second; when it has seen one call in
/// scripts for too long, it sets a hook, and the script's next step raises an error. The hook stays until the game's
/// call has returned, so a script cannot catch the error and go on. Lua's own functions know no hook: one that searches a
/// text for ever can only end with the program.
/// </summary>
sealed class Guard : IDisposable
{
    const float Interval = 0.1f;

    readonly Lock gate = new();
    readonly LuaState lua;
    readonly nint main;
    readonly Timer timer;
    int seen;
    float spent, stuck;
    bool isClosed;
    volatile string? reason;

    public Guard(LuaState lua, nint main)
    {
        this.lua = lua;
        this.main = main;
        timer = new Timer(_ => Look(), null, TimeSpan.FromSeconds(Interval), TimeSpan.FromSeconds(Interval));
    }

    /// <summary>After each call from the game: makes the next one possible if this one was ended.</summary>
    public void Settle()
    {
        if (reason == null)
            return;

        lock (gate)
        {
            lua_sethook(main, 0, 0, 0);
            reason = null;
        }

        lua.Collect();
    }

    /// <summary>The hook's error is the character 3, see <see cref="End"/>.</summary>
    public string Explain(string message) =>
        reason is not { } text ? message : message.EndsWith('\x03') ? message[..^1] + text : text;

    public void Dispose()
    {
        lock (gate)
            isClosed = true;
        timer.Dispose();
    }

    void Look()
    {
        lock (gate)
        {
            if (isClosed || !lua.IsInScript)
                return;

            if (reason != null)
            {
                stuck += Interval;
                if (stuck > lua.MostSeconds / 2)
                    GiveUp();
                return;
            }

            if (seen != lua.Calls)
                (seen, spent) = (lua.Calls, 0);
            spent += Interval;

            if (spent > lua.MostSeconds)
                End($"the script ran for more than {lua.MostSeconds} seconds");
            else if (Megabytes() > lua.MostMegabytes)
                End($"the scripts hold more than {lua.MostMegabytes} MB");
        }
    }

    void GiveUp()
    {
        stuck = 0;
        lua.GiveUp($"{Place()}: {reason} and cannot be ended.");
    }

    // The script's thread stands in one function, so its stack can be read from here.
    unsafe string Place()
    {
        const int size = 256, line = 40, file = 56;     // of the record that Lua fills

        var record = stackalloc byte[size];
        for (var level = 0; lua_getstack(main, level, record) != 0; level++)
        {
            fixed (byte* what = "Sl\0"u8)
                lua_getinfo(main, what, record);
            if (*(int*)(record + line) > 0 && Marshal.PtrToStringUTF8((nint)(record + file)) is { } name && !name.StartsWith("binding", StringComparison.Ordinal))
                return $"{name}:{*(int*)(record + line)}";
        }

        return "a script";
    }

    int Megabytes()
    {
        const int count = 3;
        return lua_gc(main, count, 0) / 1024;
    }

    /// <summary>
    /// A Lua error cannot cross C#, so the hook is LuaJIT's own luaL_error(state, text). As text it gets the record of
    /// the event, which begins with the number 3.
    /// </summary>
    void End(string why)
    {
        const int everyStep = 8;

        // Either this sees that the call has returned, or the call sees the reason and waits at the gate in Settle.
        (reason, stuck) = (why, 0);
        Interlocked.MemoryBarrierProcessWide();
        if (seen == lua.Calls)
            lua_sethook(main, Address("luaL_error"), everyStep, 1);
        else
            reason = null;
    }
}
