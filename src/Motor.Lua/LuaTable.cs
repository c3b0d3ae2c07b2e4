using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>A table of the scripts.</summary>
public sealed class LuaTable : LuaHandle
{
    internal LuaTable(LuaState lua) : base(lua) { }

    /// <summary>Reads an entry, also one that the table inherits.</summary>
    public T? Get<T>(object key)
    {
        var top = Begin();
        PushEntry(top, key);
        return Lua.Take<T>(top);
    }

    public void Set(object key, object? value)
    {
        var top = Lua.Begin();
        Lua.PushReference(Lua.Binding.Set);
        Lua.Finish(top, [this, key, value], 0);
    }

    /// <summary>Calls table:name(values), also a function that the table inherits. False: there is no such function.</summary>
    public bool Call(string name, params ReadOnlySpan<object?> values)
    {
        var top = Begin();
        if (PushEntry(top, name) != Native.Function)
        {
            lua_settop(Lua.L, top);
            return false;
        }

        Push();
        Lua.Finish(top, values, 0, pushed: 1);
        return true;
    }

    /// <summary>The elements 1, 2, 3 ...</summary>
    public object?[] ToArray()
    {
        var top = Begin();
        var L = Lua.L;
        var elements = new object?[(int)lua_objlen(L, -1)];
        for (var i = 0; i < elements.Length; i++)
        {
            lua_rawgeti(L, top + 2, i + 1);
            elements[i] = Values.Read(Lua, top + 3);
            lua_settop(L, top + 2);
        }

        lua_settop(L, top);
        return elements;
    }

    /// <summary>All entries in Lua's order.</summary>
    public Dictionary<object, object?> Entries()
    {
        var top = Begin();
        var L = Lua.L;
        var entries = new Dictionary<object, object?>();
        lua_pushnil(L);
        while (lua_next(L, top + 2) != 0)
        {
            if (Values.Read(Lua, top + 3) is { } key)
                entries[key] = Values.Read(Lua, top + 4);
            lua_settop(L, top + 3);
        }

        lua_settop(L, top);
        return entries;
    }

    /// <summary>Replaces the table on top of the stack by one of its entries and gives the entry's type.</summary>
    int PushEntry(int top, object key)
    {
        var L = Lua.L;
        Lua.PushAll(top, [key]);
        lua_rawget(L, -2);
        if (lua_type(L, -1) == Nil && lua_getmetatable(L, -2) != 0)
        {
            lua_settop(L, top + 1);
            Lua.PushReference(Lua.Binding.Get);
            Lua.Finish(top, [this, key], 1);
        }
        else
        {
            lua_remove(L, top + 2);
        }

        return lua_type(L, -1);
    }
}
