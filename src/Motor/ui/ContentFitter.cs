namespace Motor;

public sealed class ContentFitter : Component
{
    public Fit Horizontal { get; set; }
    public Fit Vertical { get; set; }
}
