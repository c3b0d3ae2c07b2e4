using System.Text.Json;
using System.Text.Json.Serialization;

namespace Builder;

/// <summary>How a unit or thing is made, as designers write it.</summary>
public sealed class Recipe
{
    public string Name { get; init; } = "";

    /// <summary>The same in English, for whoever reads the recipes.</summary>
    public string En { get; init; } = "";

    /// <summary>"guest", "prop", "goal"; a friend when left out.</summary>
    public string? Kind { get; init; }

    /// <summary>How it runs; it hops when left out.</summary>
    public string? Gait { get; init; }

    /// <summary>Width of the outlines of parts that name none; 0.05 when left out.</summary>
    public float? Ink { get; init; }

    /// <summary>Another recipe whose nodes and parts it takes over, and what it doesn't say itself.</summary>
    public string? Like { get; init; }

    /// <summary>Other colours for names of the palette.</summary>
    public Dictionary<string, string> Swap { get; init; } = [];

    /// <summary>What can move by itself, and the point it turns about.</summary>
    public Dictionary<string, float[]> Nodes { get; init; } = [];

    public List<Part> Parts { get; init; } = [];

    /// <summary>So many of them, the first, came from the recipe it is like.</summary>
    [JsonIgnore]
    public int Borrowed { get; init; }
}

/// <summary>One solid of a recipe (exactly one of lathe to face), where it sits and how it is painted.</summary>
public sealed class Part
{
    /// <summary>[radius, height, colour, surface] from below: a profile turned round the upright axis.</summary>
    public JsonElement[][]? Lathe { get; init; }

    public float[]? Ball { get; init; }

    /// <summary>[x, y, z, radius] along its way.</summary>
    public float[][]? Tube { get; init; }

    /// <summary>[length, width, lift, thickness]</summary>
    public float[]? Leaf { get; init; }

    /// <summary>[width, height, depth, taper]</summary>
    public float[]? Slab { get; init; }

    /// <summary>[azimuth, elevation, half width, half height] of an oval on the ellipsoid <see cref="On"/>.</summary>
    public float[]? Dot { get; init; }

    public FaceRecipe? Face { get; init; }

    [JsonPropertyName("n")]
    public int Corners { get; init; }

    [JsonPropertyName("c")]
    public string Color { get; init; } = "clay";

    [JsonPropertyName("c2")]
    public string? SecondColor { get; init; }

    [JsonPropertyName("m")]
    public float Surface { get; init; } = 0.5f;

    public string Node { get; init; } = "body";

    /// <summary>The node of a mirrored copy; "" for the same one.</summary>
    public string? Twin { get; init; }

    public float? Ink { get; init; }

    /// <summary>Strength of the shade near the ground.</summary>
    public float Shade { get; init; } = 1;

    public float[] At { get; init; } = [0, 0, 0];
    public float[] Rot { get; init; } = [0, 0, 0];

    /// <summary>[count, first angle]: copies in a circle.</summary>
    public float[]? Ring { get; init; }

    public float[] RingAt { get; init; } = [0, 0, 0];

    /// <summary>[count, step]: copies side by side.</summary>
    public float[]? Row { get; init; }

    /// <summary>Lathe: outline only the first so many bands.</summary>
    public int? Hull { get; init; }

    /// <summary>Lathe: colour of every other side.</summary>
    public string? Stripe { get; init; }

    /// <summary>Lathe: every other corner of the lowest ring is pulled in by this share.</summary>
    public float Zig { get; init; }

    /// <summary>Ball: number of bands.</summary>
    public int Rings { get; init; } = 4;

    /// <summary>Ball: the latitude it begins at.</summary>
    public float From { get; init; } = -60;

    /// <summary>Tube: colour of its end.</summary>
    public string? Tip { get; init; }

    /// <summary>Dot: [centre, radii] of the ellipsoid it lies on.</summary>
    public float[]? On { get; init; }

    public float Lift { get; init; } = 0.02f;
}

/// <summary>Two eyes and what else a face has, on the ellipsoid <see cref="On"/>. Angles are azimuth and elevation.</summary>
public sealed class FaceRecipe
{
    /// <summary>[centre, radii]</summary>
    public required float[] On { get; init; }

    public float El { get; init; }
    public float Az { get; init; }

    /// <summary>[half width, half height]</summary>
    public required float[] Eye { get; init; }

    /// <summary>Rolls the eyes of guests: positive is cross, negative sorry for itself.</summary>
    public float Tilt { get; init; }

    public string? Cheek { get; init; }
    public float CheekEl { get; init; }
    public float CheekAz { get; init; }

    /// <summary>[elevation, half width, half height]</summary>
    public float[]? Smile { get; init; }

    /// <summary>[elevation, half width, half height, colour, surface]</summary>
    public JsonElement[]? Mouth { get; init; }
}
