namespace Motor;

/// <summary>Shines on all models from far away, along its object's forward. One light counts: that of the active scene.</summary>
public sealed class Light : Component
{
    // Before any light stands in the scene, models are lit from the upper left, a little from the front.
    static readonly Vector3 UsualDirection = Vector3.Normalize(new Vector3(0.50f, -0.80f, 0.34f));
    static readonly Color UsualColor = new(1.08f, 1.04f, 0.98f);

    static readonly Registry<Light> active = new();

    public Color Color { get; set; } = Color.White;
    public float Strength { get; set; } = 1;

    internal static void Shine(ref DrawPass pass)
    {
        var light = Shining();
        pass.LightDirection = light == null ? UsualDirection : light.Owner.Forward;
        pass.Light = light == null ? UsualColor : new Color(
            light.Color.R * light.Strength, light.Color.G * light.Strength, light.Color.B * light.Strength);
    }

    internal override void Activated() => active.Add(this);

    internal override void Deactivated() => active.Remove(this);

    internal static void Reset() => active.Clear();

    // The newest counts where the active scene has none.
    static Light? Shining()
    {
        Light? chosen = null;
        foreach (var light in active.Items)
        {
            if (chosen == null || IsInActiveScene(light) || !IsInActiveScene(chosen))
                chosen = light;
        }

        return chosen;
    }

    static bool IsInActiveScene(Light light)
    {
        var top = light.Owner;
        while (top.Parent != null)
            top = top.Parent;
        return Scenes.IsOfActive(top);
    }
}
