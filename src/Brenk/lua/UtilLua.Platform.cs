namespace Brenk;

// The machine and the services around the game.
public static partial class UtilLua
{
    public static void PlatformRestart(int miliseconds)
    {
        UtilLog.LogInfo("PlatformRestart");
        ComPlatform.Instance.Restart(miliseconds);
    }
}
