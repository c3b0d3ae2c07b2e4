/*
 * Runs binding.lua once, in the constructor, with a table of C# functions as its argument, and
 * keeps the table of helpers it returns in Lua's registry. The other methods push a helper by its
 * reference and run it between lua.Begin and lua.Finish. Vectors are recognised by the address of
 * their metatable. References go back through Free, which only queues them when called on another
 * thread, until FreeForgotten runs.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>Starts binding.lua, gives it the C# functions that it builds on, and calls the helpers that it offers.</summary>
sealed unsafe class Binding
{
    /// <summary>
    /// Fields and Metatable are registry references. As the reference keeps the metatable alive,
    /// Address cannot pass to another table.
    /// </summary>
    readonly record struct Vector(int[] Fields, int Metatable, nint Address);

    readonly LuaState lua;
    readonly ConcurrentQueue<int> forgotten = [];
    /// <summary>
    /// In the order of Kind, starting at Vector2, since the methods below use the difference as
    /// index.
    /// </summary>
    readonly Vector[] vectors;
    readonly int helpers;
    readonly int makeClass;
    readonly int wide;
    readonly int isSigned;

    public Binding(LuaState lua, Func<string, byte[]?> read)
    {
        this.lua = lua;
        var L = lua.L;

        Load(Resource("binding"));
        lua_createtable(L, 0, 10);
        // Each of these functions leaves one value on the stack, so print pushes a nil.
        Give("print", lua => { lua.Print(Values.Text(lua.L, 1)); lua_pushnil(lua.L); });
        Give("read", lua => Values.PushBytes(lua.L, read(Values.Text(lua.L, 1))));
        Give("module", lua => Values.PushBytes(lua.L, Resource(Values.Text(lua.L, 1))));
        Give("proto", lua => Values.Push(lua, ProtoFile.Read(Values.Text(lua.L, 1))));
        Give("exists", lua => lua_pushboolean(lua.L, lua.Objects.Read(1) != null ? 1 : 0));
        Give("describe", lua => Values.Push(lua, lua.Objects.Read(1)?.ToString() ?? "destroyed object"));
        // A stack overflow would end the process, so the Lua side can ask first.
        Give("hasRoom", lua => lua_pushboolean(lua.L, RuntimeHelpers.TryEnsureSufficientExecutionStack() ? 1 : 0));
        Give("member", lua => lua.Classes.PushMember());
        Give("getter", lua => lua.Classes.PushGetter());
        Give("setter", lua => lua.Classes.PushSetter());
        Values.PushText(L, "folder");
        Values.PushText(L, AppContext.BaseDirectory);
        lua_rawset(L, -3);
        // The chunk from Load lies below the table, which is its one argument. On failure the
        // message lies on top instead of the helpers.
        if (lua_pcall(L, 1, 1, 0) != 0)
            throw new InvalidOperationException(Values.Text(L, -1));

        // Takes the helpers off the stack; each call of Reference below needs this one first.
        helpers = luaL_ref(L, Registry);
        Failed = Reference("failed");
        Require = Reference("require");
        Get = Reference("get");
        Set = Reference("set");
        makeClass = Reference("makeClass");
        wide = Reference("wide");
        isSigned = Reference("isSigned");
        vectors = [MakeVector("Vector2", "x", "y"), MakeVector("Vector3", "x", "y", "z"), MakeVector("Vector4", "x", "y", "z", "w"), MakeVector("Color", "r", "g", "b", "a")];
    }

    /// <summary>Helpers of binding.lua: what runs on an error, the scripts' require, and access to tables with their inheritance.</summary>
    public int Failed { get; }
    public int Require { get; }
    public int Get { get; }
    public int Set { get; }

    public int[] FieldsOf(Kind vector) => vectors[vector - Kind.Vector2].Fields;
    public int MetatableOf(Kind vector) => vectors[vector - Kind.Vector2].Metatable;

    /// <summary>Which vector a table is; <see cref="Kind.Any"/> when it is none.</summary>
    public Kind VectorKind(int index)
    {
        // Without a metatable nothing was pushed, so nothing has to be taken off.
        if (lua_getmetatable(lua.L, index) == 0)
            return Kind.Any;

        var metatable = (nint)lua_topointer(lua.L, -1);
        lua_settop(lua.L, -2);
        var found = Array.FindIndex(vectors, vector => vector.Address == metatable);
        return found < 0 ? Kind.Any : Kind.Vector2 + found;
    }

    /// <summary>Pushes one of LuaJIT's own 64-bit values.</summary>
    public void PushWide(long bits, bool isSigned)
    {
        // The helper makes a value of the wanted sign, and the bits are then written straight into
        // its memory. Passed as a Lua number, a double, they would be exact only up to 2^53. The
        // parameter isSigned hides the field of that name.
        var top = lua.Begin();
        lua.PushReference(wide);
        lua.Finish(top, [isSigned], 1);
        *(long*)lua_topointer(lua.L, -1) = bits;
        // Takes out the slot below the result, so that the stack has grown by the new value alone.
        lua_remove(lua.L, top + 1);
    }

    /// <summary>Whether a 64-bit value is signed; null when it is another kind of value.</summary>
    public bool? SignOf(int index)
    {
        // The index has to count from the bottom of the stack: one counted from the top would
        // shift with what is pushed here.
        var top = lua.Begin();
        lua.PushReference(isSigned);
        lua_pushvalue(lua.L, index);
        lua.Finish(top, [], 1, pushed: 1);
        return lua.Take<bool?>(top);
    }

    /// <summary>Makes the table of a class and what its objects have in common.</summary>
    public (int Table, int Metatable) MakeClass(int number, string name)
    {
        var top = lua.Begin();
        lua.PushReference(makeClass);
        lua.Finish(top, [number, name], 2);
        // The metatable is the second result and lies on top, so it is taken first.
        var metatable = luaL_ref(lua.L, Registry);
        var table = luaL_ref(lua.L, Registry);
        lua_settop(lua.L, top);
        return (table, metatable);
    }

    /// <summary>Gives back a reference. On another thread it is kept for <see cref="FreeForgotten"/>.</summary>
    public void Free(int reference)
    {
        // Finalizers of handles run on the garbage collector's thread, where Lua must not be
        // touched.
        if (!lua.IsOwnThread)
            forgotten.Enqueue(reference);
        else if (!lua.IsDisposed)
            luaL_unref(lua.L, Registry, reference);
    }

    /// <summary>
    /// Has to be called on the scripts' own thread.
    /// </summary>
    public void FreeForgotten()
    {
        while (forgotten.TryDequeue(out var reference))
            luaL_unref(lua.L, Registry, reference);
    }

    Vector MakeVector(string name, params string[] fields)
    {
        var metatable = Reference(name);
        lua.PushReference(metatable);
        var address = (nint)lua_topointer(lua.L, -1);
        lua_settop(lua.L, -2);
        return new Vector([.. fields.Select(Keep)], metatable, address);
    }

    int Keep(string text)
    {
        Values.PushText(lua.L, text);
        return luaL_ref(lua.L, Registry);
    }

    int Reference(string helper)
    {
        lua.PushReference(helpers);
        Values.PushText(lua.L, helper);
        // The value replaces the name; then the helpers are taken out from below it and luaL_ref
        // takes the value, which leaves the stack as it was.
        lua_rawget(lua.L, -2);
        lua_remove(lua.L, -2);
        return luaL_ref(lua.L, Registry);
    }

    /// <summary>
    /// Expects the table on top of the stack and leaves it there.
    /// </summary>
    void Give(string name, Action<LuaState> function)
    {
        Values.PushText(lua.L, name);
        lua.PushFunction(function);
        lua_rawset(lua.L, -3);
    }

    void Load(byte[] text)
    {
        // The equals sign makes Lua use the name as it stands. Guard skips stack levels whose name
        // starts with "binding", so the two belong together.
        fixed (byte* start = text, name = "=binding\0"u8)
        {
            if (luaL_loadbuffer(lua.L, start, (nuint)text.Length, name) != 0)
                throw new InvalidOperationException(Values.Text(lua.L, -1));
        }
    }

    static byte[] Resource(string name)
    {
        // The name has to be that of an embedded script: "binding" stands for
        // Motor.Lua.binding.lua.
        using var stream = typeof(Binding).Assembly.GetManifestResourceStream($"Motor.Lua.{name}.lua")!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        return text;
    }
}
