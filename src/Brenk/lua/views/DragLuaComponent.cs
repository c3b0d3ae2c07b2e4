namespace Brenk;

/// <summary>One that is dragged and moves in every frame.</summary>
public sealed class DragLuaComponent : LuaComponent, IDrag, IDragEnd
{
    int _timer;

    public void OnDrag(PointerEvent e) => CallLuaFunction("OnDrag", e);
    public void OnDragEnd(PointerEvent e) => CallLuaFunction("OnEndDrag", e);

    public override void OnEnter()
    {
        base.OnEnter();
        RemoveTimer();
        _timer = Gamer.Get<CompTimer>()!.EveryFrame(1, _ => CallLuaFunction("Update"));
    }

    public override void OnExit()
    {
        base.OnExit();
        RemoveTimer();
    }

    void RemoveTimer()
    {
        if (_timer > 0)
            Gamer.Get<CompTimer>()?.RemoveFrame(_timer);
        _timer = -1;
    }
}
