namespace Brenk.Tests;

/// <summary>Lists that show any number of rows with few children.</summary>
[Collection(RunningGame.Collection)]
public class GridTests(RunningGame game)
{
    static WrapPrefabSize Rows(float height) => new() { CellSize = new Vector2(300, height) };

    [Fact]
    public void ShowTheRowsThatAreInView()
    {
        using var list = new ListOnScreen(game);
        var grid = list.Grid(100, Rows(100));
        Assert.Equal([0, 1, 2, 3, 4, 5], list.Shown);
        Assert.Equal(10000, list.Content.Height);

        // Half a row is hidden at the top, and the seventh child never comes.
        list.Fills = 0;
        list.Pull(new Vector2(0, 260));
        Assert.Equal(6, list.Content.Owner.Children.Count);
        Assert.Equal([2, 3, 4, 5, 6, 7], list.Shown);
        Assert.Equal(2, list.Fills);
    }
}
