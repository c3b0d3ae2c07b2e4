namespace Motor;

public class RawImage : Graphic
{
    public Texture? Texture { get; set; }
    public Rect Uv { get; set; }
}
