namespace Motor;

/// <summary>One finger's way over the interface: what it is on, what it holds and what it drags.</summary>
internal sealed class UIFinger(EventSystem system, int id, Vector2 position)
{
    const int None = -1;

    readonly List<SceneObject> entered = [], path = [];     // from the hit object upwards
    Vector2 seen = position;
    SceneObject? waitsForUp, waitsForClick, dragged;
    int held = None;

    public PointerEvent Event { get; } = new() { Finger = id, Position = position };

    /// <summary>Taken off the glass; the mouse always stays.</summary>
    public bool HasLeft { get; private set; }

    public void Press(int button)
    {
        // One button at a time, but a hand that rests on another one must not cost a click.
        if (held != None && button != 0)
            return;

        LetGo();
        EndDrag();
        Look();
        held = button;
        HasLeft = false;
        (Event.Button, Event.PressPosition, Event.Press) = (button, Event.Position, Event.Over);
        var hit = Event.Over.Object;
        system.Selected = Handlers.Find<Selectable>(hit);

        waitsForUp = Handlers.Find<IPointerDown>(hit);
        waitsForClick = Handlers.Find<IPointerClick>(hit);
        dragged = Handlers.Find<IDrag>(hit);
        Tell<IPointerDown>(waitsForUp, static (handler, e) => handler.OnPointerDown(e));
        Tell<IDragInit>(dragged, static (handler, e) => handler.OnDragInit(e));
    }

    public void Release(int button)
    {
        if (held != button)
            return;

        Look();
        Drag();
        LetGo();
        if (waitsForClick != null && waitsForClick == Handlers.Find<IPointerClick>(Event.Over.Object))
            Tell<IPointerClick>(waitsForClick, static (handler, e) => handler.OnPointerClick(e));
        EndDrag();

        HasLeft = id != 0;
        if (HasLeft)
            Enter(null);
    }

    /// <summary>The last of the frame's movement, or something else that came to lie under the finger.</summary>
    public void EndFrame()
    {
        if (HasLeft)
            return;

        Look();
        Drag();
    }

    public void Scroll(float steps)
    {
        Event.Scroll = steps;
        Tell<IScroll>(Handlers.Find<IScroll>(Event.Over.Object), static (handler, e) => handler.OnScroll(e));
        Event.Scroll = 0;
    }

    /// <summary>Ends whatever it has begun, without a click.</summary>
    public void Cancel()
    {
        LetGo();
        EndDrag();
        Enter(null);
    }

    void Look()
    {
        Event.Delta = Event.Position - seen;
        seen = Event.Position;
        Event.Over = UIHits.First(Event.Position);
        Enter(Event.Over.Object);
    }

    void Enter(SceneObject? hit)
    {
        path.Clear();
        for (var o = hit; o != null; o = o.Parent)
            path.Add(o);

        // By index, because a handler may switch the event system off, which empties both lists.
        for (var i = 0; i < entered.Count; i++)
            if (!path.Contains(entered[i]))
                Tell<IPointerExit>(entered[i], static (handler, e) => handler.OnPointerExit(e));
        for (var i = 0; i < path.Count; i++)
            if (!entered.Contains(path[i]))
                Tell<IPointerEnter>(path[i], static (handler, e) => handler.OnPointerEnter(e));

        entered.Clear();
        entered.AddRange(path);
    }

    void Drag()
    {
        if (dragged == null || Event.Delta == Vector2.Zero)
            return;

        if (!Event.Dragging)
        {
            if (Vector2.Distance(Event.Position, Event.PressPosition) < system.DragDistance)
                return;

            if (waitsForUp != dragged)
                LetGo();
            if (waitsForClick != dragged)
                waitsForClick = null;
            Event.Dragging = true;
            Tell<IDragBegin>(dragged, static (handler, e) => handler.OnDragBegin(e));
        }

        Tell<IDrag>(dragged, static (handler, e) => handler.OnDrag(e));
    }

    void LetGo()
    {
        var held = waitsForUp;
        waitsForUp = null;
        Tell<IPointerUp>(held, static (handler, e) => handler.OnPointerUp(e));
    }

    void EndDrag()
    {
        if (Event.Dragging)
            Tell<IDragEnd>(dragged, static (handler, e) => handler.OnDragEnd(e));
        Event.Dragging = false;
        (waitsForClick, dragged, held) = (null, null, None);
    }

    void Tell<T>(SceneObject? o, Action<T, PointerEvent> call) where T : class => Handlers.Tell(o, call, Event);
}
