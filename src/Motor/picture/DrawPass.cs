namespace Motor;

/// <summary>What one camera sees, or at last the overlay.</summary>
public struct DrawPass
{
    /// <summary>Null for the overlay.</summary>
    public Camera? Camera;

    /// <summary>Draws into this texture in place of the window.</summary>
    public RenderTexture? Target;

    /// <summary>From the world to the camera, which looks along +z.</summary>
    public Matrix4x4 View;

    /// <summary>From the camera to -1..1 across and up, and a depth of 0..1.</summary>
    public Matrix4x4 Projection;

    /// <summary>A share of the window or target, (0, 0) at its lower left. May reach beyond it.</summary>
    public Rect Viewport;

    /// <summary>What is wiped within the viewport first. The stencil is wiped with the depth.</summary>
    public CameraClear Clear;

    public Color Background;

    /// <summary>The way the light shines, of length 1.</summary>
    public Vector3 LightDirection;

    /// <summary>The light's colour times its strength; may exceed 1.</summary>
    public Color Light;

    /// <summary>The shade on tops, sides and undersides.</summary>
    public Color Sky, Equator, Ground;

    /// <summary>As they were a frame ago; the same as now after a cut.</summary>
    internal Matrix4x4 PastView, PastProjection;

    public int FirstPart;
    public int PartCount;
    public int FirstItem;
    public int ItemCount;
}
