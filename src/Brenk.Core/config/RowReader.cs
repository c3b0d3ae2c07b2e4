/*
 * Fills a new row object from the JSON object at which the reader stands. Fields maps each
 * property name to an action that converts a value and stores it; it is built by reflection once
 * per row class, at first use. Read looks up each key there, and fields that the text leaves out
 * keep what the constructor gave them. Any failure is thrown, and IGameConfig.ReadRows logs it and
 * leaves out that row.
 */
using System.Globalization;
using System.Reflection;

namespace Brenk;

/// <summary>Makes rows of one class: each property takes the value that has its name.</summary>
static class RowReader<TRow> where TRow : IConfigItem, new()
{
    /// <summary>
    /// Each public property needs a setter and a type known to Setter. One that lacks them makes
    /// this map fail, and then no row of the class can be read.
    /// </summary>
    static readonly Dictionary<string, Action<TRow, object?>> Fields = typeof(TRow).GetProperties().ToDictionary(property => property.Name, Setter);

    public static TRow Read(ref JsonReader reader)
    {
        if (!reader.Open())
            throw new FormatException("it has no fields");

        var row = new TRow();
        while (reader.NextKey(out var key))
        {
            // The value is read even for unknown names, as the reader must get past it. The throw
            // also ends the loop on text that is cut off, where NextKey keeps giving true with a
            // null key.
            var value = key is string ? reader.Value() : throw new FormatException($"{key} is no name of a field");
            if (Fields.TryGetValue((string)key, out var set))
                Set(row, (string)key, set, value);
        }

        return row;
    }

    static void Set(TRow row, string name, Action<TRow, object?> set, object? value)
    {
        try
        {
            set(row, value);
        }
        catch (Exception e)
        {
            // The name of the field goes in front, so the log shows row, field and reason.
            throw new FormatException($"{name}: {e.Message}", e);
        }
    }

    static Action<TRow, object?> Setter(PropertyInfo property)
    {
        var type = property.PropertyType;
        // Only properties of type string pass through I18n._; texts within lists stay as read.
        return
            type == typeof(int) ? Setter(property, UtilObject.ToInt) :
            type == typeof(float) ? Setter(property, UtilObject.ToFloat) :
            type == typeof(string) ? Setter(property, value => I18n._((string?)value)) :
            type == typeof(object) ? Setter(property, value => value) :
            type == typeof(List<object>) ? Setter(property, value => (List<object?>?)value) :
            type == typeof(List<int>) ? Setter(property, ToTypeList<int>) :
            type == typeof(List<float>) ? Setter(property, ToTypeList<float>) :
            type == typeof(List<string>) ? Setter(property, ToTypeList<string>) :
            type == typeof(Dictionary<string, int>) ? Setter(property, value => ToMap(value, UtilObject.ToInt)) :
            type == typeof(Dictionary<string, float>) ? Setter(property, value => ToMap(value, UtilObject.ToFloat)) :
            type == typeof(Dictionary<string, Color>) ? Setter(property, value => ToMap(value, ToColor)) :
            throw new NotSupportedException($"{typeof(TRow).Name}.{property.Name}: tables hold no {type}");
    }

    static Action<TRow, object?> Setter<T>(PropertyInfo property, Func<object?, T> convert)
    {
        // A typed delegate made once spares each row a call by reflection.
        var set = property.SetMethod!.CreateDelegate<Action<TRow, T>>();
        return (row, value) => set(row, convert(value));
    }

    /// <summary>
    /// Null stays null. Fractions are rounded for ints, 2.7 to 3, and a number out of range throws.
    /// </summary>
    static List<T>? ToTypeList<T>(object? value) =>
        ((List<object?>?)value)?.ConvertAll(item => (T)Convert.ChangeType(item, typeof(T), CultureInfo.InvariantCulture)!);

    /// <summary>
    /// Unlike the lists, a null becomes an empty dictionary.
    /// </summary>
    static Dictionary<string, T> ToMap<T>(object? value, Func<object?, T> convert) =>
        ((Dictionary<string, object?>?)value ?? []).ToDictionary(member => member.Key, member => convert(member.Value));

    /// <summary>
    /// Fewer than four parts throw and cost the row; further ones are ignored.
    /// </summary>
    static Color ToColor(object? value)
    {
        var parts = ((List<object?>)value!).ConvertAll(UtilObject.ToFloat);
        return new Color(parts[0], parts[1], parts[2], parts[3]);
    }
}
