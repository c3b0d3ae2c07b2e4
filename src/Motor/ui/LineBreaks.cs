namespace Motor;

/// <summary>Where a text may go on in the next line: between words, and between most Chinese letters.</summary>
public static class LineBreaks
{
    const string NeverFirst = "，。、；：！？）】》」』”’…,.;:!?)";    // they stay with what stands before them
    const string NeverLast = "（【《「『“‘(";

    public static bool MayPart(char before, char after)
    {
        if (before == ' ')
            return after != ' ';
        if (char.IsHighSurrogate(before))
            return false;       // two halves of one character
        return (IsChinese(before) || IsChinese(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    static bool IsChinese(char c) => c >= '\u2E80';
}
