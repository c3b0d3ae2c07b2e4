/*
 * Downloads 25 files that the installed game lacks while the game goes on, and checks the order of
 * the reports and that two refused files still arrive. The local Run moves time and the coroutine
 * on by hand until its condition holds.
 */
namespace Brenk.Tests;

public class OtherResourcesTests
{
    [Fact]
    public void MissingFilesComeWhileOnePlaysAndNoneIsForgotten()
    {
        string[] missing = [.. Enumerable.Range(1, 25).Select(i => $"far{i}")];
        using var game = new UpdatedGame().Shipped("old", "a").LeftOut(missing).Kept("a").Offered("new", ["a", .. missing]);
        game.Start();
        Assert.Equal(25, UtilLua.GetDeleteListCount());
        game.Server.Tricks["far1"] = game.Server.Tricks["far25"] = WebServer.Answer("evil");

        var (progress, finishedAt) = (new List<int>(), -1);
        // The third of 25 is noted as 3 * 100 + 25 = 325.
        var download = new OtherResources(_ => finishedAt = progress.Count, (current, count, _) => progress.Add(current * 100 + count)).Run();
        Assert.True(download.MoveNext());
        Assert.True(UtilLua.IsDownloading);

        var isOver = false;
        void Run(Func<bool> condition) => game.RunUntil(() =>
        {
            Engine.Step(0.5f);
            isOver = isOver || !download.MoveNext();
            return condition();
        });

        // The player is told when only a few are missing, but these come, too.
        Run(() => progress.Count == 23);
        // 23 is 25 less the two files with a wrong answer; the end was told after 5 to 22 reports.
        Assert.InRange(finishedAt, 5, 22);
        Assert.False(isOver || UtilLua.IsDownloading);
        game.Server.Tricks.Clear();
        Run(() => isOver);
        Assert.Equal(Enumerable.Range(1, 25).Select(i => i * 100 + 25), progress);
        Assert.All(missing, name => Assert.Equal("new", game.Read(name)));
    }
}
