using System.Text.Json;

namespace Builder;

/// <summary>One cloud of small pictures, as designers write it. Pairs are from and to.</summary>
public sealed class ParticleRecipe
{
    /// <summary>A picture of the folder "effects".</summary>
    public required string Sprite { get; init; }

    /// <summary>Not 0: it adds its light to what is behind it.</summary>
    public int Add { get; init; }

    public int Burst { get; init; }

    /// <summary>Particles a second, for as long as it plays.</summary>
    public float Rate { get; init; }

    /// <summary>Begins again after so many seconds.</summary>
    public float Loop { get; init; }

    public float Delay { get; init; }
    public float[] Life { get; init; } = [1, 1];
    public float[] Speed { get; init; } = [0, 0];
    public float[] Size { get; init; } = [1, 1];

    /// <summary>Degrees from upwards.</summary>
    public float Spread { get; init; }

    /// <summary>Of the disc they start from.</summary>
    public float Radius { get; init; }

    /// <summary>Below 0 they rise.</summary>
    public float Gravity { get; init; }

    /// <summary>[share of life, factor on the size], straight in between.</summary>
    public float[][] Curve { get; init; } = [[0, 1]];

    /// <summary>[share of life, colour, opacity]</summary>
    public JsonElement[][] Color { get; init; } = [];
}
