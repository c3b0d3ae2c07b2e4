namespace Motor;

public interface IDrawing
{
    /// <summary>It shows pictures between two frames, so the draw list has to tell where everything was.</summary>
    bool WantsPast { get; }

    void Draw(DrawList frame);
    void Read(Rect pixels, Span<Color32> into);
}
