namespace Motor;

/// <summary>A key that acts when pressed and, held down, again and again.</summary>
internal struct KeyRepeat(Key key)
{
    const float FirstPause = 0.4f, Pause = 0.04f;

    float next;

    public bool IsDue()
    {
        var pressed = Input.Pressed(key);
        if (!pressed && (!Input.IsDown(key) || Clock.Real < next))
            return false;

        next = Clock.Real + (pressed ? FirstPause : Pause);
        return true;
    }
}
