namespace Motor;

/// <summary>The 32 layers that objects are sorted into, for cameras and picking.</summary>
public static class Layers
{
    static string[] names = [];

    /// <summary>-1 for an unknown one.</summary>
    public static int Number(string name) => Array.IndexOf(names, name);

    /// <summary>Unknown names add nothing.</summary>
    public static int Mask(params string[] names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Number(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }

    internal static void Use(string[] layers)
    {
        if (layers.Length > 32)
            throw new ArgumentException($"There are 32 layers, not {layers.Length}.");

        names = layers;
    }
}
