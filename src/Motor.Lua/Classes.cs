/*
 * Finds by reflection what a script may use of a C# class and pushes it as a Lua value. Add
 * registers a type, and Show makes its table through Binding.MakeClass and enters it by number, by
 * type and by table address. PushMember, PushGetter and PushSetter read the class number and the
 * name with Asked and leave one value on the stack. For an object, Nearest picks the registered
 * class whose members it shows.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>
/// The game's classes as scripts see them. A class begins as an empty table; binding.lua asks here when a script
/// first names a member, and keeps the answer.
/// </summary>
sealed unsafe class Classes(LuaState lua)
{
    /// <summary>
    /// Flattening adds the public static members of base classes, which reflection leaves out
    /// otherwise.
    /// </summary>
    const BindingFlags Visible = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// Used for type arguments only, so that a Pool&lt;int&gt; ends in "_int" and not in
    /// "_System_Int32".
    /// </summary>
    static readonly Dictionary<Type, string> keywords = new()
    {
        { typeof(object), "object" }, { typeof(string), "string" }, { typeof(bool), "bool" },
        { typeof(int), "int" }, { typeof(uint), "uint" }, { typeof(long), "long" }, { typeof(ulong), "ulong" },
        { typeof(short), "short" }, { typeof(ushort), "ushort" }, { typeof(byte), "byte" }, { typeof(sbyte), "sbyte" },
        { typeof(float), "float" }, { typeof(double), "double" },
    };

    /// <summary>
    /// Table and Metatable are registry references, which keep both alive.
    /// </summary>
    sealed record Class(Type Type, string Name, int Table, int Metatable);

    /// <summary>
    /// The index is the number that Lua holds for a class, so entries must not be removed or change
    /// places.
    /// </summary>
    readonly List<Class> classes = [];
    readonly Dictionary<Type, Class> shown = [];
    /// <summary>
    /// Answers of Nearest, for unregistered types too. Show empties it, because a new class may be
    /// nearer than the one remembered.
    /// </summary>
    readonly Dictionary<Type, Class> nearest = [];
    readonly Dictionary<nint, Type> types = [];
    /// <summary>
    /// Static classes with extension methods; the C# compiler puts the attribute on them.
    /// </summary>
    readonly List<Type> extending = [];

    public void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            // An open generic type is passed over, since its members cannot be called without type
            // arguments.
            if (type.IsDefined(typeof(LuaAttribute), false) && !type.ContainsGenericParameters)
                Add(type);
        }
    }

    public void Add(Type type)
    {
        // Makes repeated calls harmless, as when several classes share a generic base.
        if (shown.ContainsKey(type))
            return;

        Show(type, NameOf(type));
        if (type.IsDefined(typeof(ExtensionAttribute), false))
            extending.Add(type);
        // Generic bases are shown without an attribute of their own: adding Row : Table<Row> also
        // adds Table_Row.
        for (var above = type.BaseType; above != null; above = above.BaseType)
        {
            if (above.IsGenericType)
                Add(above);
        }
    }

    /// <summary>The type behind a class table, null for any other table.</summary>
    public Type? TypeOf(int index) => types.GetValueOrDefault((nint)lua_topointer(lua.L, index));

    /// <summary>
    /// Pushes nothing when it returns false.
    /// </summary>
    public bool TryPushTable(Type type)
    {
        if (!shown.TryGetValue(type, out var found))
            return false;
        lua.PushReference(found.Table);
        return true;
    }

    /// <summary>Whether scripts see members of the object.</summary>
    public bool IsShown(object value) => Nearest(value.GetType()).Type != typeof(object);

    public bool Shows(object value, string method) => Forms(Nearest(value.GetType()).Type, method).Any();

    public int MetatableFor(object value) => Nearest(value.GetType()).Metatable;

    /// <summary>For (class, name): a method, a constant or a nested class.</summary>
    public void PushMember()
    {
        var (type, name, fullName) = Asked();
        // Asked for under the name that .NET gives constructors, ".ctor".
        if (name == ConstructorInfo.ConstructorName)
        {
            PushConstructor(type, fullName);
            return;
        }

        // All overloads go into one function. After methods come constants, where an enum member
        // gives its plain number, then public nested types. A static readonly field is no
        // constant; PushGetter finds it.
        var forms = Forms(type, name).ToList();
        if (forms.Count > 0)
            lua.PushFunction(new Method(fullName, forms).Call);
        else if (type.GetField(name, Visible) is { IsLiteral: true } constant)
            Values.Push(lua, constant.GetRawConstantValue());
        else if (type.GetNestedType(name) is { ContainsGenericParameters: false } nested)
            PushNested(nested);
        else
            lua_pushnil(lua.L);
    }

    /// <summary>For (class, name): a function that reads the property or field of the object it is given.</summary>
    public void PushGetter()
    {
        var (type, name, fullName) = Asked();
        // A property without a public getter counts as missing, and the search goes on to fields.
        if (Property(type, name) is { GetMethod: { IsPublic: true } getter })
        {
            var body = MethodInvoker.Create(getter);
            PushGetter(fullName, getter, getter.IsStatic, self => body.Invoke(self));
        }
        else if (type.GetField(name, Visible) is { IsLiteral: false } field)
        {
            PushGetter(fullName, field, field.IsStatic, field.GetValue);
        }
        else
        {
            lua_pushnil(lua.L);
        }
    }

    void PushGetter(string fullName, MemberInfo member, bool isStatic, Func<object?, object?> read)
    {
        // Looked up once and kept by the function. Each call tries the shortcut first and reads by
        // reflection when there is none or it declines.
        var shortcut = Shortcut.For(member);
        lua.PushFunction(lua =>
        {
            var self = isStatic ? null : Self(lua, fullName);
            if (shortcut == null || !shortcut.TryCall(lua, ref self))
                Values.Push(lua, read(self));
        });
    }

    /// <summary>For (class, name): a function that writes the property or field of the object it is given, or says why it cannot.</summary>
    public void PushSetter()
    {
        var (type, name, fullName) = Asked();
        // The nullability comes from the annotations on the property or field, as the type alone
        // does not tell string from string?.
        if (Property(type, name) is { SetMethod: { IsPublic: true } setter } property)
        {
            var body = MethodInvoker.Create(setter);
            PushSetter(fullName, property.PropertyType, new NullabilityInfoContext().Create(property), setter.IsStatic, (self, value) => body.Invoke(self, value));
        }
        else if (type.GetField(name, Visible) is { IsLiteral: false, IsInitOnly: false } field)
        {
            PushSetter(fullName, field.FieldType, new NullabilityInfoContext().Create(field), field.IsStatic, field.SetValue);
        }
        else
        {
            // The function throws only when the script assigns, and the text tells a member that
            // exists but cannot be written from a wrong name.
            var problem = type.GetMember(name, Visible).Length > 0 ? "read-only: " : "no such field: ";
            lua.PushFunction(_ => throw new MemberAccessException(problem + fullName));
        }
    }

    void PushSetter(string fullName, Type type, NullabilityInfo nil, bool isStatic, Action<object?, object?> write)
    {
        var shape = Shape.Of(type);
        // Only a declared non-null refuses nil; code without annotations has the state Unknown and
        // accepts it.
        var takesNil = nil.WriteState != NullabilityState.NotNull;      // or whoever reads it later would fail
        lua.PushFunction(lua =>
        {
            var self = isStatic ? null : Self(lua, fullName);
            // The object is argument 1 and the value argument 2.
            if (!Values.TryRead(lua, 2, shape, out var value) || (value == null && !takesNil))
                throw new ArgumentException("invalid value for " + fullName);
            // A setter may still reject null itself, and then these two exceptions are reported as
            // an invalid value. With any other value they are the game's own errors and pass
            // unchanged.
            try
            {
                write(self, value);
            }
            catch (Exception e) when (value == null && e is NullReferenceException or ArgumentNullException)
            {
                throw new ArgumentException("invalid value for " + fullName, e);
            }

            lua_pushnil(lua.L);
        });
    }

    void PushConstructor(Type type, string fullName)
    {
        if (type.IsSubclassOf(typeof(Delegate)))
        {
            // Cutting the stack to one value makes the first argument the result, so a script gets
            // back the function it passed in.
            lua.PushFunction(lua => lua_settop(lua.L, 1));      // a function alone is enough
            return;
        }

        // An abstract class has no forms, but still gets a function that carries its name.
        var forms = type.IsAbstract ? [] : type.GetConstructors().Where(Form.CanCall).Select(constructor => new Form(constructor)).ToList();
        lua.PushFunction(new Method(fullName, forms).Call);
    }

    void PushNested(Type type)
    {
        // A nested type needs no attribute. Add does nothing if it is known, so the lookup that
        // follows always finds it.
        Add(type);
        lua.PushReference(shown[type].Table);
    }

    (Type Type, string Name, string FullName) Asked()
    {
        var found = classes[(int)lua_tonumber(lua.L, 1)];
        var name = Values.Text(lua.L, 2);
        // The name used in error messages: "Game.Hero.Run" for a member, "Game.Hero" alone for the
        // constructor.
        return (found.Type, name, name == ConstructorInfo.ConstructorName ? found.Name : $"{found.Name}.{name}");
    }

    IEnumerable<Form> Forms(Type type, string name)
    {
        foreach (MethodInfo method in type.GetMember(name, MemberTypes.Method, Visible))
        {
            // Methods declared in System namespaces are left out, such as GetType. A game class
            // that overrides ToString declares it itself, so that one is found.
            if (Form.CanCall(method) && !IsSystem(method))
                yield return new Form(method);
        }

        foreach (var other in extending)
        {
            foreach (MethodInfo method in other.GetMember(name, MemberTypes.Method, Visible))
            {
                // The class's own extension methods were already found above as plain static ones
                // and would appear twice. An extension for a base class or interface fits every
                // type assignable to it.
                if (other != type && method.IsDefined(typeof(ExtensionAttribute)) && Form.CanCall(method) && method.GetParameters()[0].ParameterType.IsAssignableFrom(type))
                    yield return new Form(method, isExtension: true);
            }
        }
    }

    /// <summary>
    /// Takes the first match that is no indexer; GetProperty would throw if several fitted.
    /// </summary>
    static PropertyInfo? Property(Type type, string name) =>
        type.GetMember(name, MemberTypes.Property, Visible).Cast<PropertyInfo>().FirstOrDefault(property => property.GetIndexParameters().Length == 0 && !IsSystem(property));

    // What .NET's own classes bring along was never meant for scripts: a delegate's could call anything.
    static bool IsSystem(MemberInfo member) => $"{member.DeclaringType!.Namespace}.".StartsWith("System.", StringComparison.Ordinal);

    /// <summary>
    /// Holds tells a destroyed object from an argument that never was one, which gives the script
    /// the right message.
    /// </summary>
    static object Self(LuaState lua, string fullName) =>
        lua.Objects.Read(1) ?? throw new InvalidOperationException(fullName + (lua.Objects.Holds(1) ? ": the object is destroyed" : " needs an object"));

    /// <summary>The class whose members an object of a type shows: its own, or the nearest it derives from.</summary>
    Class Nearest(Type type)
    {
        if (nearest.TryGetValue(type, out var found))
            return found;

        // Climbs base classes only, not interfaces. With Show for object as the last resort, the
        // loop later ends there at the latest.
        Type? above = type;
        while (above != null && !shown.TryGetValue(above, out found))
            above = above.BaseType;
        // Show empties the cache before this entry is stored, so the entry survives.
        return nearest[type] = found ?? Show(typeof(object), "");
    }

    Class Show(Type type, string name)
    {
        // The count before adding is the index that the new class will get.
        var (table, metatable) = lua.Binding.MakeClass(classes.Count, name);
        // The table is pushed only to learn its address, by which TypeOf finds the type again.
        lua.PushReference(table);
        types[(nint)lua_topointer(lua.L, -1)] = type;
        lua_settop(lua.L, -2);

        var made = new Class(type, name, table, metatable);
        classes.Add(made);
        shown[type] = made;
        nearest.Clear();
        return made;
    }

    /// <summary>"Brenk.HttpManager.OnHttpCallback"; with type arguments "Brenk.QSingleton_Brenk_Cache".</summary>
    static string NameOf(Type type)
    {
        // For Pool<int> in the namespace Game, "Pool`1" is cut to "Pool" and becomes
        // "Game.Pool_int". Dots inside an argument's name turn into underscores, so that the dots
        // left separate only namespaces and outer classes.
        var name = type.Name;
        if (type.IsGenericType)
            name = name.Split('`')[0] + string.Concat(type.GenericTypeArguments.Select(argument => "_" + (keywords.GetValueOrDefault(argument) ?? NameOf(argument).Replace('.', '_'))));
        // The outer class brings the namespace along.
        if (type.DeclaringType != null)
            return $"{NameOf(type.DeclaringType)}.{name}";
        return type.Namespace == null ? name : $"{type.Namespace}.{name}";
    }
}
