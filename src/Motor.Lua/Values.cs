/*
 * Reads values from the Lua stack into the C# type that a Shape describes. TryRead looks at the
 * Lua type first and passes numbers, tables and 64-bit integers to TryNumber, TryTable and
 * TryWide; lists come back to TryRead for each item. A value that doesn't fit gives false, not an
 * exception, and the stack is left as high as it was. BoxFor and TryRefill are a second way for
 * int, float and double that reuses one box. Indexes must be absolute, because several methods
 * push before they use them again.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Motor.Maths;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>Every rule for values that cross between C# and Lua. An index counts from the bottom of the stack.</summary>
static unsafe partial class Values
{
    /// <summary>
    /// Boxed once, so that reading a truth value allocates nothing.
    /// </summary>
    static readonly object yes = true;
    static readonly object no = false;

    /// <summary>Reads a value for a place of any type.</summary>
    public static object? Read(LuaState lua, int index)
    {
        // The result can be ignored: where nothing fits, the value is null.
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
                // Numbers and texts are not converted into each other: 5 does not fit a string,
                // nor "5" an int.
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
                // A wrong object is still in value when this gives false, so callers must go by
                // the result. A null from Read passes like nil, provided that Holds agrees and the
                // place takes nil.
                return value == null ? shape.TakesNil && lua.Objects.Holds(index) : shape.Type.IsInstanceOfType(value);

            case Native.Table:
                return TryTable(lua, index, shape, out value);

            case Native.Function when shape.Kind is Kind.Function or Kind.Any or Kind.Callback:
                // LuaFunction is given no index, so the function is copied to the top for it.
                lua_pushvalue(L, index);
                var function = new LuaFunction(lua);
                // The delegate is bound to a new Callback on each read, so reading one function
                // twice gives two delegates that are not equal.
                value = shape.Kind == Kind.Callback ? Delegate.CreateDelegate(shape.Type, new Callback(function), shape.Callback!) : function;
                return true;

            case Wide:
                return TryWide(lua, index, shape, out value);

            // None is an index above the top, so an argument left out counts as nil.
            case Nil or None:
                return shape.TakesNil;

            default:
                return false;
        }
    }

    /// <summary>Numbers are handed on in the same box each time: whoever is called takes them out before anything else runs.</summary>
    public static object? BoxFor(Shape shape) => shape.Kind switch { Kind.Int => 0, Kind.Float => 0f, Kind.Double => 0d, _ => null };

    /// <summary>Puts a number into a box of <see cref="BoxFor"/>. False: the value is none, or too large.</summary>
    public static bool TryRefill(LuaState lua, int index, object box)
    {
        if (lua_type(lua.L, index) != Number)
            return false;

        var number = lua_tonumber(lua.L, index);
        // The number is written into the existing box. Whatever is neither float nor double is
        // taken for an int, so only boxes from BoxFor may come here. A number out of range leaves
        // the box as it was.
        if (box is float)
            Unsafe.Unbox<float>(box) = (float)number;
        else if (box is double)
            Unsafe.Unbox<double>(box) = number;
        else if (number is > int.MinValue - 1.0 and < int.MaxValue + 1.0)
            Unsafe.Unbox<int>(box) = (int)number;
        else
            return false;
        return true;
    }

    static bool TryNumber(double number, Shape shape, out object? value)
    {
        // Fractions are cut towards zero, so the limits lie one beyond the range and are
        // themselves excluded: for a byte 255.9 gives 255 and -0.5 gives 0, while 256 and -1 don't
        // fit. NaN fails each of these comparisons and fits only float, double and object. Each
        // result is boxed in its own type, and null means that nothing fitted.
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

    /// <summary>
    /// As a double long.MaxValue is rounded up to 2^63, which no long can hold, hence the strict
    /// upper limit.
    /// </summary>
    static bool IsLong(double number) => number is >= long.MinValue and < long.MaxValue;

    static bool TryTable(LuaState lua, int index, Shape shape, out object? value)
    {
        // Only a place of any type asks the table what it is. A place for a vector or colour takes
        // any table that has the right number fields.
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
            // A raw read, so no metamethod of the script runs here.
            lua_rawget(L, index);
            var isNumber = lua_type(L, -1) == Number;
            // The 1 matters only for the fourth field of a colour: if it is missing or no number,
            // the colour is opaque.
            n[i] = isNumber ? (float)lua_tonumber(L, -1) : 1;
            // The field is taken off before the check, so that an early return leaves the stack
            // even.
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
        // The length is Lua's own, so only items from 1 to that length are read; other keys are
        // ignored.
        var count = (int)lua_objlen(L, index);
        var array = Array.CreateInstance(element.Type, count);
        value = null;
        for (var i = 0; i < count; i++)
        {
            lua_rawgeti(L, index, i + 1);
            // The item lies on top and is addressed by its absolute index, as TryRead needs. The
            // recursion goes no deeper than the shape is nested, even if a table contains itself.
            var fits = TryRead(lua, lua_gettop(L), element, out var item);
            lua_settop(L, -2);
            if (!fits)
                return false;
            // A nil gets this far only if the element type takes nil.
            array.SetValue(item, i);
        }

        // An IReadOnlyList&lt;int&gt; gets the array itself, a List&lt;int&gt; is built from it.
        // The variable is of type Array, so it is passed as one constructor argument and not
        // spread into many.
        value = shape.Type.IsArray || shape.Type.IsAssignableFrom(array.GetType()) ? array : Activator.CreateInstance(shape.Type, array);
        return true;
    }

    static bool TryWide(LuaState lua, int index, Shape shape, out object? value)
    {
        value = null;
        // Has to come before the pointer is read: only a value with a known sign is sure to have
        // eight bytes there.
        if (lua.Binding.SignOf(index) is not { } isSigned)
            return false;

        var bits = *(long*)lua_topointer(lua.L, index);
        // The same bits mean -1 when signed and 2^64 - 1 when unsigned. So a negative signed value
        // doesn't fit a ulong, nor an unsigned one from 2^63 a long; other kinds than these three
        // don't take wide values.
        value = shape.Kind switch
        {
            Kind.Any => isSigned ? bits : (object)(ulong)bits,
            Kind.Long when isSigned || bits >= 0 => bits,
            Kind.ULong when !isSigned || bits >= 0 => (ulong)bits,
            _ => null,
        };
        return value != null;
    }

    /// <summary>The text at an index; "" when there is none.</summary>
    public static string Text(nint L, int index) => lua_type(L, index) == Native.Text ? Encoding.UTF8.GetString(Bytes(L, index)) : "";

    /// <summary>
    /// The span points into Lua's memory and holds only while the string stays on the stack, so
    /// callers copy from it at once. They check for a text first, since lua_tolstring would turn a
    /// number on the stack into a string. Zero bytes inside are kept, as the length comes from Lua.
    /// </summary>
    static ReadOnlySpan<byte> Bytes(nint L, int index)
    {
        nuint length;
        var start = lua_tolstring(L, index, &length);
        return new ReadOnlySpan<byte>(start, (int)length);
    }
}
