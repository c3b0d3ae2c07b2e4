using System.Text;

namespace Brenk.Tests;

/// <summary>The whole game without a window, started once for all tests of what runs in it.</summary>
public sealed class RunningGame : Headless
{
    public const string Collection = "game";

    public RunningGame() : base(Prepare())
    {
        RunUntil(() => LuaPanel.TryFindPanel("Main"));
        StartLog = Log;
        LeaveTitle();
        RunUntil(() => NativePanel.Instance == null);       // the loading panel lies above all others

        var read = BrenkLua.handler;
        BrenkLua.handler = name => Scripts.TryGetValue(name, out var text) ? Encoding.UTF8.GetBytes(text) : read(name);
    }

    /// <summary>What was logged until the scripts had taken over.</summary>
    public IReadOnlyList<LogEntry> StartLog { get; }

    /// <summary>Further scripts, by the names they are required by. Each runs once in the life of the game.</summary>
    public Dictionary<string, string> Scripts { get; } = [];

    /// <summary>The sounds that play now, by their files.</summary>
    public static string[] Heard =>
        [.. AudioMgr.Instance.Owner.Components.OfType<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Name)];

    /// <summary>Runs a piece of script at once.</summary>
    public void Run(string script)
    {
        var name = $"Test{Scripts.Count}";
        Scripts[name] = script;
        LuaMgr.Instance.RequireFile(name);
    }

    /// <summary>Steps back, as a player does it.</summary>
    public void Escape()
    {
        Input.Key(Key.Escape, true);
        Step();
        Input.Key(Key.Escape, false);
        Step();
    }

    /// <summary>A night on this map, as soon as its player can build.</summary>
    public void OpenNight(int map)
    {
        Run($"Brenk.UtilLua.OpenFacade('BattlePVE', false, {map})");
        RunUntil(() => Scenes.Find("btn_stand") != null);
    }

    /// <summary>Until the sheet after a battle can be pressed.</summary>
    public void AwaitSheet()
    {
        Run("function IsSheetAwake() return (Screens.Result or {}).isAwake == true end");
        using var isAwake = LuaMgr.Instance.GetFunction("IsSheetAwake")!;
        RunUntil(() => isAwake.Call<bool>());
    }

    /// <summary>Lets the tour go on to the end of its round, and no further.</summary>
    public void EndTour()
    {
        Run("""
            local isOver = false
            table.insert(Tour.rows, { 'Morning', function() isOver = true return table.remove(Tour.rows) end })
            function IsTourOver() return isOver end
            Tour.Stop()
            """);
        using var isOver = LuaMgr.Instance.GetFunction("IsTourOver")!;
        RunUntil(() => isOver.Call<bool>(), 50_000);
    }

    /// <summary>After a test that has played: the game's own screens close, and what was reached in them is forgotten.</summary>
    public void LeaveScreens()
    {
        GameSettings.IsAllRelease = true;
        foreach (var name in (string[])["Main", "Maps", "Gallery", "Examples", "BattlePVE", "Lineup", "BattlePVP", "Result"])
            Facade.Close(name);
        GameSettings.IsAllRelease = false;
        Run("""
            for map in pairs(Maps) do Brenk.UtilLua.GetCache():RemoveKey('map' .. map) end
            for _, chosen in ipairs { 'speed', 'auto', 'tray', 'foe', 'contest', 'contestSpeed', 'contestAuto' } do Brenk.UtilLua.GetCache():RemoveKey(chosen) end
            SetLanguage('zh')
            """);
        Step();
    }

    // The tests begin on an empty stage, with the usual settings.
    static void LeaveTitle()
    {
        GameSettings.IsAllRelease = true;
        Facade.Close("Main");
        GameSettings.IsAllRelease = false;
    }

    // What other tests have left in the singletons belongs to engines that are gone.
    static EngineOptions Prepare()
    {
        SceneRoot.Instance.Dispose();
        AssetMgr.Instance.Dispose();
        Gamer.Scene.RemoveComponent<CompTimer>();
        Gamer.Scene.RemoveComponent<CompThreadQueue>();
        Gamer.Scene.RemoveComponent<CompThread>();
        var options = Setup.Options();
        ForgetTables(options.Content);
        return options;
    }

    // Some were read where there was nothing to read.
    static void ForgetTables(string content)
    {
        var tables = new List<IGameConfig>();
        for (var known = ConfigMgr.GetEnumerator(); known.MoveNext();)
            tables.Add(known.Current.Value);

        foreach (var table in tables)
        {
            if (File.Exists($"{content}/Config/{table.ConfigName}.txt"))
                ConfigMgr.Add((IGameConfig)Activator.CreateInstance(table.GetType())!);
        }
    }
}

[CollectionDefinition(RunningGame.Collection)]
public sealed class RunningGameCollection : ICollectionFixture<RunningGame>;
