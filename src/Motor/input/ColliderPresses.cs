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
            if (act.Down && EventSystem.Current?.HasPressedUI(0) != true)
                Press(act.Position);
        }

        if (wasPressed)
            Tell(static (handler, _) => handler.OnColliderDrag());
    }

    public static void Reset() => pressed = null;

    static void Press(Vector2 position)
    {
        if (Camera.Main is { } camera)
            pressed = Picking.First(position, camera)?.Collider.Owner;
        Tell(static (handler, _) => handler.OnColliderDown());
    }

    static void Release()
    {
        Tell(static (handler, _) => handler.OnColliderUp());
        pressed = null;
    }

    static void Tell(Action<IColliderPress, int> call) => Handlers.Tell(pressed, call, 0);
}
