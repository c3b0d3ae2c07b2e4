namespace Motor;

/// <summary>What a material comes to: its properties multiplied into the slots that the backend knows.</summary>
internal sealed class Look
{
    static readonly Vector4[] Defaults = new Vector4[(int)Slot.Texture];

    static Look()
    {
        Defaults[(int)Slot.Tint] = Vector4.One;
        Defaults[(int)Slot.Uv] = new Vector4(1, 1, 0, 0);
        Defaults[(int)Slot.Clip] = CanvasPart.NoClip;
        Defaults[(int)Slot.Soft] = new Vector4(0, 0, 0, 1);
        Defaults[(int)Slot.Step] = new Vector4(0.18f, 0.34f, 0, 0);
        Defaults[(int)Slot.Rim] = new Vector4(0.16f, 0.20f, 0.30f, 0.55f);
        Defaults[(int)Slot.Glaze] = new Vector4(0.75f, 0.72f, 0.66f, 0.955f);
    }

    /// <summary>An item with this look and nothing in it yet.</summary>
    public DrawItem Item;

    /// <summary>An instance that stands at the world's origin.</summary>
    public DrawInstance Instance;

    public int Queue;

    /// <summary>See-through things are drawn from far to near.</summary>
    public bool IsSolid => Item.Blending == Blending.Solid;

    public void Fill(Material material)
    {
        var shader = material.Shader;
        Item = new DrawItem
        {
            Texture = TextureOf(material, Slot.Texture),
            Second = TextureOf(material, Slot.Second),
            Family = shader.Family,
            Blending = shader.Blending,
            TestDepth = shader.TestDepth,
            WriteDepth = shader.WriteDepth
        };
        Queue = material.Queue;
        FillSlots(material);

        // A model that fades blends over what stands behind it, so that has to be there already.
        if (Item.Blending == Blending.Solid && Instance.Tint.W < 1)
            (Item.Blending, Queue) = (Blending.Alpha, Math.Max(Queue, 3000));
    }

    void FillSlots(Material material)
    {
        Span<Vector4> slots = stackalloc Vector4[Defaults.Length];
        Defaults.CopyTo(slots);
        if (material.Shader.Find(Slot.Texture) is { } picture)
            slots[(int)Slot.Uv] = material.Tiling(picture.Name);
        if (Item.Second != null)
            slots[(int)Slot.Extra] = material.Tiling(material.Shader.Find(Slot.Second)!.Name);

        var written = 0ul;
        foreach (var property in material.Shader.Properties)
        {
            if (property.Slot >= Slot.Texture)
                continue;

            var value = material.GetVector(property.Name);
            if (!material.Shader.Shows(property))
                value = value with { X = 0, Y = 0, Z = 0 };
            if (property.Number >= 0)
                Multiply(ref slots[(int)property.Slot], (int)property.Slot, property.Number, value.X, ref written);
            else
                for (var number = 0; number < 4; number++)
                    Multiply(ref slots[(int)property.Slot], (int)property.Slot, number, value[number], ref written);
        }

        (Item.Step, Item.Rim, Item.Glaze) = (slots[(int)Slot.Step], slots[(int)Slot.Rim], slots[(int)Slot.Glaze]);
        Instance = new DrawInstance
        {
            World = Matrix4x4.Identity,
            Tint = slots[(int)Slot.Tint],
            Blend = slots[(int)Slot.Blend],
            Uv = slots[(int)Slot.Uv],
            Clip = slots[(int)Slot.Clip],
            Soft = slots[(int)Slot.Soft],
            Extra = slots[(int)Slot.Extra]
        };
    }

    // The first property replaces the default, further ones on the same number are factors.
    static void Multiply(ref Vector4 slot, int index, int number, float value, ref ulong written)
    {
        var bit = 1ul << (index * 4 + number);
        slot[number] = (written & bit) != 0 ? slot[number] * value : value;
        written |= bit;
    }

    static Texture? TextureOf(Material material, Slot slot) =>
        material.Shader.Find(slot) is { } property ? material.GetTexture(property.Name) : null;
}
