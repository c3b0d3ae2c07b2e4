/*
 * Calls a script's function from C#: Begin puts it on the stack, Finish passes the values and runs
 * it, and Take reads the result if one was asked for.
 */
using System.Runtime.CompilerServices;

namespace Motor.Lua;

/// <summary>A function of the scripts.</summary>
public sealed class LuaFunction : LuaHandle
{
    /// <summary>
    /// The function has to lie on top of the stack.
    /// </summary>
    internal LuaFunction(LuaState lua) : base(lua) { }

    [MethodImpl(MethodImplOptions.NoInlining)]      // see Native
    public void Call(params ReadOnlySpan<object?> values)
    {
        var top = Begin();
        Lua.Finish(top, values, 0);
    }

    /// <summary>Gives the function's first result.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public T? Call<T>(params ReadOnlySpan<object?> values)
    {
        var top = Begin();
        Lua.Finish(top, values, 1);
        return Lua.Take<T>(top);
    }
}
