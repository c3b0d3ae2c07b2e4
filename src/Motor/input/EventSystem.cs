namespace Motor;

/// <summary>Lets the interface hear of the pointer. A scene has one; while it is switched off nothing can be clicked.</summary>
public sealed class EventSystem : Behaviour
{
    static readonly List<EventSystem> active = [];

    readonly List<UIFinger> fingers = [];

    /// <summary>The active one.</summary>
    public static EventSystem? Current => active.Count > 0 ? active[^1] : null;

    /// <summary>The control that has the focus.</summary>
    public SceneObject? Selected
    {
        get => field.OrNull();
        set
        {
            var old = Selected;
            if (old == value)
                return;

            field = value;
            Handlers.Tell<ISelect, bool>(old, static (handler, selected) => handler.OnSelect(selected), false);
            if (field == value)     // it may have gone on already
                Handlers.Tell<ISelect, bool>(value, static (handler, selected) => handler.OnSelect(selected), true);
        }
    }

    /// <summary>So many pixels a finger moves before it drags.</summary>
    public float DragDistance { get; set; } = 10;

    /// <summary>Everything of the interface under a point of the screen, the topmost first.</summary>
    public void HitAll(Vector2 screen, List<UIHit> into) => UIHits.Find(screen, into);

    public bool IsOverUI(int finger = 0) => Find(finger)?.Event.Over.Object != null;

    /// <summary>Whether the finger's last press was on the interface.</summary>
    internal bool HasPressedUI(int finger) => Find(finger)?.Event.Press.Object != null;

    internal void Take(InputFrame frame)
    {
        fingers.RemoveAll(static finger => finger.HasLeft);
        foreach (var act in frame.Acts)
        {
            if (!IsActive)
                return;     // a handler has switched it off

            var finger = Find(act.Finger);
            if (finger == null)
                fingers.Add(finger = new UIFinger(this, act.Finger, act.Position));

            finger.Event.Position = act.Position;
            if (act.Button == PointerAct.Move)
                continue;
            if (act.Down)
                finger.Press(act.Button);
            else
                finger.Release(act.Button);
        }

        for (var i = 0; i < fingers.Count; i++)
            fingers[i].EndFrame();
        if (frame.Steps != 0)
            Find(0)?.Scroll(frame.Steps);
    }

    internal override void Activated() => active.Add(this);

    internal override void Deactivated()
    {
        active.Remove(this);
        foreach (var finger in fingers)
            finger.Cancel();
        fingers.Clear();
    }

    UIFinger? Find(int id)
    {
        foreach (var finger in fingers)
            if (finger.Event.Finger == id)
                return finger;
        return null;
    }
}
