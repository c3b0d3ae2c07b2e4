namespace Brenk;

public static class SingletonMonoUtil
{
    /// <summary>Makes a behaviour that nobody has made yet, on the scene's root once that is there.</summary>
    public static Func<Type, Component> Add { get; set; } = type => throw new InvalidOperationException($"It is too early for a {type}.");
}
