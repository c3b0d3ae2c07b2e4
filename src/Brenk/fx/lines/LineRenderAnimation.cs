/*
 * Replay starts over from nothing and shows the sides; Update then lengthens them together until
 * the share passes 1, in one second at Speed 1.
 */
namespace Brenk;

/// <summary>Draws a closed outline, all its sides at the same time.</summary>
public sealed class LineRenderAnimation : Behaviour
{
    float mProcess;

    /// <summary>One for each side.</summary>
    [TemplateField] public LineRenderer[] render { get; set; } = [];
    [TemplateField] public Vector3[] points { get; set; } = [];
    [TemplateField] public float Speed { get; set; } = 1;

    public void Replay()
    {
        mProcess = 0;
        Draw();
        foreach (var side in render)
            side.Enabled = true;
    }

    protected override void Update(float seconds)
    {
        if (mProcess > 1)
            return;

        mProcess += seconds * Speed;
        Draw();
    }

    void Draw()
    {
        // The remainder closes the outline: with four points, side 3 runs from points[3] to
        // points[0].
        for (var i = 0; i < Math.Min(render.Length, points.Length); i++)
            render[i].SetPoints([points[i], Vec.Lerp(points[i], points[(i + 1) % points.Length], mProcess)]);
    }
}
