namespace Motor;

/// <summary>Up to 32 things that are up or down, and what they did in this frame.</summary>
internal struct Switches
{
    uint down, pressed, released, used;

    public readonly bool IsDown(int which) => Has(down, which);
    public readonly bool Pressed(int which) => Has(pressed, which);
    public readonly bool Released(int which) => Has(released & ~used, which);

    /// <summary>This press has done its work: nobody sees its end.</summary>
    public void Use(int which) => used |= 1u << which;

    public void Begin() => (pressed, released) = (0, 0);

    public void Set(int which, bool isDown)
    {
        var bit = 1u << which;
        if (isDown && !IsDown(which))
            (down, pressed, used) = (down | bit, pressed | bit, used & ~bit);
        else if (!isDown && IsDown(which))
            (down, released) = (down & ~bit, released | bit);
    }

    static bool Has(uint bits, int which) => (bits >> which & 1) != 0;
}
