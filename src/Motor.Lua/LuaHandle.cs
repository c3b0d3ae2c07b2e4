using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>
/// Keeps a function or table of the scripts alive until it is disposed. Two handles of the same one are equal.
/// A forgotten handle is freed some time after the garbage collector found it.
/// </summary>
public abstract unsafe class LuaHandle : IDisposable, IEquatable<LuaHandle>
{
    readonly nint address;
    int reference;

    /// <summary>Takes the value that lies on top of the stack.</summary>
    private protected LuaHandle(LuaState lua)
    {
        Lua = lua;
        address = (nint)lua_topointer(lua.L, -1);
        reference = luaL_ref(lua.L, Registry);
    }

    ~LuaHandle() => Free();

    public bool IsDisposed => reference == 0 || Lua.IsDisposed;

    internal LuaState Lua { get; }

    /// <summary>On another thread than the scripts' own this takes effect at the next <see cref="LuaState.Tick"/>.</summary>
    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    // Lua may give the address of a freed value to a new one, so only living handles are compared by it.
    public bool Equals(LuaHandle? other) =>
        ReferenceEquals(this, other) || (other != null && address == other.address && Lua == other.Lua && !IsDisposed && !other.IsDisposed);

    public override bool Equals(object? other) => Equals(other as LuaHandle);
    public override int GetHashCode() => address.GetHashCode();

    internal void Push()
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        Lua.PushReference(reference);
    }

    /// <summary>Starts a call into Lua with this handle's value on the stack.</summary>
    private protected int Begin()
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        var top = Lua.Begin();
        Lua.PushReference(reference);
        return top;
    }

    void Free()
    {
        var freed = Interlocked.Exchange(ref reference, 0);
        if (freed != 0)
            Lua.Binding.Free(freed);
    }
}
