namespace Brenk.Tests;

/// <summary>The first map, played by a script through its screens.</summary>
[Collection(RunningGame.Collection)]
public sealed class NightTests(RunningGame game) : IDisposable
{
    const int Frames = 40_000;

    public void Dispose() => game.LeaveScreens();

    [Fact]
    public void ANightIsLostWonAndBegunAgain()
    {
        var before = game.Log.Count;
        game.Run("""
            table.insert(Tour.rows, { 'Morning', function() print('The night is over.') return table.remove(Tour.rows) end })
            Tour.Start()
            Tour.Stop()
            """);
        game.RunUntil(() => game.Log.Skip(before).Any(line => line.Text == "The night is over."), Frames);

        Assert.Equal("", string.Join("\n", game.Log.Skip(before).Where(line => line.Text.StartsWith("tour failed") || line.Level == LogLevel.Error).Select(line => line.ToString())));
    }
}
