namespace Motor;

public class Label : Graphic, ILayoutSize
{
    public string Text { get; set; } = "";
    public Font Font { get; set; } = null!;
    public int Size { get; set; }
    public FontStyle Style { get; set; }
    public Align Align { get; set; }
    public float LineSpacing { get; set; } = 1;
    public bool Wrap { get; set; } = true;
    public bool Overflow { get; set; }
    public bool RichText { get; set; } = true;
    public float PreferredWidth => throw new NotImplementedException();
    public float PreferredHeight => throw new NotImplementedException();

    public virtual float Min(int axis) => throw new NotImplementedException();
    public virtual float Preferred(int axis) => throw new NotImplementedException();
    public virtual float Flexible(int axis) => throw new NotImplementedException();
    public virtual int Priority => throw new NotImplementedException();
}
