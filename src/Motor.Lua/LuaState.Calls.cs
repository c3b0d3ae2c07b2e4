using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

// How calls cross between the game and its scripts, and errors with them.
public sealed unsafe partial class LuaState
{
    const int MostValues = 8;
    const int MostLevels = 100;

    // The state whose scripts run on this thread: a call from Lua brings only Lua's own pointer along.
    [ThreadStatic] static LuaState? running;

    readonly List<Action<LuaState>> functions = [];
    int level;
    Exception? thrown;

    /// <summary>Leaves a C# function on the stack. It finds its arguments from index 1 on and pushes one result.</summary>
    internal void PushFunction(Action<LuaState> function)
    {
        functions.Add(function);
        lua_pushnumber(L, functions.Count - 1);
        lua_pushcclosure(L, &Enter, 1);
    }

    /// <summary>Starts a call: the function comes next, then <see cref="Finish"/>. Gives the stack's height before it.</summary>
    internal int Begin()
    {
        Check();
        if (level == MostLevels)
            throw new InvalidOperationException($"Scripts and game call each other more than {MostLevels} levels deep.");
        if (level > 0)
            RuntimeHelpers.EnsureSufficientExecutionStack();

        var top = lua_gettop(L);
        PushReference(failed);
        return top;
    }

    /// <summary>Calls the function pushed after <see cref="Begin"/>, with the values already pushed and those given.</summary>
    internal void Finish(int top, ReadOnlySpan<object?> values, int results, int pushed = 0)
    {
        PushAll(top, values);
        Run(top, pushed + values.Length, results);
        if (results == 0)
            lua_settop(L, top);
    }

    /// <summary>Pushes values; if one cannot be pushed, the stack is cut back to where the call began.</summary>
    internal void PushAll(int top, ReadOnlySpan<object?> values)
    {
        try
        {
            if (values.Length > MostValues)
                throw new ArgumentException($"A script function takes up to {MostValues} values, not {values.Length}.");
            foreach (var value in values)
                Values.Push(this, value);
        }
        catch
        {
            lua_settop(L, top);
            throw;
        }
    }

    /// <summary>Gives the result that a call left, and ends it.</summary>
    internal T? Take<T>(int top)
    {
        var isNil = lua_type(L, top + 2) == Nil;
        var fits = Values.TryRead(this, top + 2, Shape<T>.Value, out var value);
        lua_settop(L, top);
        if (!fits && !isNil)
            throw new InvalidCastException($"The script's value is no {typeof(T).Name}.");
        return value is T found ? found : default;
    }

    void Run(int top, int arguments, int results)
    {
        var outer = running;
        running = this;
        level++;
        IsInScript = true;
        var status = lua_pcall(L, arguments, results, top + 1);
        IsInScript = false;
        level--;
        running = outer;

        var failure = status == 0 ? null : Failure(top);
        if (level == 0)
        {
            Calls++;
            thrown = null;
            guard.Settle();
        }

        if (failure != null)
            throw failure;
    }

    /// <summary>Makes an exception of what binding.lua noted about the error, or of a bare text when memory or stack ran out.</summary>
    LuaException Failure(int top)
    {
        var message = "";
        var trace = "";
        if (lua_type(L, -1) == Native.Table)
        {
            lua_rawgeti(L, -1, 1);
            lua_rawgeti(L, -2, 2);
            message = Values.Text(L, -2);
            trace = Values.Text(L, -1);
        }
        else if (lua_type(L, -1) == Native.Text)
        {
            message = Values.Text(L, -1);
        }

        lua_settop(L, top);
        var cause = thrown != null && message.EndsWith(thrown.Message, StringComparison.Ordinal) ? thrown : null;
        thrown = null;
        return new LuaException(guard.Explain(message), trace, cause);
    }

    /// <summary>
    /// The only way from Lua into C#. An exception must not travel on into Lua: it is reported as three results,
    /// of which binding.lua makes a Lua error.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Enter(nint L)
    {
        var lua = running!;
        var outer = lua.L;
        lua.L = L;
        lua.IsInScript = false;
        try
        {
            lua.functions[(int)lua_tonumber(L, FirstUpvalue)](lua);
            return 1;
        }
        catch (Exception e)
        {
            lua.thrown = e;
            lua_settop(L, 0);
            lua_pushnil(L);
            Values.PushText(L, e.Message);
            lua_pushboolean(L, e is LuaException ? 1 : 0);      // its text names a line already
            return 3;
        }
        finally
        {
            lua.L = outer;
            lua.IsInScript = true;
        }
    }
}
