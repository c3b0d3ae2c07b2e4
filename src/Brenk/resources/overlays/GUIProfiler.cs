/*
 * Stresses a view by calling the scripts' open and close function on fixed frame numbers while
 * IsAutoStart is set, which the two overlay buttons switch on and off.
 */
namespace Brenk;

/// <summary>Has the scripts open and close a view again and again, to see whether that holds.</summary>
public sealed class GUIProfiler : Behaviour
{
    const int FramesToOpen = 80, FramesToClose = 112;
    const int Open = 1, Close = 2;

    [TemplateField] public bool IsAutoStart { get; set; }
    [TemplateField] public string View { get; set; } = "Maps";

    protected override void Update(float seconds)
    {
        if (!IsAutoStart)
            return;

        // The intervals differ, so a view is also opened while still open (frames 240 and 320,
        // closed at 336). On frame 560 both are due, and opening comes first.
        if (Clock.Frame % FramesToOpen == 0)
            Host.Scripts?.Call("Starter.CSToLua", Open, View);
        if (Clock.Frame % FramesToClose == 0)
            Host.Scripts?.Call("Starter.CSToLua", Close, View);
    }

    protected override void DrawOverlay(Overlay overlay)
    {
        if (overlay.Button(new Rect(100, 100, 100, 100), "自动启动打开"))
            IsAutoStart = true;
        if (overlay.Button(new Rect(200, 100, 100, 100), "自动启动关闭"))
            IsAutoStart = false;
    }
}
