using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

[assembly: DisableRuntimeMarshalling]

namespace Motor.Lua;

/// <summary>
/// LuaJIT's own functions. Four rules keep the process alive, because a Lua error finds no way through C#:
/// call only what cannot raise an error, the rest through <see cref="lua_pcall"/>; never give <see cref="lua_rawset"/>
/// nil or not-a-number as a key; keep at most 20 values on the stack, whatever the data; and mark as
/// SuppressGCTransition only what neither allocates nor runs Lua. When .NET improves a method that calls such a function,
/// it looks for the library at once and ends the process if there is none; so what the game calls "if there are scripts"
/// must not be drawn into its own methods (NoInlining).
/// </summary>
static unsafe class Native
{
    const string Library = "luajit";

    public const int Registry = -10000;
    public const int Globals = -10002;
    public const int FirstUpvalue = Globals - 1;

    public const int None = -1, Nil = 0, Boolean = 1, Number = 3, Text = 4, Table = 5, Function = 6, Userdata = 7, Wide = 10;

    static readonly Lock opening = new();
    static nint library;

    static string FileName =>
        OperatingSystem.IsWindows() ? "lua51.dll" : OperatingSystem.IsMacOS() ? "libluajit-5.1.2.dylib" : "libluajit-5.1.so.2";

    static string HowToInstall =>
        OperatingSystem.IsWindows() ? "put it beside the program" : OperatingSystem.IsMacOS() ? "brew install luajit" : "apt install libluajit-5.1-2";

    // The compiler looks for functions without a transition when it compiles their callers: maybe long before the first call.
#pragma warning disable CA2255      // no program could do this in time
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Prepare() => NativeLibrary.SetDllImportResolver(typeof(Native).Assembly, (name, _, _) => name == Library ? Load() : 0);

    /// <summary>Opens LuaJIT, once for the whole process.</summary>
    public static void Open()
    {
        if (Load() == 0)
            throw new DllNotFoundException($"LuaJIT is missing ({FileName}): {HowToInstall}.");
    }

    static nint Load()
    {
        lock (opening)
            return library != 0 ? library : library = Find();
    }

    public static nint Address(string function) => NativeLibrary.GetExport(library, function);

    static nint Find()
    {
        string[] places = [Path.Combine(AppContext.BaseDirectory, FileName), FileName, "/opt/homebrew/lib/" + FileName, "/usr/local/lib/" + FileName];
        foreach (var place in places)
        {
            var found = OperatingSystem.IsWindows() ? NativeLibrary.TryLoad(place, out var handle) ? handle : 0 : OpenForAll(place);
            if (found != 0)
                return found;
        }

        return 0;
    }

    // lpeg looks for Lua's functions among the symbols that are open to the whole process. .NET would keep them private.
    static nint OpenForAll(string path)
    {
        const int now = 2;
        var global = OperatingSystem.IsMacOS() ? 8 : 0x100;
        var system = NativeLibrary.Load(OperatingSystem.IsMacOS() ? "libSystem.dylib" : "libc.so.6");
        var open = (delegate* unmanaged[Cdecl]<byte*, int, nint>)NativeLibrary.GetExport(system, "dlopen");
        fixed (byte* name = System.Text.Encoding.UTF8.GetBytes(path + '\0'))
            return open(name, now | global);
    }

    [DllImport(Library)] public static extern nint luaL_newstate();
    [DllImport(Library)] public static extern void luaL_openlibs(nint L);
    [DllImport(Library)] public static extern int luaJIT_setmode(nint L, int index, int mode);
    [DllImport(Library)] public static extern void lua_close(nint L);
    [DllImport(Library)] public static extern int luaL_loadbuffer(nint L, byte* text, nuint length, byte* name);
    [DllImport(Library)] public static extern int lua_pcall(nint L, int arguments, int results, int handler);
    [DllImport(Library)] public static extern int lua_gc(nint L, int what, int data);
    [DllImport(Library)] public static extern int lua_sethook(nint L, nint hook, int mask, int count);

    [DllImport(Library)] public static extern int lua_getstack(nint L, int level, byte* record);
    [DllImport(Library)] public static extern int lua_getinfo(nint L, byte* what, byte* record);

    [DllImport(Library)] public static extern int luaL_ref(nint L, int table);
    [DllImport(Library)] public static extern void luaL_unref(nint L, int table, int reference);
    [DllImport(Library)] public static extern void lua_createtable(nint L, int elements, int fields);
    [DllImport(Library)] public static extern void* lua_newuserdata(nint L, nuint size);
    [DllImport(Library)] public static extern int lua_setmetatable(nint L, int index);
    [DllImport(Library)] public static extern void lua_pushlstring(nint L, byte* text, nuint length);
    [DllImport(Library)] public static extern void lua_pushcclosure(nint L, delegate* unmanaged[Cdecl]<nint, int> function, int upvalues);
    [DllImport(Library)] public static extern void lua_rawset(nint L, int index);
    [DllImport(Library)] public static extern void lua_rawseti(nint L, int index, int key);
    [DllImport(Library)] public static extern int lua_next(nint L, int index);

    [DllImport(Library), SuppressGCTransition] public static extern int lua_gettop(nint L);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_settop(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushvalue(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_remove(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_insert(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_type(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern double lua_tonumber(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_toboolean(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern byte* lua_tolstring(nint L, int index, nuint* length);
    [DllImport(Library), SuppressGCTransition] public static extern void* lua_touserdata(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void* lua_topointer(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern nuint lua_objlen(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_getmetatable(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_rawget(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_rawgeti(nint L, int index, int key);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushnil(nint L);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushnumber(nint L, double number);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushboolean(nint L, int value);
}
