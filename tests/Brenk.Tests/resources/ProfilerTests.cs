/*
 * Judges what the profiler writes on the screen by the vertices of the drawn frame.
 */
namespace Brenk.Tests;

public class ProfilerTests
{
    [Fact]
    public void ErrorsStandBelowTheFrameRateAndFurtherLinesOnlyWhenAskedFor()
    {
        using var shelf = new Shelf();
        var profiler = new SceneObject("profiler").Add<BrenkProfiler>();
        BrenkProfiler.LogDebugs.Add("abc");
        shelf.Step();
        var corners = Engine.Frame.Vertices.Length;

        BrenkProfiler.AddErrorWithParams(1, 2);     // "1, 2"
        shelf.Step();
        // Four corners for each visible character: "1, 2" has three, as the blank draws nothing.
        Assert.Equal(corners + 3 * 4, Engine.Frame.Vertices.Length);

        profiler.IsShowResouce = true;
        shelf.Step();
        // "abc" adds three more characters, so six in all.
        Assert.Equal(corners + 6 * 4, Engine.Frame.Vertices.Length);
        // The list is static and would reach other tests.
        BrenkProfiler.LogDebugs.Clear();
    }
}
