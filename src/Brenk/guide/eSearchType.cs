namespace Brenk.Guide;

/// <summary>How the target of a step is found: by its path, or as a widget of a screen.</summary>
[Lua]
public enum eSearchType
{
    GLOBAL,
    UI_BTN,
    SCENE,
    UI_LONG_PRESS_BTN,
}
