namespace Brenk.Tests;

/// <summary>The first map, played by a script through its screens.</summary>
[Collection(RunningGame.Collection)]
public class NightTests(RunningGame game)
{
    const int Frames = 40_000;

    [Fact]
    public void ANightIsLostWonAndBegunAgain()
    {
        var before = game.Log.Count;
        game.Run("Tour.Start(); Tour.Stop()");
        game.RunUntil(() => game.Log.Skip(before).Any(line => line.Text.StartsWith("tour") && line.Text.EndsWith("King")), Frames);

        Assert.Equal("", string.Join("\n", game.Log.Skip(before).Where(line => line.Text.StartsWith("tour failed") || line.Level == LogLevel.Error).Select(line => line.ToString())));
    }

    [Fact]
    public void AnImprovedTowerStandsOnASaucer()
    {
        using var night = new NightWatch(game);
        game.Run("Battle.Place(1001, 1, 2)");
        game.RunUntil(() => Scenes.Find("saucer2") is { Parent.Parent.Name: "turn" });
    }
}
