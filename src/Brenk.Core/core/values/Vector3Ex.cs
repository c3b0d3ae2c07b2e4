namespace Brenk;

public static class Vector3Ex
{
    public static readonly Vector3 half = new(0.5f);

    /// <summary>Stands for "no point".</summary>
    public static readonly Vector3 max = new(float.MaxValue);

    /// <summary>Where things wait that nobody may see.</summary>
    public static readonly Vector3 farAway = new(50000);
}
