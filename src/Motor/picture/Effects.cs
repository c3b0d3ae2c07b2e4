/*
 * Holds every registered particle system and trail in two static registries, which stay filled
 * until Remove or Reset. Step hands the elapsed seconds first to the particle systems and then to
 * the trails, so by the time a trail moves on, the particles have already done so.
 */
namespace Motor;

/// <summary>Moves particles and trails on.</summary>
internal static class Effects
{
    /// <summary>What effects wear that nobody gave a material.</summary>
    public static readonly Material Plain = new(Shader.Find("Effect/Default")!);

    static readonly Registry<ParticleSystem> particles = new();
    static readonly Registry<TrailRenderer> trails = new();

    public static void Add(ParticleSystem system) => particles.Add(system);
    public static void Remove(ParticleSystem system) => particles.Remove(system);
    public static void Add(TrailRenderer trail) => trails.Add(trail);
    public static void Remove(TrailRenderer trail) => trails.Remove(trail);

    public static void Step(float seconds)
    {
        foreach (var system in particles.Items)
            system.Step(seconds);
        foreach (var trail in trails.Items)
            trail.Step(seconds);
    }

    public static void Reset()
    {
        particles.Clear();
        trails.Clear();
    }
}
