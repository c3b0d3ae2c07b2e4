/*
 * Turns nested dictionaries, lists and plain values into the text of a Lua table. SerializeValue
 * chooses by the runtime type, and SerializeArray and SerializeObject call it again for what they
 * hold. Everything goes into one builder that is never emptied, so ToString gives the text of all
 * calls so far and each text needs an instance of its own.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;

namespace Brenk;

/// <summary>Writes what the JSON reader gives as the text of a Lua table, so that Lua reads back the same.</summary>
public sealed class Json2LuaSerializer
{
    const int Indent = 3;

    /// <summary>
    /// These end or break a quoted Lua string, so they cannot stand in it as they are.
    /// SerializeString copies whole runs between them.
    /// </summary>
    static readonly SearchValues<char> Special = SearchValues.Create("\"\\\n\r\0");

    readonly StringBuilder mBuilder = new();
    int mRowSpaceLenght;

    public override string ToString() => mBuilder.ToString();

    public void SerializeValue(object? value)
    {
        switch (value)
        {
            case null:
                mBuilder.Append("nil");
                break;
            case string text:
                SerializeString(text);
                break;
            case bool flag:
                mBuilder.Append(flag ? "true" : "false");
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

    /// <summary>
    /// A zero character needs all three digits: before the text "12" a short \0 would give \012,
    /// which Lua reads as one character, while \00012 stays a zero and "12".
    /// </summary>
    void SerializeString(string text)
    {
        mBuilder.Append('"');
        var rest = text.AsSpan();
        for (var next = rest.IndexOfAny(Special); next >= 0; next = rest.IndexOfAny(Special))
        {
            mBuilder.Append(rest[..next]).Append(rest[next] switch
            {
                '\n' => @"\n",
                '\r' => @"\r",
                '\0' => @"\000",
                '"' => "\\\"",
                _ => @"\\",
            });
            rest = rest[(next + 1)..];
        }

        mBuilder.Append(rest).Append('"');
    }

    void SerializeArray(IList list)
    {
        mBuilder.Append('{');
        for (var i = 0; i < list.Count; i++)
        {
            if (i > 0)
                mBuilder.Append(',');
            // A null is written as nil and keeps its place: in {1,nil,3} the 3 still has index 3.
            SerializeValue(list[i]);
        }

        mBuilder.Append('}');
    }

    void SerializeObject(IDictionary members)
    {
        appNewRow();
        mBuilder.Append('{');
        mRowSpaceLenght += Indent;
        var isFirst = true;
        foreach (DictionaryEntry member in members)
        {
            if (!isFirst)
                mBuilder.Append(',');
            isFirst = false;
            appNewRow();
            mBuilder.Append('[');
            // Keys of any type become quoted text: the int 101 gives ["101"]=, so Lua finds the
            // member by that text and not by the number.
            SerializeString(member.Key.ToString()!);
            mBuilder.Append("]=");
            SerializeValue(member.Value);
        }

        // Taken back before the new row, so that the closing bracket stands below its opening one.
        mRowSpaceLenght -= Indent;
        appNewRow();
        mBuilder.Append('}');
    }

    void SerializeOther(object value)
    {
        switch (value)
        {
            // Both checks for endless numbers must precede the general case, which would write NaN
            // as a bare word that Lua takes for a variable.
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
                // With a culture that has decimal commas, 1.5 would become 1,5 and so two entries
                // of the table.
                mBuilder.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            default:
                SerializeString(value.ToString() ?? "");
                break;
        }
    }

    // Lua has no word for these.
    void AddEndless(double number) => mBuilder.Append(double.IsNaN(number) ? "0/0" : number > 0 ? "1/0" : "-1/0");

    void appNewRow() => mBuilder.Append('\n').Append(' ', mRowSpaceLenght);
}
