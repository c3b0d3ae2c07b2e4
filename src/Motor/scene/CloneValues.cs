/*
 * Chooses by declared type how a clone gets a value: shared, copied, or led to the matching object
 * in the clone's tree. For returns the copier or null for sharing, and calls itself for the items
 * of arrays and lists. The copiers pass the links down, so references nested in collections are
 * followed too.
 */
using System.Collections;

namespace Motor;

/// <summary>What a clone gets in place of its original's value.</summary>
internal static class CloneValues
{
    /// <summary>Null for types whose values can be shared: numbers, texts, assets.</summary>
    public static Func<object, CloneLinks, object?>? For(Type type)
    {
        if (type.IsValueType || type == typeof(string) || type == typeof(Gradient) || type.IsAssignableTo(typeof(Delegate)))
            return null;
        if (type == typeof(Curve))
            return static (value, _) => ((Curve)value).Copy();
        // For int[][] the inner arrays get a copier as well, so both levels are new.
        if (type.IsArray)
            return CopyArray(For(type.GetElementType()!));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return CopyList(type, For(type.GetGenericArguments()[0]));
        // Must come before the EngineObject case, which would share components. A member declared
        // as object also lands here, and Follow decides by the actual value.
        if (type.IsAssignableFrom(typeof(SceneObject)) || type.IsAssignableTo(typeof(Component)) || type.IsInterface)
            return Follow;
        if (type.IsAssignableTo(typeof(EngineObject)) || type.GetConstructor(Type.EmptyTypes) == null)
            return null;
        return CopyPlain;
    }

    static object? Follow(object value, CloneLinks links) => value switch
    {
        SceneObject o => links.Follow(o),
        Component component => links.Follow(component),
        _ => value
    };

    static Func<object, CloneLinks, object?> CopyArray(Func<object, CloneLinks, object?>? copyItem) => (value, links) =>
    {
        var copy = (Array)((Array)value).Clone();
        if (copyItem != null)
            CopyItems(copy, copyItem, links);
        return copy;
    };

    static Func<object, CloneLinks, object?> CopyList(Type type, Func<object, CloneLinks, object?>? copyItem) => (value, links) =>
    {
        var copy = (IList)Activator.CreateInstance(type, value)!;
        if (copyItem != null)
            CopyItems(copy, copyItem, links);
        return copy;
    };

    /// <summary>
    /// Null items stay null, and a component the clone lacks becomes null, so positions and count
    /// hold.
    /// </summary>
    static void CopyItems(IList items, Func<object, CloneLinks, object?> copyItem, CloneLinks links)
    {
        for (var i = 0; i < items.Count; i++)
            if (items[i] is { } item)
                items[i] = copyItem(item, links);
    }

    static object CopyPlain(object value, CloneLinks links)
    {
        // Made from the value's own class, not the declared one, so a subclass stays one.
        var copy = Activator.CreateInstance(value.GetType())!;
        foreach (var member in TemplateMembers.Of(value.GetType()).All)
            member.Copy(value, copy, links);
        return copy;
    }
}
