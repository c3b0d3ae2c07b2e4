using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Motor.Maths;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>Every rule for values that cross between C# and Lua. An index counts from the bottom of the stack.</summary>
static unsafe class Values
{
    // Beyond these Lua writes a number with an exponent, and beyond 2^53 it would lose digits.
    const long MostPlain = 99_999_999_999_999;

    static readonly object yes = true;
    static readonly object no = false;

    /// <summary>Reads a value for a place of any type.</summary>
    public static object? Read(LuaState lua, int index)
    {
        TryRead(lua, index, Shape<object>.Value, out var value);
        return value;
    }

    /// <summary>Reads a value for a place of a given type. False: it does not fit there.</summary>
    public static bool TryRead(LuaState lua, int index, Shape shape, out object? value)
    {
        var L = lua.L;
        value = null;
        switch (lua_type(L, index))
        {
            case Number:
                return TryNumber(lua_tonumber(L, index), shape, out value);

            case Native.Text when shape.Kind is Kind.Text or Kind.Any:
                value = Encoding.UTF8.GetString(Bytes(L, index));
                return true;

            case Native.Text when shape.Kind == Kind.Bytes:
                value = Bytes(L, index).ToArray();
                return true;

            case Native.Boolean when shape.Kind is Kind.Boolean or Kind.Any:
                value = lua_toboolean(L, index) != 0 ? yes : no;
                return true;

            case Userdata:
                value = lua.Objects.Read(index);
                return value == null ? shape.TakesNil && lua.Objects.Holds(index) : shape.Type.IsInstanceOfType(value);

            case Native.Table:
                return TryTable(lua, index, shape, out value);

            case Native.Function when shape.Kind is Kind.Function or Kind.Any or Kind.Callback:
                lua_pushvalue(L, index);
                var function = new LuaFunction(lua);
                value = shape.Kind == Kind.Callback ? Delegate.CreateDelegate(shape.Type, new Callback(function), shape.Callback!) : function;
                return true;

            case Wide:
                return TryWide(lua, index, shape, out value);

            case Nil or None:
                return shape.TakesNil;

            default:
                return false;
        }
    }

    static bool TryNumber(double number, Shape shape, out object? value)
    {
        value = shape.Kind switch
        {
            Kind.Int when number is > int.MinValue - 1.0 and < int.MaxValue + 1.0 => (int)number,
            Kind.Float => (float)number,
            Kind.Double or Kind.Any => number,
            Kind.Enumeration when IsLong(number) => Enum.ToObject(shape.Type, (long)number),
            Kind.Long when IsLong(number) => (long)number,
            Kind.ULong when number is > -1 and < ulong.MaxValue => (ulong)number,
            Kind.Whole => Type.GetTypeCode(shape.Type) switch
            {
                TypeCode.Byte when number is > -1 and < byte.MaxValue + 1 => (byte)number,
                TypeCode.SByte when number is > sbyte.MinValue - 1 and < sbyte.MaxValue + 1 => (sbyte)number,
                TypeCode.Int16 when number is > short.MinValue - 1 and < short.MaxValue + 1 => (short)number,
                TypeCode.UInt16 when number is > -1 and < ushort.MaxValue + 1 => (ushort)number,
                TypeCode.UInt32 when number is > -1 and < uint.MaxValue + 1.0 => (uint)number,
                _ => null,
            },
            _ => null,
        };
        return value != null;
    }

    static bool IsLong(double number) => number is >= long.MinValue and < long.MaxValue;

    static bool TryTable(LuaState lua, int index, Shape shape, out object? value)
    {
        var kind = shape.Kind == Kind.Any ? lua.Binding.VectorKind(index) : shape.Kind;
        value = null;
        switch (kind)
        {
            case Kind.Any or Kind.Table:
                lua_pushvalue(lua.L, index);
                value = new LuaTable(lua);
                return true;

            case Kind.Vector2 or Kind.Vector3 or Kind.Vector4 or Kind.Color:
                return TryVector(lua, index, kind, out value);

            case Kind.List:
                return TryList(lua, index, shape, out value);

            case Kind.Type:
                value = lua.Classes.TypeOf(index);
                return value != null;

            default:
                return false;
        }
    }

