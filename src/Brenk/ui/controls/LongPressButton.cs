namespace Brenk;

/// <summary>A button that also knows when it is held.</summary>
public sealed class LongPressButton : ButtonEx
{
    /// <summary>Seconds until a press is a long one.</summary>
    [TemplateField] public float PressTime { get; set; } = 0.4f;

    /// <summary>Whether it fires again and again while it is held.</summary>
    [TemplateField] public bool IsRepeatLongPress { get; set; }

    public EventDataEvent onLongPress { get; } = new();
    public Signal onLongPressUp { get; } = new();
    public Signal onPressDown { get; } = new();
    public Signal onPressUp { get; } = new();
    public Signal onDownEnter { get; } = new();
    public Signal onDownExit { get; } = new();
    public Signal onNormalClick { get; } = new();

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        onLongPress.Clear();
        onLongPressUp.Clear();
        onPressDown.Clear();
        onPressUp.Clear();
        onDownEnter.Clear();
        onDownExit.Clear();
        onNormalClick.Clear();
    }
}
