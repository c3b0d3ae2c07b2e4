namespace Motor;

public struct DrawPass
{
    public Camera Camera;
    public RenderTexture? Target;
    public Matrix4x4 View;
    public Matrix4x4 Projection;
    public Rect Viewport;
    public CameraClear Clear;
    public Color Background;
    public Vector3 LightDirection;
    public Color Light;
    public Color Sky;
    public Color Equator;
    public Color Ground;
    public int FirstPart;
    public int PartCount;
    public int FirstItem;
    public int ItemCount;
}
