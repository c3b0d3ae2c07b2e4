namespace Brenk.Tests;

/// <summary>The whole game without a window, started once for all tests of what runs in it.</summary>
public sealed class RunningGame : Headless
{
    public const string Collection = "game";

    public RunningGame() : base(Prepare())
    {
        RunUntil(() => GameSettings.IsStarter);
        StartLog = Log;
    }

    /// <summary>What was logged until the scripts had taken over.</summary>
    public IReadOnlyList<LogEntry> StartLog { get; }

    // What other tests have left in the singletons belongs to engines that are gone.
    static EngineOptions Prepare()
    {
        SceneRoot.Instance.Dispose();
        AssetMgr.Instance.Dispose();
        Gamer.Scene.RemoveComponent<CompTimer>();
        Gamer.Scene.RemoveComponent<CompThreadQueue>();
        Gamer.Scene.RemoveComponent<CompThread>();
        return Setup.Options();
    }
}

[CollectionDefinition(RunningGame.Collection)]
public sealed class RunningGameCollection : ICollectionFixture<RunningGame>;
