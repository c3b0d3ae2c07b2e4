/// <summary>One line in a speech bubble, and how the bubble looks.</summary>
[Lua]
public sealed class BubbleUnit
{
    public string text { get; set; } = "";

    /// <summary>Seconds.</summary>
    public int duration { get; set; }
    public int delay { get; set; }

    public string icon { get; set; } = "";

    /// <summary>−1 mirrors the bubble.</summary>
    public int scaleX { get; set; }
    public float offsetX { get; set; }
    public float offsetY { get; set; }
    public float poxXText { get; set; }
    public float poxYText { get; set; }
    public float widthText { get; set; }
    public string otherPath { get; set; } = "";
}
