namespace Brenk;

/// <summary>Draws a line from corner to corner.</summary>
public sealed class TriangleAnimation : Behaviour
{
    const float End = 4;

    float mProcess = End;

    [TemplateField] public LineRenderer? render { get; set; }
    [TemplateField] public Vector3[] points { get; set; } = [];

    /// <summary>Sides a second.</summary>
    [TemplateField] public float Speed { get; set; } = 1;

    protected override void OnCreate() => render?.Enabled = false;

    public void Replay()
    {
        mProcess = 0;
        Draw();
        render?.Enabled = true;
    }

    protected override void Update(float seconds)
    {
        if (mProcess >= End)
            return;

        mProcess += seconds * Speed;
        Draw();
    }

    // Corners that are yet to come lie on the last one that is reached.
    void Draw()
    {
        if (render is not { } line || points.Length == 0)
            return;

        line.Count = points.Length;
        var last = points[0];
        line.SetPoint(0, last);
        for (var i = 1; i < points.Length; i++)
        {
            if (mProcess > i - 1)
                last = Vec.Lerp(points[i - 1], points[i], mProcess - i + 1);
            line.SetPoint(i, last);
        }
    }
}
