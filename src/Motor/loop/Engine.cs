namespace Motor;

public static class Engine
{
    public static void Start(Backend backend, EngineOptions options) => throw new NotImplementedException();
    public static void Step(float seconds = 0) => throw new NotImplementedException();
    public static void Stop() => throw new NotImplementedException();
    public static void Quit() => throw new NotImplementedException();
    public static void Restart(int milliseconds) => throw new NotImplementedException();
    public static DrawList Frame => throw new NotImplementedException();
    public static EngineStats Stats => throw new NotImplementedException();

    /// <summary>The game asked for its end, by Quit or Restart: the host stops stepping.</summary>
    public static bool IsQuitting => throw new NotImplementedException();

    /// <summary>Asked by the host after Stop: how many milliseconds later the game wants to start again; null when it doesn't.</summary>
    public static int? TakeRestart() => throw new NotImplementedException();
}
