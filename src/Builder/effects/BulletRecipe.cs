namespace Builder;

/// <summary>What flies from a unit to its target, along +z.</summary>
public sealed class BulletRecipe
{
    /// <summary>Its head; none for bullets that are only light.</summary>
    public Recipe? Body { get; init; }

    /// <summary>Seconds in which the head turns once.</summary>
    public float Spin { get; init; }

    public List<TrailRecipe> Trails { get; init; } = [];
    public List<ParticleRecipe> Particles { get; init; } = [];
}

/// <summary>A ribbon along the way of the last seconds.</summary>
public sealed class TrailRecipe
{
    public float Seconds { get; init; }

    /// <summary>[at the head, at the end]</summary>
    public required float[] Width { get; init; }

    /// <summary>[at the head, at the end]</summary>
    public required string[] Color { get; init; }

    /// <summary>Not 0: it adds its light to what is behind it.</summary>
    public int Add { get; init; }
}
