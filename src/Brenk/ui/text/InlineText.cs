namespace Brenk;

/// <summary>Text with a markup of its own: colours, lines, links and small pictures between the words.</summary>
public sealed partial class InlineText : Graphic, ILayoutSize
{
    /// <summary>Tells which link was clicked.</summary>
    public sealed class HrefClickEvent : Signal<string>;

    public HrefClickEvent onLinkClick { get; } = new();

    [TemplateField] public string text { get; set; } = "";
    [TemplateField] public Font font { get; set; } = Font.Default;
    [TemplateField] public int fontSize { get; set; } = 28;
    [TemplateField] public float lineHeght { get; set; } = 40;
    [TemplateField] public float lineSpacing { get; set; }
    [TemplateField] public float offCharX { get; set; } = 8;
    [TemplateField] public int maxChars { get; set; } = 1000;
    [TemplateField] public bool isCustomWidthToNewLine { get; set; }
    [TemplateField] public float customWidthToNewLine { get; set; } = 100;
    [TemplateField] public bool isNeedOutLine { get; set; }
    [TemplateField] public Color outLineColor { get; set; } = Color.Black;
    [TemplateField] public bool isAutoAdaptiveWidthHeight { get; set; }

    /// <summary>0 breaks lines, 1 lets them run on.</summary>
    [TemplateField] public int horizontalOverflow { get; set; }

    [TemplateField] public int verticalOverflow { get; set; }
    [TemplateField] public Align alignment { get; set; }
    [TemplateField] public bool enableRichText { get; set; } = true;

    public int Priority => 0;

    public float Min(int axis) => 0;
    public float Preferred(int axis) => throw new NotImplementedException();
    public float Flexible(int axis) => -1;

    /// <summary>Lays the text out now.</summary>
    public void UpdateLines() => throw new NotImplementedException();
}
