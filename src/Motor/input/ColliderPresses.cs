namespace Motor;

/// <summary>Tells objects with a collider that the primary button went down on them, is held, and went up.</summary>
internal static class ColliderPresses
{
    static SceneObject? pressed;

    public static void Take(InputFrame frame)
    {
        var wasPressed = pressed != null;
        foreach (var act in frame.Acts)
        {
            if (act is not { Finger: 0, Button: 0 })
                continue;

            Release();
            if (act.Down && !UIHits.HasTaken(act))
                Press(act.Position);
        }

        if (wasPressed)
            Tell(static (handler, _) => handler.OnColliderDrag());
    }

    public static void Reset() => pressed = null;

    static void Press(Vector2 position)
    {
        // Of several pictures the one on top counts.
        var depth = float.NegativeInfinity;
        foreach (var camera in Camera.Active)
        {
            if (camera.Target == null && camera.Depth >= depth && Picking.First(position, camera) is { } hit)
                (pressed, depth) = (hit.Collider.Owner, camera.Depth);
        }

        Tell(static (handler, _) => handler.OnColliderDown());
    }

    static void Release()
    {
        Tell(static (handler, _) => handler.OnColliderUp());
        pressed = null;
    }

    static void Tell(Action<IColliderPress, int> call) => Handlers.Tell(pressed, call, 0);
}
