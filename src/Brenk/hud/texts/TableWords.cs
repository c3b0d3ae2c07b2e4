namespace Brenk;

/// <summary>Words of the tables and templates in the player's language, as far as the scripts know it.</summary>
static class TableWords
{
    /// <summary>How long one is seen over the field.</summary>
    public const float Seconds = 0.9f;

    const float Height = 22;

    const char FirstCharacter = '\u2e80';

    /// <summary>Chinese characters have more strokes than letters and words have few of them, so they are written so much larger.</summary>
    const float SizeOfCharacters = 1.25f;

    /// <summary>Of its height, for a letter and for a Chinese character.</summary>
    const float WidthOfLetter = 0.54f, WidthOfCharacter = 0.95f * SizeOfCharacters;

    /// <summary>What those of a hit take on the screen.</summary>
    public static Vector2 Area => new(72, Height);

    public static string Say(string word)
    {
        using var say = Host.Scripts?.Function("SayWord");
        return say?.Call<string>(word) ?? word;
    }

    /// <summary>Into a text over the field that has this size for letters.</summary>
    public static void Write(Label text, string word, int size)
    {
        text.Text = Say(word);
        text.Size = text.Text.AsSpan().ContainsAnyInRange(FirstCharacter, char.MaxValue) ? (int)(size * SizeOfCharacters) : size;
    }

    /// <summary>What any other takes there.</summary>
    public static Vector2 AreaOf(string word)
    {
        var width = 0f;
        foreach (var letter in Say(word))
            width += letter < FirstCharacter ? WidthOfLetter : WidthOfCharacter;
        return new Vector2(width * Height, Height);
    }
}
