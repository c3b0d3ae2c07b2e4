namespace Motor;

/// <summary>Shows something in the world with one material.</summary>
public abstract class Renderer : Component
{
    static readonly Registry<Renderer> active = new();
    static readonly Material Missing = new(Shader.Missing);

    Material? own, copy;

    internal static ReadOnlySpan<Renderer> Active => active.Items;

    /// <summary>This renderer's own. Reading makes a copy of the shared one, which dies with the renderer.</summary>
    [Derived]
    public Material Material
    {
        get => own ??= copy = new Material(SharedMaterial ?? Fallback);
        set => own = value;
    }

    /// <summary>As assigned, for all clones together. Setting it drops the renderer's own.</summary>
    public Material? SharedMaterial
    {
        get;
        set
        {
            field = value;
            own = null;
        }
    }

    /// <summary>On one scale with the canvases': lower ones are drawn first.</summary>
    public int SortingOrder { get; set; }

    /// <summary>The box in the world that holds it.</summary>
    public abstract Bounds Bounds { get; }

    internal Look Look => (own ?? SharedMaterial ?? Fallback).Look;

    /// <summary>Worn by those that nobody gave a material.</summary>
    internal virtual Material Fallback => Missing;

    /// <summary>Shown in place of the material's texture.</summary>
    internal virtual Texture? Picture => null;

    /// <summary>What stands at its object's place; null for those that write triangles.</summary>
    internal virtual Mesh? Shape => null;

    /// <summary>Adds its triangles as this camera sees them.</summary>
    internal virtual void Write(DrawList frame, Camera camera) { }

    /// <summary>Says where the corners of its triangles were a frame ago, if it knows that better than the last picture.</summary>
    internal virtual bool Recall(ReadOnlySpan<DrawVertex> corners, Span<Vector3> pasts) => false;

    internal Seen Seen;

    internal override void Activated()
    {
        Seen.Forget();
        active.Add(this);
    }

    internal override void Deactivated() => active.Remove(this);

    protected internal override void Removed() => copy?.Destroy();

    internal static void Reset() => active.Clear();
}
