/*
 * Gives the input tests graphics that write each pointer event into a diary shared by the test, as
 * name and event, so that one list shows the order across several objects.
 */
namespace Motor.Tests;

/// <summary>Something to hit that writes down what it hears.</summary>
internal class Plate(List<string> diary) : Graphic, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public Action<string>? Heard { get; set; }

    public void OnPointerDown(PointerEvent e) => Note("down");
    public void OnPointerUp(PointerEvent e) => Note("up");
    public void OnPointerClick(PointerEvent e) => Note("click");
    public void OnPointerEnter(PointerEvent e) => Note("enter");
    public void OnPointerExit(PointerEvent e) => Note("exit");

    protected void Note(string what)
    {
        // The entry is written before Heard is called, so it is there even if the listener
        // switches the input off.
        diary.Add($"{Name} {what}");
        Heard?.Invoke(what);
    }
}

/// <summary>A plate that can be dragged.</summary>
internal sealed class Sledge(List<string> diary) : Plate(diary), IDragInit, IDragBegin, IDrag, IDragEnd
{
    public Vector2 Way { get; private set; }

    public void OnDragInit(PointerEvent e) => Note("init");
    public void OnDragBegin(PointerEvent e) => Note("begin");
    public void OnDragEnd(PointerEvent e) => Note("end");

    public void OnDrag(PointerEvent e)
    {
        // Adds up the moves, so a test can see whether any was lost.
        Way += e.Delta;
        Note("drag");
    }
}
