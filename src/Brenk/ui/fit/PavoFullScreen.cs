namespace Brenk;

/// <summary>Keeps what lies in a corner of the screen away from its side.</summary>
public sealed class PavoFullScreen : Behaviour
{
    float mInset;

    /// <summary>How far, for all of them.</summary>
    public static float Width { get; set; }

    [TemplateField] public bool IsFullScreen { get; set; } = true;

    protected override void OnEnable()
    {
        if (!IsFullScreen || Owner.Rect is not { } rect || rect.AnchorMin != rect.AnchorMax || rect.AnchorMin.Y is not (0 or 1))
            return;

        var inset = rect.AnchorMin.X switch { 0 => Width, 1 => -Width, _ => 0 };
        Owner.LocalPosition += new Vector3(inset - mInset, 0, 0);
        mInset = inset;
    }
}
