namespace Brenk.Tests;

/// <summary>The game plays itself for an hour, in fast motion.</summary>
[Collection(RunningGame.Collection)]
public class TourTests(RunningGame game)
{
    const int Frames = 200_000;
    const long Slack = 4 << 20;
    const int Spares = 60;      // what pools keep differs a little from night to night

    [Fact(Explicit = true)]
    public void GoesOnForeverWithoutAnErrorOrALeak()
    {
        var before = game.Log.Count;
        game.Run("Tour.Start()");
        game.Step(Frames / 10);
        var (memory, objects) = Least();
        game.Step(Frames / 2);
        var (memoryAfter, objectsAfter) = Least();

        var told = game.Log.Skip(before).Select(line => line.Text).Where(text => text.StartsWith("tour")).ToList();
        Assert.DoesNotContain(told, text => text.StartsWith("tour failed"));
        Assert.Contains(game.Log, line => line.Text == "tour ok King");      // told once in the life of the game
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
        Assert.InRange(memoryAfter - memory, long.MinValue, Slack);
        Assert.InRange(objectsAfter - objects, -Spares, Spares);
        game.EndTour();
        game.LeaveScreens();
    }

    // Of several rounds: films, pools and records keep more after some than after others.
    (long Memory, int Objects) Least()
    {
        var rounds = Enumerable.Range(0, 4).Select(_ => Measure()).ToList();
        return (rounds.Min(round => round.Memory), rounds.Min(round => round.Objects));
    }

    // Always in the same place: the title, before the next round.
    (long Memory, int Objects) Measure()
    {
        game.RunUntil(() => Scenes.Find("GalleryPanel") != null, 50_000);
        game.RunUntil(() => Scenes.Find("MainPanel") != null, 50_000);
        game.Step(100);
        LuaMgr.Instance.LuaGC();
        game.Run("local now = collectgarbage('count'); assert(now < (TourMemory or now) + 500, now); TourMemory = now");
        return (GC.GetTotalMemory(forceFullCollection: true), Engine.Stats.Objects);
    }
}
