namespace Motor;

/// <summary>One step in drawing the canvases: a graphic, or the end of a mask.</summary>
internal struct CanvasPart
{
    public Graphic Graphic;

    /// <summary>The one whose layer decides which cameras see it.</summary>
    public Canvas Canvas;

    public int SortingOrder;

    /// <summary>Where it is drawn among those of its sorting order: the queue of its material, or of the outermost mask around it.</summary>
    public int Queue;

    /// <summary>All that makes it fainter beside the colours in its triangles: groups, a fade, a mask that doesn't show its graphic.</summary>
    public float Alpha;

    /// <summary>A mask's graphic enters in its own place, and leaves after the last graphic it cuts.</summary>
    public MaskStep Mask;

    public byte MaskLevel;

    /// <summary>The part of the world that rectangle masks leave: smallest x and y, largest x and y. <see cref="NoClip"/> cuts nothing.</summary>
    public Vector4 Clip;

    public static readonly Vector4 NoClip = new(-10000, -10000, 10000, 10000);
}