    static bool TryVector(LuaState lua, int index, Kind kind, out object? value)
    {
        var L = lua.L;
        var names = lua.Binding.FieldsOf(kind);
        var n = stackalloc float[4];
        value = null;
        for (var i = 0; i < names.Length; i++)
        {
            lua.PushReference(names[i]);
            lua_rawget(L, index);
            var isNumber = lua_type(L, -1) == Number;
            n[i] = isNumber ? (float)lua_tonumber(L, -1) : 1;
            lua_settop(L, -2);
            if (!isNumber && !(kind == Kind.Color && i == 3))
                return false;
        }

        value = kind switch
        {
            Kind.Vector2 => new Vector2(n[0], n[1]),
            Kind.Vector3 => new Vector3(n[0], n[1], n[2]),
            Kind.Vector4 => new Vector4(n[0], n[1], n[2], n[3]),
            _ => (object)new Color(n[0], n[1], n[2], n[3]),
        };
        return true;
    }

    static bool TryList(LuaState lua, int index, Shape shape, out object? value)
    {
        var L = lua.L;
        var element = shape.Element!;
        var count = (int)lua_objlen(L, index);
        var array = Array.CreateInstance(element.Type, count);
        value = null;
        for (var i = 0; i < count; i++)
        {
            lua_rawgeti(L, index, i + 1);
            var fits = TryRead(lua, lua_gettop(L), element, out var item);
            lua_settop(L, -2);
            if (!fits)
                return false;
            array.SetValue(item, i);
        }

        value = shape.Type.IsArray || shape.Type.IsAssignableFrom(array.GetType()) ? array : Activator.CreateInstance(shape.Type, array);
        return true;
    }

    static bool TryWide(LuaState lua, int index, Shape shape, out object? value)
    {
        value = null;
        if (lua.Binding.SignOf(index) is not { } isSigned)
            return false;

        var bits = *(long*)lua_topointer(lua.L, index);
        value = shape.Kind switch
        {
            Kind.Any => isSigned ? bits : (object)(ulong)bits,
            Kind.Long when isSigned || bits >= 0 => bits,
            Kind.ULong when !isSigned || bits >= 0 => (ulong)bits,
            _ => null,
        };
        return value != null;
    }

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
            case long and >= -MostPlain and <= MostPlain or ulong and <= MostPlain: lua_pushnumber(L, Convert.ToDouble(value, null)); break;
            case long number: lua.Binding.PushWide(number, isSigned: true); break;
            case ulong number: lua.Binding.PushWide((long)number, isSigned: false); break;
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
            PushPart(lua, entry.Value);
            Push(lua, entry.Key);
            if (lua_type(L, -1) == Nil || double.IsNaN(lua_tonumber(L, -1)))       // a destroyed object is nil
            {
                lua_settop(L, -3);
                continue;
            }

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

        RuntimeHelpers.EnsureSufficientExecutionStack();        // a list that contains itself
        var outer = luaL_ref(lua.L, Registry);
        try
        {
            Push(lua, part);
            lua.PushReference(outer);
            lua_insert(lua.L, -2);
        }
        finally
        {
            luaL_unref(lua.L, Registry, outer);
        }
    }

    static void PushVector(LuaState lua, Kind kind, float a, float b, float c, float d)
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

    /// <summary>The text at an index; "" when there is none.</summary>
    public static string Text(nint L, int index) => lua_type(L, index) == Native.Text ? Encoding.UTF8.GetString(Bytes(L, index)) : "";

    static ReadOnlySpan<byte> Bytes(nint L, int index)
    {
        nuint length;
        var start = lua_tolstring(L, index, &length);
        return new ReadOnlySpan<byte>(start, (int)length);
    }

    public static void PushBytes(nint L, byte[]? bytes)
    {
        if (bytes == null)
        {
            lua_pushnil(L);
            return;
        }

        fixed (byte* start = bytes)
            lua_pushlstring(L, start, (nuint)bytes.Length);
    }

    [SkipLocalsInit]
    public static void PushText(nint L, ReadOnlySpan<char> text)
    {
        const int small = 512;
        var most = Encoding.UTF8.GetMaxByteCount(text.Length);
        var rented = most > small ? ArrayPool<byte>.Shared.Rent(most) : null;
        var bytes = rented ?? stackalloc byte[small];
        var length = Encoding.UTF8.GetBytes(text, bytes);
        fixed (byte* start = bytes)
            lua_pushlstring(L, start, (nuint)length);
        if (rented != null)
            ArrayPool<byte>.Shared.Return(rented);
    }
}
