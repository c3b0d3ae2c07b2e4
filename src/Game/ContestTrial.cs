namespace Brenk;

/// <summary>Plays a record of the tea contest. Programs that play it alike, however they were compiled, log the same numbers.</summary>
static class ContestTrial
{
    public static int Play(EngineOptions options, string record)
    {
        Log.Written += entry => Console.WriteLine(entry);
        using var game = new Headless(options);
        Setup.CheckFirstScene();
        game.RunUntil(() => GameSettings.IsStarter, 2000);
        if (Host.Scripts!.Function("Duel.Watch")!.Call<string>(record) is { } why)
        {
            Logger.LogError(why);
            return 1;
        }

        var contest = PVPController.Instance;
        LogHashes();
        while (contest.DatasInstance.Status != BattleStatus.None)
            game.Step();
        Logger.Log($"contest {contest.DatasInstance.Result}");
        return 0;
    }

    /// <summary>From now on: fought, watched again and skipped, a contest gives the same lines.</summary>
    public static void LogHashes() => PVPController.HashNoted = (frame, hash) => Logger.Log($"contest {frame} {hash:x16}");
}
