namespace Motor;

public sealed class Camera : Component
{
    public static Camera? Main => throw new NotImplementedException();
    public bool IsMain { get; set; }
    public float Depth { get; set; }
    public int Mask { get; set; }
    public CameraClear Clear { get; set; }
    public Color Background { get; set; } = Color.White;
    public bool Orthographic { get; set; }
    public float HalfHeight { get; set; }
    public float FieldOfView { get; set; }
    public float Near { get; set; }
    public float Far { get; set; }
    public Rect View { get; set; }
    public RenderTexture? Target { get; set; }
    public Vector3 ToScreen(Vector3 world) => throw new NotImplementedException();
    public Vector3 ToWorld(Vector3 screen) => throw new NotImplementedException();
    public Ray ToRay(Vector2 screen) => throw new NotImplementedException();
}
