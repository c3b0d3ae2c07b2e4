/*
 * Chooses which overload a script's call runs and turns failures over nil into messages that name
 * the value. Method.Call offers the values on the Lua stack to its forms in order; a Form compares
 * their number, reads them by shape, then runs the method through a shortcut or a reflection
 * invoker and leaves one result. Both count on the values lying at stack indexes 1 to count.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>A method as scripts call it: the first of its forms that fits the values runs.</summary>
sealed class Method(string fullName, IEnumerable<Form> forms)
{
    // Exact forms come before those that fill in optional parameters, and those that take any number of values last.
    readonly Form[] forms = [.. forms.OrderBy(form => form.TakesAny).ThenBy(form => form.TakesAny ? -form.Count : form.Count)];

    public void Call(LuaState lua)
    {
        var count = lua_gettop(lua.L);
        // OrderBy is stable, so forms of equal rank keep the order they came in. Given one value,
        // a form with one parameter is tried before one with a second, optional parameter.
        foreach (var form in forms)
        {
            // An exception ends the call, and later forms are not tried. When Missing finds no
            // value to blame, the filter lets the exception pass unchanged.
            try
            {
                if (form.TryCall(lua, count))
                    return;
            }
            catch (Exception e) when (e is NullReferenceException or ArgumentNullException && form.Missing(lua, count) is { } place)
            {
                throw new ArgumentException($"{fullName}: value {place} is nil or destroyed", e);
            }
        }

        var isDestroyed = forms.Any(form => form.HasSelf) && lua.Objects.Holds(1) && lua.Objects.Read(1) == null;
        throw new ArgumentException(isDestroyed ? fullName + ": the object is destroyed" : "invalid arguments to method: " + fullName);
    }
}

/// <summary>One form of a method. The object that it belongs to counts as its first parameter.</summary>
sealed class Form
{
    delegate object? Body(Span<object?> values);

    /// <summary>
    /// Lies within the struct, so a call with up to eight values needs no array on the heap.
    /// </summary>
    [InlineArray(Length)]
    struct Room
    {
        public const int Length = 8;
        object? first;
    }

    readonly MethodBase method;
    readonly Body body;
    readonly Shortcut? shortcut;
    readonly Shape[] shapes;
    /// <summary>
    /// Refilled call after call instead of boxing each value anew; where there is none, TryRead
    /// makes the value.
    /// </summary>
    readonly object?[] boxes;
    readonly object?[] defaults;
    readonly int needed;

    /// <summary>
    /// An extension method's object is already its first parameter, so no type is added for it;
    /// HasSelf still makes TryCall refuse nil there.
    /// </summary>
    public Form(MethodInfo method, bool isExtension = false) : this(method, BodyOf(method), method.IsStatic ? [] : [method.DeclaringType!])
    {
        HasSelf = !method.IsStatic || isExtension;
        shortcut = TakesAny ? null : Shortcut.For(method);
    }

    public Form(ConstructorInfo constructor) : this(constructor, BodyOf(constructor), []) { }

    Form(MethodBase method, Body body, Type[] self)
    {
        this.method = method;
        this.body = body;
        var parameters = method.GetParameters();
        // The array is cut from the shapes, so Count covers only the fixed parameters. An array of
        // another type stays one ordinary parameter.
        TakesAny = parameters is [.., var last] && last.ParameterType == typeof(object[]) && last.IsDefined(typeof(ParamArrayAttribute));
        if (TakesAny)
            parameters = parameters[..^1];

        shapes = [.. self.Concat(parameters.Select(parameter => parameter.ParameterType)).Select(Shape.Of)];
        boxes = Array.ConvertAll(shapes, Values.BoxFor);
        // The leading null keeps the indexes in step with shapes. An instance method Move(x, speed
        // = 2) has 3 shapes, defaults null, null, 2 and needed 2, so the object and x are enough.
        defaults = [.. new object?[self.Length], .. parameters.Select(parameter => parameter.HasDefaultValue ? parameter.DefaultValue : null)];
        needed = self.Length + parameters.Count(parameter => !parameter.IsOptional);
    }

    public int Count => shapes.Length;
    public bool HasSelf { get; }

    /// <summary>Whether it ends with "params object?[]".</summary>
    public bool TakesAny { get; }

    /// <summary>Scripts have no type arguments, references or spans to give.</summary>
    public static bool CanCall(MethodBase method) =>
        !method.ContainsGenericParameters && !method.GetParameters().Any(parameter => parameter.ParameterType is { IsByRef: true } or { IsByRefLike: true } or { IsPointer: true });

    /// <summary>Runs it and pushes its result. False: the values do not fit, and nothing ran.</summary>
    public bool TryCall(LuaState lua, int count)
    {
        if (count < needed || (count > shapes.Length && !TakesAny))
            return false;

        var length = TakesAny ? shapes.Length + 1 : shapes.Length;
        var room = new Room();
        Span<object?> values = length <= Room.Length ? ((Span<object?>)room)[..length] : new object?[length];
        for (var i = 0; i < shapes.Length; i++)
        {
            if (i >= count)
                values[i] = defaults[i];
            else if (boxes[i] is { } box && Values.TryRefill(lua, i + 1, box))
                values[i] = box;
            else if (!Values.TryRead(lua, i + 1, shapes[i], out values[i]) || (i == 0 && HasSelf && values[0] == null))
                return false;
        }

        if (TakesAny)
            values[^1] = Rest(lua, count);
        // A shortcut that returns true must have pushed the result itself; after false the body
        // runs the method.
        if (shortcut == null || !shortcut.TryCall(lua, ref MemoryMarshal.GetReference(values)))
            Values.Push(lua, body(values));
        return true;
    }

    /// <summary>The first value that is nil where the method needs one, as the script counts them; null when none is.</summary>
    public int? Missing(LuaState lua, int count)
    {
        var parameters = method.GetParameters();
        // 1 for an instance method, whose object is no parameter, otherwise 0.
        var before = shapes.Length - (TakesAny ? parameters.Length - 1 : parameters.Length);      // the object itself
        for (var i = before; i < Math.Min(count, shapes.Length); i++)
        {
            // Parameters without nullable annotations count as needing a value, too. In
            // target:Hit(nil) the nil has i = 1 and is value 1; in a static Hit(nil) it has i = 0
            // and is also value 1.
            if ((lua_type(lua.L, i + 1) == Nil || (lua.Objects.Holds(i + 1) && lua.Objects.Read(i + 1) == null)) &&
                new NullabilityInfoContext().Create(parameters[i - before]).WriteState != NullabilityState.Nullable)
                return HasSelf ? i : i + 1;
        }

        return null;
    }

    static Body BodyOf(MethodInfo method)
    {
        var invoker = MethodInvoker.Create(method);
        // The invoker takes the object apart from the arguments, so it is split off the front.
        return method.IsStatic ? values => invoker.Invoke(null, values) : values => invoker.Invoke(values[0], values[1..]);
    }

    static Body BodyOf(ConstructorInfo constructor)
    {
        var invoker = ConstructorInvoker.Create(constructor);
        return values => invoker.Invoke(values);
    }

    object?[] Rest(LuaState lua, int count)
    {
        // With 2 shapes and 5 values these are indexes 3 to 5. Left-out optional parameters can
        // make the difference negative, which gives an empty array.
        var rest = new object?[Math.Max(0, count - shapes.Length)];
        for (var i = 0; i < rest.Length; i++)
            rest[i] = Values.Read(lua, shapes.Length + i + 1);
        return rest;
    }
}
