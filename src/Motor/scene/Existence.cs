using System.Diagnostics.CodeAnalysis;

namespace Motor;

public static class Existence
{
    /// <summary>Neither null nor destroyed. Ask it after every wait, load or timer.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? o) => o is { IsDestroyed: false };

    /// <summary>Alive, and also after this frame: nobody has told it to go.</summary>
    public static bool IsStaying([NotNullWhen(true)] this EngineObject? o) => o is { IsLeaving: false };

    /// <summary>Null in place of a destroyed object, for ?. and ??.</summary>
    public static T? OrNull<T>(this T? o) where T : EngineObject => o.IsAlive() ? o : null;
}
