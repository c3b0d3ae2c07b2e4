using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace Brenk;

/// <summary>
/// Walks through a JSON text. Objects may have numbers without quotes in place of names, as tables have for the ids of
/// their rows; commas do not matter; an empty object or list is the same as none.
/// </summary>
public ref struct JsonReader(ReadOnlySpan<char> text)
{
    const int LongestKnown = 32;

    readonly ReadOnlySpan<char> mText = text;

    // Rows repeat the same names and many texts; one of each will do.
    readonly string?[] mKnown = new string[256];

    int mAt;

    /// <summary>The value that stands here: a dictionary by int or by string, a list, a text, a long, a double, a bool or null.</summary>
    public object? Value()
    {
        Read(out var value);
        return value;
    }

    /// <summary>Goes past the value that stands here, whatever is wrong with it.</summary>
    public void Skip()
    {
        if (Open())
            Leave();
        else
            Value();
    }

    /// <summary>Enters an object. False when there is none here.</summary>
    public bool Open()
    {
        if (Next() != '{')
            return false;
        mAt++;
        return true;
    }

    /// <summary>Goes to the value of the next member. False at the object's end. The key is a string or an int, the number itself when no int holds it, and null when there is none.</summary>
    public bool NextKey(out object? key)
    {
        key = null;
        switch (NextAfterCommas())
        {
            case '}':
                mAt++;
                return false;
            case '"':
                key = Text();
                break;
            case '-' or (>= '0' and <= '9'):
                key = Id(Number());
                break;
        }

        if (Next() == ':')
            mAt++;
        else
            key = null;
        return true;
    }

    /// <summary>False when no value stands here.</summary>
    bool Read(out object? value)
    {
        value = null;
        switch (Next())
        {
            case '{':
                mAt++;
                value = Object();
                return true;
            case '[':
                mAt++;
                value = List();
                return true;
            case '"':
                value = Text();
                return true;
            case '-' or (>= '0' and <= '9'):
                value = Number();
                return true;
        }

        var word = Word();
        if (word is "true" or "false")
            value = word is "true";
        return word is "true" or "false" or "null";
    }

    // The first key decides whether an object goes by numbers or by names.
    object? Object()
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        if (!NextKey(out var key))
            return null;

        return key switch
        {
            int id => Members(id),
            string name => Members(name),
            null => Leave(),
            _ => throw Unfit(key),
        };
    }

    object? Members<TKey>(TKey key) where TKey : notnull
    {
        var members = new Dictionary<TKey, object?>();
        while (true)
        {
            members[key] = Value();
            if (!NextKey(out var next))
                return members;
            if (next == null)
                return Leave();
            key = next is TKey same ? same : throw Unfit(next);
        }
    }

    static Exception Unfit(object key) => key is string or int
        ? new FormatException($"{key}: quoted names and bare numbers cannot stand in one object")
        : new OverflowException($"{key} is too large for an id");

    object? List()
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        List<object?>? list = null;
        while (NextAfterCommas() != ']')
        {
            if (!Read(out var value))
                return Leave();
            (list ??= []).Add(value);
        }

        mAt++;
        return list;
    }

    /// <summary>Goes to the end of an object or list that is useless; gives null in its place.</summary>
    object? Leave()
    {
        for (var depth = 1; depth > 0 && mAt < mText.Length;)
        {
            switch (mText[mAt])
            {
                case '"':
                    Text();
                    continue;
                case '{' or '[':
                    depth++;
                    break;
                case '}' or ']':
                    depth--;
                    break;
            }

            mAt++;
        }

        return null;
    }

    static object Id(object number)
    {
        var nearest = Math.Round(Convert.ToDouble(number));
        return nearest is >= int.MinValue and <= int.MaxValue ? (int)nearest : number;
    }

    // Only a point makes a fraction: 1e5 is no number here, 1.0e5 is.
    object Number()
    {
        var word = Word();
        if (word.Contains('.'))
            return double.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : 0.0;
        return long.TryParse(word, CultureInfo.InvariantCulture, out var whole) ? whole : 0L;
    }

    string Text()
    {
        var text = mText[++mAt..];
        var end = text.IndexOfAny('"', '\\');
        if (end < 0 || text[end] == '\\')
            return TextWithEscapes();

        mAt += end + 1;
        text = text[..end];
        if (text.Length is 0 or > LongestKnown)
            return text.ToString();

        ref var known = ref mKnown[(text[0] + 7 * text[^1] + 31 * text.Length) % mKnown.Length];
        if (!text.SequenceEqual(known))
            known = text.ToString();
        return known!;
    }

    string TextWithEscapes()
    {
        var text = new StringBuilder();
        while (mAt < mText.Length && mText[mAt] != '"')
        {
            var letter = mText[mAt++];
            if (letter != '\\')
                text.Append(letter);
            else if (mAt < mText.Length)
                AppendEscaped(text, mText[mAt++]);
        }

        mAt = Math.Min(mAt + 1, mText.Length);
        return text.ToString();
    }

    void AppendEscaped(StringBuilder text, char letter)
    {
        switch (letter)
        {
            case '"' or '\\' or '/':
                text.Append(letter);
                break;
            case 'b':
                text.Append('\b');
                break;
            case 'f':
                text.Append('\f');
                break;
            case 'n':
                text.Append('\n');
                break;
            case 'r':
                text.Append('\r');
                break;
            case 't':
                text.Append('\t');
                break;
            case 'u' when mAt + 4 <= mText.Length && ushort.TryParse(mText.Slice(mAt, 4), NumberStyles.AllowHexSpecifier, null, out var code):
                text.Append((char)code);
                mAt += 4;
                break;
        }
    }

    char Next()
    {
        while (mAt < mText.Length && char.IsWhiteSpace(mText[mAt]))
            mAt++;
        return mAt < mText.Length ? mText[mAt] : '\0';
    }

    char NextAfterCommas()
    {
        while (Next() == ',')
            mAt++;
        return Next();
    }

    ReadOnlySpan<char> Word()
    {
        var start = mAt;
        while (mAt < mText.Length && !IsBreak(mText[mAt]))
            mAt++;
        return mText[start..mAt];
    }

    static bool IsBreak(char letter) => letter is '{' or '}' or '[' or ']' or ',' or ':' or '"' || char.IsWhiteSpace(letter);
}
