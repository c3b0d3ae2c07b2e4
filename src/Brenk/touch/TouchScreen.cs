namespace Brenk;

/// <summary>Tells views and scripts where the player lets go of the screen, whatever lies there.</summary>
public sealed class TouchScreen : SBehaviourForUpdate
{
    const int Primary = 0, Secondary = 1;

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    protected override void OnFrame()
    {
        if (!GameSettings.IsStarter)
            return;

        if (Input.Released(Primary))
            Tell(ConstView.PLAY_TOUCH_EFFECT);
        else if (Input.Released(Secondary))
            Tell(ConstView.SECOND_FINGER_UP);
    }

    static void Tell(int key)
    {
        var point = new Vector3(Input.Pointer, 0);
        Facade.View(key, point);
        Facade.DispatchLuaView(key, point);
    }
}
