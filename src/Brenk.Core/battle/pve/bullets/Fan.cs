namespace Brenk;

/// <summary>Bullets that fly out in a fan.</summary>
public static class Fan
{
    const int Step = 30;

    /// <summary>Degrees by which one of them leaves the middle. An even number has one more to the right.</summary>
    public static int Yaw(int index, int count) => count % 2 == 1
        ? (count / 2 - index) * Step
        : (index + 1) / 2 * Step * (index % 2 == 0 ? 1 : -1);
}
