namespace Brenk;

/// <summary>The engine's classes that scripts see. The engine knows no scripts, so it cannot mark them itself.</summary>
static class EngineClasses
{
    public static readonly Type[] All =
    [
        typeof(SceneObject),
    ];
}
