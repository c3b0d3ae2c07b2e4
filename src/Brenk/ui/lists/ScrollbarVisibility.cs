namespace Brenk;

/// <summary>When a list shows its scrollbar.</summary>
public enum ScrollbarVisibility
{
    Permanent,

    /// <summary>While there is something to scroll.</summary>
    AutoHide,

    /// <summary>The same, and the view takes the room of a hidden bar.</summary>
    AutoHideAndExpandViewport,
}
