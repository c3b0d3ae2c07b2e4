namespace Brenk;

/// <summary>The lighter half pause: for a while, one entity alone goes on.</summary>
public static class FocusMgr
{
    const int Nobody = -1;

    public static int CurrentID { get; private set; } = Nobody;
    public static bool IsFocusing => CurrentID != Nobody;

    public static void SetFocus(int id, int focusFrames) { }
    public static void Clear() => CurrentID = Nobody;
}
