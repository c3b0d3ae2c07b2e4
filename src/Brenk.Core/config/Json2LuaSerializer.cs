using System.Collections;
using System.Globalization;
using System.Text;

namespace Brenk;

/// <summary>Writes what the JSON reader gives as the text of a Lua table, so that Lua reads back the same.</summary>
public sealed class Json2LuaSerializer
{
    const int Indent = 3;

    readonly StringBuilder builder = new();
    int rowSpaceLenght;

    public override string ToString() => builder.ToString();

    public void SerializeValue(object? value)
    {
        switch (value)
        {
            case null:
                builder.Append("nil");
                break;
            case string text:
                SerializeString(text);
                break;
            case bool flag:
                builder.Append(flag ? "true" : "false");
                break;
            case IList list:
                SerializeArray(list);
                break;
            case IDictionary members:
                SerializeObject(members);
                break;
            default:
                SerializeOther(value);
                break;
        }
    }

    void SerializeString(string text)
    {
        builder.Append('"');
        foreach (var letter in text)
        {
            _ = letter switch
            {
                '"' => builder.Append("\\\""),
                '\\' => builder.Append(@"\\"),
                '\n' => builder.Append(@"\n"),
                '\r' => builder.Append(@"\r"),
                '\0' => builder.Append(@"\000"),
                _ => builder.Append(letter),
            };
        }

        builder.Append('"');
    }

    void SerializeArray(IList list)
    {
        builder.Append('{');
        for (var i = 0; i < list.Count; i++)
        {
            if (i > 0)
                builder.Append(',');
            SerializeValue(list[i]);
        }

        builder.Append('}');
    }

    void SerializeObject(IDictionary members)
    {
        appNewRow();
        builder.Append('{');
        rowSpaceLenght += Indent;
        var isFirst = true;
        foreach (DictionaryEntry member in members)
        {
            if (!isFirst)
                builder.Append(',');
            isFirst = false;
            appNewRow();
            builder.Append('[');
            SerializeString(member.Key.ToString()!);
            builder.Append("]=");
            SerializeValue(member.Value);
        }

        rowSpaceLenght -= Indent;
        appNewRow();
        builder.Append('}');
    }

    void SerializeOther(object value)
    {
        switch (value)
        {
            case float number when !float.IsFinite(number):
                AddEndless(number);
                break;
            case double number when !double.IsFinite(number):
                AddEndless(number);
                break;
            case decimal number:
                SerializeOther((double)number);
                break;
            case float or double or sbyte or byte or short or ushort or int or uint or long or ulong:
                builder.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            default:
                SerializeString(value.ToString() ?? "");
                break;
        }
    }

    // Lua has no word for these.
    void AddEndless(double number) => builder.Append(double.IsNaN(number) ? "0/0" : number > 0 ? "1/0" : "-1/0");

    void appNewRow() => builder.Append('\n').Append(' ', rowSpaceLenght);
}
