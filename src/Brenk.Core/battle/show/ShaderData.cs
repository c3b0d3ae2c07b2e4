namespace Brenk;

/// <summary>A flash of colour over a model.</summary>
public sealed class ShaderData
{
    /// <summary>The flash of whoever is hit.</summary>
    public static ShaderData DefaultHit { get; } = new() { PreInterval = 0.04f, SurInterval = 0.11f, Duration = 0.15f };

    public Color ColTo { get; set; } = Color.Clear;
    public Color ColFrom { get; set; } = Color.Clear;

    /// <summary>Seconds until the colour is reached, seconds until it has faded, and how long this goes on.</summary>
    public float PreInterval { get; set; } = 0.2f;
    public float SurInterval { get; set; } = 0.2f;
    public float Duration { get; set; } = 0.4f;

    public void ResetHitColor()
    {
        ColTo = Color.FromBytes(236, 236, 230, 250);
        ColFrom = Color.FromBytes(236, 236, 230, 0);
    }

    public void Clear() => ColTo = Color.Clear;

    public override string ToString() => $"Col:{ColTo}, PreInterval:{PreInterval}, SurInterval:{SurInterval}, Duration:{Duration}";
}
