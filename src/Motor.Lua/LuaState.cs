using System.Reflection;
using System.Runtime.CompilerServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>
/// The scripts' world: loads them, shows them the game's classes and calls them. Belongs to the thread that made it.
/// </summary>
public sealed unsafe partial class LuaState : IDisposable
{
    readonly int thread = Environment.CurrentManagedThreadId;
    readonly nint main;
    readonly Guard guard;
    readonly int failed;

    /// <param name="read">Gives a script's text by name, null when there is none.</param>
    public LuaState(Func<string, byte[]?> read)
    {
        Open();
        L = main = luaL_newstate();
        if (main == 0)
            throw new OutOfMemoryException("There is no memory for scripts.");

        luaL_openlibs(main);
        // Compiled loops cannot be stopped from outside, see Guard.
        luaJIT_setmode(main, 0, 0);

        Objects = new Objects(this);
        Classes = new Classes(this);
        Binding = new Binding(this, read);
        failed = Binding.Failed;
        guard = new Guard(this, main);
    }

    /// <summary>Takes what scripts print.</summary>
    public Action<string> Print { get; set; } = Console.WriteLine;

    /// <summary>Tells whether the game has destroyed an object; scripts then see nil.</summary>
    public Func<object, bool> IsGone { get; set; } = _ => false;

    /// <summary>A script that runs longer in one call is ended. Time in the game's own functions does not count.</summary>
    public float MostSeconds { get; set; } = 10;

    /// <summary>Told on another thread that a script cannot be ended; it names the script. Ends the program unless set.</summary>
    public Action<string> GiveUp { get; set; } = Environment.FailFast;

    /// <summary>A script that runs while all scripts together hold more is ended.</summary>
    public int MostMegabytes { get; set; } = 1024;

    /// <summary>The Lua stack in use: a coroutine has its own.</summary>
    internal nint L { get; private set; }

    internal Objects Objects { get; }
    internal Classes Classes { get; }
    internal Binding Binding { get; }
    internal bool IsDisposed { get; private set; }

    /// <summary>Whether the thread is in a script right now, not in a C# function that the script called.</summary>
    internal volatile bool IsInScript;

    /// <summary>Counts the game's calls, so that the guard can tell them apart.</summary>
    internal volatile int Calls;

    /// <summary>Shows the scripts every class of the assembly that is marked <see cref="LuaAttribute"/>.</summary>
    public void Add(Assembly assembly)
    {
        Check();
        Classes.Add(assembly);
    }

    /// <summary>Shows the scripts a class that cannot carry the mark.</summary>
    public void Add(Type type)
    {
        Check();
        Classes.Add(type);
    }

    /// <summary>Whether scripts can call a method of that name on the object.</summary>
    public bool Shows(object value, string method) => Classes.Shows(value, method);

    /// <summary>Runs a script once. Later calls do nothing, or throw again when it failed.</summary>
    public void Require(string name)
    {
        var top = Begin();
        PushReference(Binding.Require);
        Finish(top, [name], 0);
    }

    /// <summary>Calls a global function by its dotted name, "Starter.Init". False: there is no such function.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]      // see Native
    public bool Call(string name, params ReadOnlySpan<object?> values)
    {
        var top = Begin();
        if (PushGlobal(name) != Native.Function)
        {
            lua_settop(L, top);
            return false;
        }

        Finish(top, values, 0);
        return true;
    }

    /// <summary>A global function by its dotted name, null when there is none.</summary>
    public LuaFunction? Function(string name) => Global(name, Native.Function) as LuaFunction;

    /// <summary>A global table by its dotted name, null when there is none.</summary>
    public LuaTable? Table(string name) => Global(name, Native.Table) as LuaTable;

    /// <summary>Once a frame: lets go what nobody uses any more.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]      // see Native
    public void Tick()
    {
        Check();
        Binding.FreeForgotten();
        Objects.Sweep();
    }

    /// <summary>A full collection of the scripts' memory.</summary>
    public void Collect()
    {
        const int collect = 2;
        Check();
        Binding.FreeForgotten();
        lua_gc(L, collect, 0);
        Objects.SweepAll();
    }

    public void Dispose()
    {
        if (IsDisposed)
            return;

        Check();
        if (level > 0)
            throw new InvalidOperationException("Scripts cannot end their own state.");
        guard.Dispose();
        IsDisposed = true;
        lua_close(main);
    }

    /// <summary>Whether Lua may be touched from here.</summary>
    internal bool IsOwnThread => thread == Environment.CurrentManagedThreadId;

    internal void Check()
    {
        if (!IsOwnThread)
            throw new InvalidOperationException("Scripts belong to the thread that started them.");
        ObjectDisposedException.ThrowIf(IsDisposed, this);
    }

    internal void PushReference(int reference) => lua_rawgeti(L, Registry, reference);

    object? Global(string name, int type)
    {
        Check();
        var top = lua_gettop(L);
        var value = PushGlobal(name) == type ? Values.Read(this, lua_gettop(L)) : null;
        lua_settop(L, top);
        return value;
    }

    /// <summary>Pushes what a dotted name stands for, in the tables themselves, not in what they inherit. Gives its type.</summary>
    int PushGlobal(ReadOnlySpan<char> name)
    {
        lua_pushvalue(L, Globals);
        while (lua_type(L, -1) == Native.Table)
        {
            var dot = name.IndexOf('.');
            Values.PushText(L, dot < 0 ? name : name[..dot]);
            lua_rawget(L, -2);
            lua_remove(L, -2);
            if (dot < 0)
                return lua_type(L, -1);
            name = name[(dot + 1)..];
        }

        lua_settop(L, -2);
        lua_pushnil(L);
        return Nil;
    }
}
