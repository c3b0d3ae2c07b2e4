namespace Builder;

/// <summary>The characters of the numbers that fly up in a battle, one sprite each: "normal7", "critical+".</summary>
static class BattleNumbers
{
    const string Characters = "0123456789+−!/";

    /// <summary>Edge and size as the designers count them, and the fill from top to bottom.</summary>
    static readonly (string Name, float Edge, float Size, string Ink, string Top, string Bottom)[] Styles =
    [
        ("normal", 3, 23, "#3A1C1E", "#FFFFFF", "#FFE9C4"),
        ("critical", 3.6f, 30, "#7A1E1A", "#FFF0A0", "#FF9A2E"),
        ("magic", 3, 23, "#23462E", "#F2FFD8", "#B8F07A"),
        ("coins", 2.6f, 22, "#5A3A12", "#FFF3C0", "#FFD25E"),
        ("healing", 3, 23, "#1E4A44", "#E8FFF6", "#7FE0B8"),
    ];

    public static void Make(Output into)
    {
        if (!SystemFont.IsThere(SystemFont.Bold, into))
            return;

        using var font = new BoldFont();
        var letters = Characters.AsParallel().AsOrdered().Select(character => (character, Letter: new Letter(font, character, 5))).ToList();
        var pieces = Styles.SelectMany(style => letters.Select(letter =>
        {
            var picture = Paint(letter.Letter, style.Edge / style.Size * Letter.Size, Tone.Of(style.Ink), Tone.Of(style.Top), Tone.Of(style.Bottom));
            return new Piece(Names(style.Name, letter.character), picture, Margin: Letter.Margin);
        }));
        new Atlas("number").Make(into, pieces, 200, ("number", "UI/Default"));
    }

    // Texts write minus as a hyphen or as its own sign.
    static string[] Names(string style, char character) => character == '−' ? [style + "−", style + "-"] : [style + character];

    static Picture Paint(Letter letter, float edge, Vector3 ink, Vector3 top, Vector3 bottom)
    {
        var picture = new Picture(letter.Width, Letter.Height);
        var drop = (int)(edge * 0.45f);
        for (var y = 0; y < picture.Height; y++)
        {
            var fill = Tone.Mix(top, bottom, Tone.Step(0.2f, 0.8f, (y - Letter.Margin) / (float)Letter.Size));
            for (var x = 0; x < picture.Width; x++)
            {
                // The edge once more, a little lower, is its shadow.
                var distance = MathF.Min(letter.Distance(x, y), letter.Distance(x, y - drop));
                var opacity = Math.Clamp(edge + 0.5f - distance, 0, 1);
                picture[x, y] = Tone.ToBytes(Tone.Mix(ink, fill, letter.Ink(x, y))) with { A = (byte)(opacity * 255) };
            }
        }

        return picture;
    }
}
