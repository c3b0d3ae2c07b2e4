using System.Diagnostics.CodeAnalysis;

namespace Motor;

public static class Existence
{
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? o) => throw new NotImplementedException();
    public static T? OrNull<T>(this T? o) where T : EngineObject => throw new NotImplementedException();
}
