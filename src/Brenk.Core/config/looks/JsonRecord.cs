using System.Collections;

namespace Brenk;

/// <summary>A record that JSON carries with some of its members; the others keep their defaults.</summary>
public abstract class JsonRecord
{
    /// <summary>The names of those members: numbers, records and lists of records.</summary>
    protected abstract string[] Members { get; }

    public Dictionary<string, object?> Serialize() => Members.ToDictionary(name => name, name => Write(GetType().GetProperty(name)!.GetValue(this)));

    /// <summary>Throws when a member is missing or of another kind.</summary>
    public void DeSerialize(Dictionary<string, object?> dic)
    {
        foreach (var name in Members)
        {
            var property = GetType().GetProperty(name)!;
            switch (property.GetValue(this))
            {
                case int:
                    property.SetValue(this, UtilObject.ToInt(dic[name]));
                    break;
                case float:
                    property.SetValue(this, UtilObject.ToFloat(dic[name]));
                    break;
                case JsonRecord record:
                    record.DeSerialize((Dictionary<string, object?>)dic[name]!);
                    break;
                case IList list:
                    Fill(list, dic[name] as List<object?> ?? []);
                    break;
            }
        }
    }

    static void Fill(IList list, List<object?> items)
    {
        var type = list.GetType().GetGenericArguments()[0];
        foreach (var item in items)
        {
            var record = (JsonRecord)Activator.CreateInstance(type)!;
            record.DeSerialize((Dictionary<string, object?>)item!);
            list.Add(record);
        }
    }

    static object? Write(object? value) => value switch
    {
        JsonRecord record => record.Serialize(),
        IEnumerable<JsonRecord> list => list.Select(record => record.Serialize()).ToList(),
        _ => value,
    };
}
