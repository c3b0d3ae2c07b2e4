/*
 * Lets a caller skip follow-up work when an assignment changes nothing: false means the field was
 * left as it was.
 */
namespace Brenk;

// Write a value and tell whether it was another one.
public static partial class ViewTool
{
    internal static bool SetColor(ref Color current, float r, float g, float b, float a) => SetEquatableStruct(ref current, new Color(r, g, b, a));

    internal static bool SetEquatableStruct<T>(ref T current, T value) where T : struct, IEquatable<T>
    {
        if (current.Equals(value))
            return false;

        current = value;
        return true;
    }

    internal static bool SetClass<T>(ref T? current, T? value) where T : class
    {
        // Takes null on either side; an equal but distinct object is not stored, so the old
        // reference stays.
        if (Equals(current, value))
            return false;

        current = value;
        return true;
    }
}
