/*
 * Turns the layer names of the scenes into numbers and masks by asking Layers. The numbers are
 * looked up once, when the class is initialised, and kept, whereas the named masks are put
 * together anew at each call. A number stands for one layer and a mask for a set of them, so one
 * can't be passed where the other is expected.
 */
namespace Brenk;

/// <summary>What is drawn by which camera. The names are those of the scenes.</summary>
public static class ConstLayer
{
    public const string sUI = "UI", sUI_MAIN = "UI_MAIN", sUI_POPUP = "UI_POPUP", sUI_HUD = "UI_HUD", sUI_GUIDE = "UI_GUIDE";
    /// <summary>
    /// Layers is asked for the value, which may differ from the constant's name, as "jiaos" does.
    /// </summary>
    public const string sDefault = "Default", sCamera = "Camera", sAttacker = "Attacker", sGeneral = "General", sFloor = "Floor",
        sFloorLight = "FloorLight", sRenderTexture = "RenderTexture", sWater = "Water", sJiaose = "jiaos";

    /// <summary>All but the last layer can be touched in the world.</summary>
    public const int TouchPickMask = 0x7FFFFFFF;

    public static int Default { get; } = GetNameToLayer(sDefault);
    public static int Camera { get; } = GetNameToLayer(sCamera);
    public static int Attacker { get; } = GetNameToLayer(sAttacker);
    public static int General { get; } = GetNameToLayer(sGeneral);
    public static int UI { get; } = GetNameToLayer(sUI);
    public static int UI_MAIN { get; } = GetNameToLayer(sUI_MAIN);
    public static int UI_POPUP { get; } = GetNameToLayer(sUI_POPUP);
    public static int UI_HUD { get; } = GetNameToLayer(sUI_HUD);
    public static int UI_GUIDE { get; } = GetNameToLayer(sUI_GUIDE);
    public static int Floor { get; } = GetNameToLayer(sFloor);
    public static int FloorLight { get; } = GetNameToLayer(sFloorLight);
    public static int RenderTexture { get; } = GetNameToLayer(sRenderTexture);
    public static int WaterLayer { get; } = GetNameToLayer(sWater);

    /// <summary>Is drawn over the darkness behind a trick.</summary>
    public static int FxLayer { get; } = GetNameToLayer("FxSecond");

    public static int UICameraMask => GetMask(sUI);
    public static int GetNameToLayer(string name) => Layers.Number(name);
    public static int GetMask(params string[] names) => Layers.Mask(names);
    public static int GetUIMask() => GetMask(sUI_MAIN, sUI_HUD, sUI_POPUP, sUI, sUI_GUIDE);
    /// <summary>
    /// Takes in the popups but leaves out sUI_HUD, which has its own mask below. sUI and sUI_GUIDE
    /// belong to all four of these interface masks.
    /// </summary>
    public static int GetMainMask() => GetMask(sUI_MAIN, sUI, sUI_POPUP, sUI_GUIDE);
    public static int GetHudMask() => GetMask(sUI_HUD, sUI, sUI_GUIDE);
    public static int GetPopUpMask() => GetMask(sUI_POPUP, sUI, sUI_GUIDE);
}
