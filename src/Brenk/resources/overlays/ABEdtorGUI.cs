namespace Brenk;

/// <summary>Two buttons for whoever looks into memory: put on any object, the first lets go what nobody has used for a while.</summary>
public sealed class ABEdtorGUI : Behaviour
{
    protected override void DrawOverlay(Overlay overlay)
    {
        if (overlay.Button(new Rect(50, 50, 100, 50), "Clear"))
            UtilLua.UnloadUnusedAssets();
        if (overlay.Button(new Rect(50, 100, 100, 100), "2222"))
            Logger.LogInfo($"{UtilPlatform.RunPlatform()}");
    }
}
