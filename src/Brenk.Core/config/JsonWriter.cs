/*
 * Builds indented JSON text in one pass over nested dictionaries, lists and plain values. Write
 * hands the value to Add, which chooses by runtime type and is called again by AddMembers and
 * AddList for each thing inside. They share the text and the depth, which each of them raises on
 * entry and End lowers again. The text is not cleared between calls, so each Write needs a new
 * instance, as Json.Serialize does it.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Brenk;

/// <summary>Writes JSON that <see cref="JsonReader"/> reads back: keys that are ints stand without quotes, and no number has an exponent without a point.</summary>
sealed class JsonWriter
{
    const string Indent = "  ";

    readonly StringBuilder mText = new();
    int mDepth;

    public string Write(object? value)
    {
        Add(value);
        return mText.ToString();
    }

    void Add(object? value)
    {
        switch (value)
        {
            case null:
                mText.Append("null");
                break;
            case bool flag:
                mText.Append(flag ? "true" : "false");
                break;
            case string text:
                AddText(text);
                break;
            case IDictionary members:
                AddMembers(members);
                break;
            case IList list:
                AddList(list);
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal:
                AddNumber((IFormattable)value);
                break;
            default:
                // Other types go out as quoted text; an enum value lands here too and is written
                // by its name.
                AddText(value.ToString() ?? "");
                break;
        }
    }

    void AddMembers(IDictionary members)
    {
        mText.Append('{');
        mDepth++;
        var isFirst = true;
        foreach (DictionaryEntry member in members)
        {
            StartLine(ref isFirst);
            // JsonReader makes an int of a bare 5 but a string of "5", so the quotes decide which
            // kind of dictionary comes back. A long key is quoted like a name.
            if (member.Key is int id)
                AddNumber(id);
            else
                AddText(member.Key.ToString()!);
            mText.Append(": ");
            Add(member.Value);
        }

        // The flag is still true only if the loop had no pass, so an empty dictionary becomes {}
        // on one line.
        End('}', isFirst);
    }

    void AddList(IList list)
    {
        mText.Append('[');
        mDepth++;
        var isFirst = true;
        foreach (var value in list)
        {
            StartLine(ref isFirst);
            Add(value);
        }

        End(']', isFirst);
    }

    void StartLine(ref bool isFirst)
    {
        if (!isFirst)
            mText.Append(',');
        isFirst = false;
        NewLine();
    }

    void End(char bracket, bool isEmpty)
    {
        mDepth--;
        if (!isEmpty)
            NewLine();
        mText.Append(bracket);
    }

    void NewLine()
    {
        mText.Append('\n');
        for (var i = 0; i < mDepth; i++)
            mText.Append(Indent);
    }

    void AddNumber(IFormattable number)
    {
        var text = number.ToString(null, CultureInfo.InvariantCulture);
        // The reader takes a number without a point for a whole one, and 1E+20 would come back as
        // 0. It is written as 1.0E+20; 1.5E+20 has its point and stays.
        mText.Append(text.Contains('.') ? text : text.Replace("E", ".0E"));
    }

    void AddText(string text)
    {
        mText.Append('"');
        foreach (var letter in text)
        {
            mText.Append(letter switch
            {
                '"' => "\\\"",
                '\\' => @"\\",
                '\b' => @"\b",
                '\f' => @"\f",
                '\n' => @"\n",
                '\r' => @"\r",
                '\t' => @"\t",
                >= ' ' and <= '~' => letter.ToString(),
                _ => $@"\u{(int)letter:x4}",
            });
        }

        mText.Append('"');
    }
}
