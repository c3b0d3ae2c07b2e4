/*
 * Passes drags on to the script and, from enter to exit, calls its Update through a frame timer.
 */
namespace Brenk;

/// <summary>A <see cref="LuaComponent"/> that is dragged and moves in every frame.</summary>
public sealed class DragLuaComponent : LuaComponent, IDrag, IDragEnd
{
    int mTimer;

    public void OnDrag(PointerEvent e) => CallLuaFunction("OnDrag", e);
    public void OnDragEnd(PointerEvent e) => CallLuaFunction("OnEndDrag", e);

    public override void OnEnter()
    {
        base.OnEnter();
        // A second enter without an exit would otherwise leave the old timer running beside the
        // new one.
        RemoveTimer();
        mTimer = Gamer.Get<CompTimer>()!.EveryFrame(1, _ => CallLuaFunction("Update"));
    }

    public override void OnExit()
    {
        base.OnExit();
        RemoveTimer();
    }

    void RemoveTimer()
    {
        // 0 before the first enter and -1 after a removal: nothing to remove.
        if (mTimer > 0)
            Gamer.Get<CompTimer>()?.RemoveFrame(mTimer);
        mTimer = -1;
    }
}
