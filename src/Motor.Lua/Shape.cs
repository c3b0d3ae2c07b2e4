/*
 * Sorts C# types into the kinds that reading from Lua distinguishes, and keeps the answer for each
 * type. Shape.Of is the only way to get a shape: it looks in a shared dictionary and runs the
 * reflection of KindOf and IsList when the type is not there yet. Shapes don't change once built,
 * so they can be shared freely. Shape&lt;T&gt; holds the result in a static field for callers that
 * know the type when they are compiled.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using Motor.Maths;

namespace Motor.Lua;

/// <summary>
/// Whole stands for the integers of 8 and 16 bits and for uint; whoever reads one must look at the
/// type again for its range.
/// </summary>
enum Kind { Any, Boolean, Int, Whole, Enumeration, Float, Double, Long, ULong, Text, Bytes, Vector2, Vector3, Vector4, Color, List, Table, Function, Callback, Type, Object }

/// <summary>How values of one C# type come out of Lua.</summary>
sealed class Shape
{
    static readonly ConcurrentDictionary<Type, Shape> known = [];

    Shape(Type type)
    {
        // For int? the type is int and TakesNil is true; for int TakesNil is false, for string it
        // is true.
        Type = Nullable.GetUnderlyingType(type) ?? type;
        TakesNil = !type.IsValueType || Type != type;
        Kind = KindOf(Type);
        // IsList lets only one-dimensional arrays and generic types with one argument through, so
        // there is exactly one element type. List&lt;List&lt;int&gt;&gt; builds its inner shapes
        // through Of as well.
        if (Kind == Kind.List)
            Element = Of(Type.IsArray ? Type.GetElementType()! : Type.GenericTypeArguments[0]);
        if (Kind == Kind.Callback)
            Callback = Lua.Callback.MethodFor(Type);
    }

    public Type Type { get; }
    public Kind Kind { get; }
    public bool TakesNil { get; }
    public Shape? Element { get; }

    /// <summary>The method of <see cref="Lua.Callback"/> that a delegate of this type calls.</summary>
    public MethodInfo? Callback { get; }

    /// <summary>
    /// Two threads may both build a shape for a new type, but GetOrAdd keeps one of them and
    /// returns it to both.
    /// </summary>
    public static Shape Of(Type type) => known.TryGetValue(type, out var shape) ? shape : known.GetOrAdd(type, new Shape(type));

    static Kind KindOf(Type type)
    {
        // Enumerations must go first, because GetTypeCode answers with their underlying integer
        // type.
        if (type.IsEnum)
            return Kind.Enumeration;
        if (type.IsSubclassOf(typeof(Delegate)))
            return Lua.Callback.MethodFor(type) != null ? Kind.Callback : Kind.Object;
        // Must stay ahead of IsList, which would take byte[] for a list of numbers.
        if (type == typeof(byte[])) return Kind.Bytes;
        if (type == typeof(Vector2)) return Kind.Vector2;
        if (type == typeof(Vector3)) return Kind.Vector3;
        if (type == typeof(Vector4)) return Kind.Vector4;
        if (type == typeof(Color)) return Kind.Color;
        if (type == typeof(object)) return Kind.Any;
        if (type == typeof(LuaTable)) return Kind.Table;
        if (type == typeof(LuaFunction)) return Kind.Function;
        if (type == typeof(Type)) return Kind.Type;
        if (IsList(type)) return Kind.List;

        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => Kind.Boolean,
            TypeCode.Int32 => Kind.Int,
            TypeCode.SByte or TypeCode.Byte or TypeCode.Int16 or TypeCode.UInt16 or TypeCode.UInt32 => Kind.Whole,
            TypeCode.Int64 => Kind.Long,
            TypeCode.UInt64 => Kind.ULong,
            TypeCode.Single => Kind.Float,
            TypeCode.Double => Kind.Double,
            TypeCode.String => Kind.Text,
            _ => Kind.Object,
        };
    }

    static bool IsList(Type type)
    {
        if (type.IsArray)
            return type.IsSZArray;
        if (!type.IsGenericType || type.GenericTypeArguments.Length != 1)
            return false;

        // Whatever a List<T> can stand for.
        var list = typeof(List<>).MakeGenericType(type.GenericTypeArguments);
        // IReadOnlyList&lt;int&gt; and IEnumerable&lt;int&gt; pass, HashSet&lt;int&gt; and
        // ISet&lt;int&gt; do not.
        return type == list || (type.IsInterface && type.IsAssignableFrom(list));
    }
}

/// <summary>The shape of a type known at compile time.</summary>
static class Shape<T>
{
    public static readonly Shape Value = Shape.Of(typeof(T));
}
