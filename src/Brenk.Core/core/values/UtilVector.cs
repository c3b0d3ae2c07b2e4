/*
 * Takes the straight-line distance by Pythagoras: (0, 0) to (3, 4) gives 5.
 */
namespace Brenk;

public static class UtilVector
{
    public static float Distance(Vector2 src, Vector2 dst)
    {
        var (x, y) = (src.X - dst.X, src.Y - dst.Y);
        return MathF.Sqrt(x * x + y * y);
    }
}
