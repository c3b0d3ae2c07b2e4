using System.Reflection;

namespace Motor;

/// <summary>The component classes that templates and scripts know by name.</summary>
internal static class ComponentTypes
{
    // Replaced whole, because other threads look things up.
    static volatile Dictionary<string, Type> types = [];

    static ComponentTypes() => Use([]);

    /// <summary>Motor's own always count; of equal names the later assembly's class holds.</summary>
    public static void Use(Assembly[] assemblies)
    {
        var found = new Dictionary<string, Type>();
        foreach (var assembly in assemblies.Prepend(typeof(Component).Assembly))
            foreach (var type in assembly.GetTypes())
                if (type.IsSubclassOf(typeof(Component)))
                    found[type.Name] = type;
        types = found;
    }

    public static Type? Find(string name) => types.GetValueOrDefault(name);

    /// <summary>Null when the class is unknown or can't be made out of nothing.</summary>
    public static Component? Make(string name) => Find(name) is { } type ? Make(type) : null;

    /// <summary>Null when the class is abstract or asks for something in its constructor.</summary>
    public static Component? Make(Type type) =>
        !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) != null ? (Component)Activator.CreateInstance(type)! : null;
}
