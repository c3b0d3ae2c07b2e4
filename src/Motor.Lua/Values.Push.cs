/*
 * Puts C# values on top of the Lua stack. Push picks the way by runtime type: common types have a
 * case of their own, and the rest goes to PushOther, which chooses between a number, a class
 * table, a copied table and an object. PushList and PushEntries copy collections, and hand each
 * part to PushPart, which calls Push again. These methods count on a push leaving one value on top
 * and everything below it unchanged, since they address their table relative to the top.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Motor.Maths;
using static Motor.Lua.Native;

namespace Motor.Lua;

// From C# to Lua.
static unsafe partial class Values
{
    // Beyond these Lua writes a number with an exponent, and beyond 2^53 it would lose digits.
    const long MostPlain = 99_999_999_999_999;

    public static void Push(LuaState lua, object? value)
    {
        var L = lua.L;
        switch (value)
        {
            case null: lua_pushnil(L); break;
            case int number: lua_pushnumber(L, number); break;
            case float number: lua_pushnumber(L, number); break;
            case double number: lua_pushnumber(L, number); break;
            case bool flag: lua_pushboolean(L, flag ? 1 : 0); break;
            case string text: PushText(L, text); break;
            case Vector3 v: PushVector(lua, Kind.Vector3, v.X, v.Y, v.Z, 0); break;
            case Vector2 v: PushVector(lua, Kind.Vector2, v.X, v.Y, 0, 0); break;
            case Vector4 v: PushVector(lua, Kind.Vector4, v.X, v.Y, v.Z, v.W); break;
            case Color c: PushVector(lua, Kind.Color, c.R, c.G, c.B, c.A); break;
            // Wider values fall through to the next two cases, which hand all 64 bits to PushWide.
            case long and >= -MostPlain and <= MostPlain or ulong and <= MostPlain: lua_pushnumber(L, Convert.ToDouble(value, null)); break;
            case long number: lua.Binding.PushWide(number, isSigned: true); break;
            // The cast keeps the bits: ulong.MaxValue travels as -1, and isSigned: false tells how
            // to read it.
            case ulong number: lua.Binding.PushWide((long)number, isSigned: false); break;
            // An array of bytes is an IList too; without this case PushOther could make it a table
            // of numbers instead of a Lua string.
            case byte[] bytes: PushBytes(L, bytes); break;
            case LuaHandle handle: PushHandle(lua, handle); break;
            default: PushOther(lua, value); break;
        }
    }

    static void PushHandle(LuaState lua, LuaHandle handle)
    {
        if (handle.Lua != lua)
            throw new ArgumentException("A script's function or table cannot go to another state.");
        handle.Push();
    }

    static void PushOther(LuaState lua, object value)
    {
        if (lua.Objects.TryPush(value))
            return;

        // The range of type codes covers the integers, float, double and decimal, but neither bool
        // nor char. Here it serves those without a case in Push, such as byte or decimal.
        if (value is Enum || Type.GetTypeCode(value.GetType()) is >= TypeCode.SByte and <= TypeCode.Decimal)
            lua_pushnumber(lua.L, Convert.ToDouble(value, CultureInfo.InvariantCulture));
        else if (value is Type type && lua.Classes.TryPushTable(type))
            return;
        else if (value is IDictionary entries && !lua.Classes.IsShown(value))
            PushEntries(lua, entries);
        else if (value is IList list && !lua.Classes.IsShown(value))
            PushList(lua, list);
        else
            lua.Objects.PushNew(value);
    }

    /// <summary>
    /// The table is a copy, so later changes on either side don't reach the other. Item 0 goes to
    /// index 1, and a null leaves a hole: [5, null, 7] sets only 1 and 3.
    /// </summary>
    static void PushList(LuaState lua, IList list)
    {
        lua_createtable(lua.L, list.Count, 0);
        for (var i = 0; i < list.Count; i++)
        {
            PushPart(lua, list[i]);
            lua_rawseti(lua.L, -2, i + 1);
        }
    }

    static void PushEntries(LuaState lua, IDictionary entries)
    {
        var L = lua.L;
        lua_createtable(L, 0, entries.Count);
        foreach (DictionaryEntry entry in entries)
        {
            // The value goes before the key because PushPart may set the table aside, and for that
            // the table has to be on top.
            PushPart(lua, entry.Value);
            Push(lua, entry.Key);
            // Lua raises an error for a key that is nil or NaN, so such an entry is left out.
            if (lua_type(L, -1) == Nil || double.IsNaN(lua_tonumber(L, -1)))       // a destroyed object is nil
            {
                // Drops key and value, which leaves the table on top for the next entry.
                lua_settop(L, -3);
                continue;
            }

            // lua_rawset expects the key below the value, so the two change places.
            lua_insert(L, -2);
            lua_rawset(L, -3);
        }
    }

    /// <summary>
    /// Pushes a part of the table on top. A part that is a table itself is made while the outer one waits aside:
    /// the stack has room for 20 values, and lists may be nested deeper.
    /// </summary>
    static void PushPart(LuaState lua, object? part)
    {
        if (part is not (IList or IDictionary))
        {
            Push(lua, part);
            return;
        }

        // Throws an exception that can be caught, where running out of stack would end the
        // process.
        RuntimeHelpers.EnsureSufficientExecutionStack();        // a list that contains itself
        // luaL_ref takes the outer table off the stack, so the depth of nesting costs no Lua stack
        // slots.
        var outer = luaL_ref(lua.L, Registry);
        try
        {
            Push(lua, part);
            // The outer table comes back above the finished part and is then moved below it, as
            // the callers expect.
            lua.PushReference(outer);
            lua_insert(lua.L, -2);
        }
        finally
        {
            // Also runs when the part fails; otherwise the registry would keep the outer table
            // alive.
            luaL_unref(lua.L, Registry, outer);
        }
    }

    /// <summary>
    /// The number of field names decides how many of the four values are used, so the zeros passed
    /// for a Vector2 are ignored. Names are pushed by reference, which spares making their strings
    /// each time.
    /// </summary>
    public static void PushVector(LuaState lua, Kind kind, float a, float b, float c, float d)
    {
        var L = lua.L;
        var names = lua.Binding.FieldsOf(kind);
        lua_createtable(L, 0, names.Length);
        for (var i = 0; i < names.Length; i++)
        {
            lua.PushReference(names[i]);
            lua_pushnumber(L, i switch { 0 => a, 1 => b, 2 => c, _ => d });
            lua_rawset(L, -3);
        }

        lua.PushReference(lua.Binding.MetatableOf(kind));
        lua_setmetatable(L, -2);
    }

    public static void PushBytes(nint L, byte[]? bytes)
    {
        if (bytes == null)
        {
            lua_pushnil(L);
            return;
        }

        // Lua copies the bytes, so the array is pinned only for the call. An empty array becomes
        // an empty string, not nil.
        fixed (byte* start = bytes)
            lua_pushlstring(L, start, (nuint)bytes.Length);
    }

    [SkipLocalsInit]
    public static void PushText(nint L, ReadOnlySpan<char> text)
    {
        const int small = 512;
        // The bound is three bytes for each char and three more: 169 chars need at most 510 and
        // stay on the stack, 170 give 513 and rent an array.
        var most = Encoding.UTF8.GetMaxByteCount(text.Length);
        var rented = most > small ? ArrayPool<byte>.Shared.Rent(most) : null;
        var bytes = rented ?? stackalloc byte[small];
        var length = Encoding.UTF8.GetBytes(text, bytes);
        // Only the first length bytes were written; the rest of the buffer holds leftovers and
        // must not be passed on.
        fixed (byte* start = bytes)
            lua_pushlstring(L, start, (nuint)length);
        if (rented != null)
            ArrayPool<byte>.Shared.Return(rented);
    }
}
