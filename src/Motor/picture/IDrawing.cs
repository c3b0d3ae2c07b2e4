namespace Motor;

public interface IDrawing
{
    void Draw(DrawList frame);
    void Read(Rect pixels, Span<Color32> into);
}
