namespace Brenk;

/// <summary>Words of the tables and templates in the player's language, as far as the scripts know it.</summary>
static class TableWords
{
    /// <summary>How long one is seen over the field.</summary>
    public const float Seconds = 0.9f;

    const float Height = 22;

    /// <summary>Of its height, for a letter and for a Chinese character.</summary>
    const float WidthOfLetter = 0.54f, WidthOfCharacter = 0.95f;

    /// <summary>What those of a hit take on the screen.</summary>
    public static Vector2 Area => new(72, Height);

    public static string Say(string word)
    {
        using var say = Host.Scripts?.Function("SayWord");
        return say?.Call<string>(word) ?? word;
    }

    /// <summary>What any other takes there.</summary>
    public static Vector2 AreaOf(string said)
    {
        var width = 0f;
        foreach (var letter in said)
            width += letter < '\u2e80' ? WidthOfLetter : WidthOfCharacter;
        return new Vector2(width * Height, Height);
    }
}
