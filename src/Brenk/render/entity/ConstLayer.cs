namespace Brenk;

/// <summary>What is drawn by which camera. The names are those of the scenes.</summary>
public static class ConstLayer
{
    public const string sUI = "UI", sUI_MAIN = "UI_MAIN", sUI_POPUP = "UI_POPUP", sUI_HUD = "UI_HUD", sUI_GUIDE = "UI_GUIDE";

    /// <summary>All but the last layer can be touched in the world.</summary>
    public const int TouchPickMask = 0x7FFFFFFF;

    public static int Default { get; } = GetNameToLayer("Default");
    public static int Attacker { get; } = GetNameToLayer("Attacker");

    /// <summary>Is drawn over the darkness behind a trick.</summary>
    public static int FxLayer { get; } = GetNameToLayer("FxSecond");

    public static int UICameraMask => GetMask(sUI);
    public static int GetNameToLayer(string name) => Layers.Number(name);
    public static int GetMask(params string[] names) => Layers.Mask(names);
    public static int GetUIMask() => GetMask(sUI_MAIN, sUI_HUD, sUI_POPUP, sUI, sUI_GUIDE);
    public static int GetMainMask() => GetMask(sUI_MAIN, sUI, sUI_POPUP, sUI_GUIDE);
    public static int GetHudMask() => GetMask(sUI_HUD, sUI, sUI_GUIDE);
    public static int GetPopUpMask() => GetMask(sUI_POPUP, sUI, sUI_GUIDE);
}
