namespace Brenk;

/// <summary>Two buttons for whoever looks into memory: put on any object, the first lets go of all that nobody uses.</summary>
public sealed class ABEdtorGUI : Behaviour
{
    protected override void DrawOverlay(Overlay overlay)
    {
        if (overlay.Button(new Rect(50, 50, 100, 50), "Clear"))
            AssetMgr.Instance.UnusedAssets();
        if (overlay.Button(new Rect(50, 100, 100, 100), "2222"))
            Logger.LogInfo($"{UtilPlatform.RunPlatform()}");
    }
}
