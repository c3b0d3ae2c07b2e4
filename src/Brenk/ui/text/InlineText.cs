namespace Brenk;

/// <summary>Text with a markup of its own: colours, lines, links and small pictures between the words.</summary>
public sealed partial class InlineText : Graphic, ILayoutSize, IPointerClick
{
    /// <summary>Tells which link was clicked.</summary>
    public sealed class HrefClickEvent : Signal<string>;

    readonly List<InlineTag> mTags = [];
    readonly List<LineData> mLines = [];
    string mParsedText = "";
    Font? mHeard;
    Color mWrittenIn;
    Rect mWrittenFor;
    Vector2 mPreferred;
    bool mIsNeedReLine = true, mIsSettled;

    public InlineText() => Color = Color.Black;

    public HrefClickEvent onLinkClick { get; } = new();

    /// <summary>What it shows at the moment.</summary>
    internal IReadOnlyList<LineData> Lines
    {
        get
        {
            EnsureLines();
            return mLines;
        }
    }

    /// <summary>While it is seen, its size and its pictures follow at once.</summary>
    [TemplateField]
    public string text
    {
        get;
        set
        {
            if (field == (value ?? ""))
                return;

            field = value ?? "";
            ParseText();
            if (IsActive)
                UpdateLines();
        }
    } = "";

    [TemplateField]
    public Font font
    {
        get => field.OrNull() ?? Font.Default;
        set
        {
            Set(ref field, value == Font.Default ? null! : value);
            if (IsActive)
                Hear(font);
        }
    } = null!;

    [TemplateField] public int fontSize { get; set => Set(ref field, Math.Max(1, value)); } = 28;

    /// <summary>The least height of a line.</summary>
    [TemplateField] public float lineHeght { get; set => Set(ref field, value); } = 40;

    [TemplateField] public float lineSpacing { get; set => Set(ref field, value); }

    /// <summary>A gap behind every letter and picture.</summary>
    [TemplateField] public float offCharX { get; set => Set(ref field, value); } = 8;

    /// <summary>More of the text is not looked at; tags count.</summary>
    [TemplateField]
    public int maxChars
    {
        get;
        set
        {
            Set(ref field, Math.Max(0, value));
            ParseText();
        }
    } = 1000;

    [TemplateField] public bool isCustomWidthToNewLine { get; set => Set(ref field, value); }
    [TemplateField] public float customWidthToNewLine { get; set => Set(ref field, value); } = 100;
    [TemplateField] public bool isNeedOutLine { get; set => Set(ref field, value); }
    [TemplateField] public Color outLineColor { get; set => Set(ref field, value); } = Color.Black;

    /// <summary>Its rectangle takes the text's size in each direction in which the text may run over.</summary>
    [TemplateField] public bool isAutoAdaptiveWidthHeight { get; set => Set(ref field, value); }

    /// <summary>0 breaks lines, 1 lets them run on.</summary>
    [TemplateField] public int horizontalOverflow { get; set => Set(ref field, value); }

    /// <summary>0 drops lines that find no room, 1 shows all.</summary>
    [TemplateField] public int verticalOverflow { get; set => Set(ref field, value); }

    [TemplateField] public Align alignment { get; set => Set(ref field, value); }

    [TemplateField]
    public bool enableRichText
    {
        get;
        set
        {
            Set(ref field, value);
            ParseText();
        }
    } = true;

    public override Texture? MainTexture => font.Material.MainTexture;

    public int Priority => 0;

    protected override Material DefaultMaterial => font.Material;
    protected override bool IsText => true;

    public float Min(int axis) => 0;
    public float Flexible(int axis) => -1;

    /// <summary>The size that its text needs.</summary>
    public float Preferred(int axis)
    {
        EnsureLines();
        return axis == 0 ? mPreferred.X : mPreferred.Y;
    }

    /// <summary>Lays the text out now.</summary>
    public void UpdateLines()
    {
        mIsNeedReLine = true;
        Settle();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (IsDrag(e) || !Owner.Rect!.FromScreen(e.Position, null, out var world))
            return;

        var point = Owner.PointToLocal(world);
        foreach (var line in mLines)
        {
            if (line.LinkAt(new Vector2(point.X, point.Y)) is not { } link)
                continue;

            onLinkClick.Raise(link);
            return;
        }
    }

    // One that the tutorial makes has no press.
    static bool IsDrag(PointerEvent e) =>
        e.Dragging || (e.Press.Object != null && Vector2.Distance(e.Position, e.PressPosition) > EventSystem.Current?.DragDistance);

    protected override void OnEnable()
    {
        Hear(font);
        Change();
    }

    protected override void OnDisable()
    {
        Hear(null);
        _unloadImage(0);
    }

    protected override void OnDestroy() => onLinkClick.Clear();

    protected override void OnRectChanged()
    {
        if (mWrittenFor != Owner.Rect!.Area)
            Change();
    }

    protected override void LateUpdate(float seconds)
    {
        if (!mIsSettled || IsOld)
            Settle();
    }

    protected override void Build(UIMesh mesh)
    {
        EnsureLines();
        foreach (var line in mLines)
            line.OnPopulateCharMesh(mesh, PixelsPerUnit, isNeedOutLine ? outLineColor.ToBytes() : null);
    }

    // Its letters lie elsewhere in the font's texture now.
    void Hear(Font? other)
    {
        mHeard?.Rebuilt -= OnRebuilt;
        mHeard = other;
        mHeard?.Rebuilt += OnRebuilt;
    }

    void OnRebuilt(Font font) => Change();

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        Change();
    }

    void Change()
    {
        mIsNeedReLine = true;
        MarkDirty();
    }

    void ParseText()
    {
        mParsedText = text == "" ? "" : InlineTextUtil.Parse(text.Length > maxChars ? text[..maxChars] : text, mTags, enableRichText);
        Change();
    }

    bool IsOld => mIsNeedReLine || mWrittenIn != Color;

    void EnsureLines()
    {
        if (!IsOld)
            return;

        (mIsNeedReLine, mIsSettled, mWrittenIn) = (false, false, Color);
        mPreferred = InlineLayout.Shared.Write(this, mParsedText, mTags, mLines);
        PlaceLines();
    }

    // A text that is higher than its rectangle begins at the top.
    void PlaceLines()
    {
        var area = mWrittenFor = Owner.Rect!.Area;
        var (row, column) = ((int)alignment / 3, (int)alignment % 3);
        var top = area.Max.Y - Math.Max(area.Height - mPreferred.Y, 0) * row / 2;
        foreach (var line in mLines)
        {
            line.OnFinish(area.X + (area.Width - line.Width) * column / 2, top, row);
            top -= line.Height + lineSpacing;
        }
    }

    // Rectangle and pictures follow the lines.
    void Settle()
    {
        EnsureLines();
        if (isAutoAdaptiveWidthHeight)
            TakeSize();
        _updateMesh();
        mIsSettled = true;
        MarkDirty();
        Layout.MarkDirty(Owner.Rect!);
    }

    void TakeSize()
    {
        var rect = Owner.Rect!;
        rect.SizeDelta = new Vector2(
            horizontalOverflow != 0 ? mPreferred.X : rect.SizeDelta.X,
            verticalOverflow != 0 ? mPreferred.Y : rect.SizeDelta.Y);
        PlaceLines();
    }
}
