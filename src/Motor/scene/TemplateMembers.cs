using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Motor;

/// <summary>All members of a class that templates may set: base classes first, each in the order it declares them.</summary>
internal sealed class TemplateMembers
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    // Other threads ask ahead for the classes that a file names.
    static readonly ConcurrentDictionary<Type, TemplateMembers> known = [];

    readonly Dictionary<string, TemplateMember> byName = new(StringComparer.OrdinalIgnoreCase);

    TemplateMembers(Type type)
    {
        for (var level = type; level != null && level != typeof(object) && level != typeof(EngineObject); level = level.BaseType)
            All.InsertRange(0, Declared(level));
        foreach (var member in All)
            byName[member.Name] = member;

        Plain = [.. All.Where(member => !member.IsDerived && !member.HasLinks)];
        Linked = [.. All.Where(member => !member.IsDerived && member.HasLinks).OrderBy(member => member.Type.IsAssignableTo(typeof(ISignal)))];
    }

    public List<TemplateMember> All { get; } = [];

    /// <summary>What clones can copy at once.</summary>
    public TemplateMember[] Plain { get; }

    /// <summary>What clones copy when their whole tree stands. Signals come last, so nobody hears of the other values.</summary>
    public TemplateMember[] Linked { get; }

    public static TemplateMembers Of(Type type) => known.GetOrAdd(type, static type => new TemplateMembers(type));

    /// <summary>By its name in any case of letters.</summary>
    public TemplateMember? Find(string name) => byName.GetValueOrDefault(name);

    // Engine components open all they have, those of the game what they mark, plain classes everything.
    static IEnumerable<TemplateMember> Declared(Type type)
    {
        if (type.IsSubclassOf(typeof(Component)) && type.Assembly != typeof(Component).Assembly)
            return type.GetMembers(Own | BindingFlags.NonPublic).Where(member => member.IsDefined(typeof(TemplateFieldAttribute))).Select(Make);

        var properties = type.GetProperties(Own).Where(IsOpen).Select(Make);
        return type.IsAssignableTo(typeof(Component)) ? properties : type.GetFields(Own).Where(field => !field.IsInitOnly).Select(Make).Concat(properties);
    }

    static bool IsOpen(PropertyInfo property) =>
        property.GetMethod?.GetBaseDefinition().DeclaringType == property.DeclaringType && property.GetIndexParameters().Length == 0 &&
        (property.SetMethod?.IsPublic ?? FillsInPlace(property.PropertyType));

    static bool FillsInPlace(Type type) => type.IsAssignableTo(typeof(ISignal)) || type.IsAssignableTo(typeof(IList)) && !type.IsArray;

    static TemplateMember Make(MemberInfo member)
    {
        var type = (member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType;
        var access = typeof(TemplateAccess<,>).MakeGenericType(member.DeclaringType!, type);

        // Given to the constructor, the member would cost a piece of code compiled for each of the many types.
        var made = (TemplateMember)Activator.CreateInstance(access)!;
        made.Reach(member);
        return made;
    }
}
