using System.Diagnostics.CodeAnalysis;

namespace Motor;

/// <summary>Something that a canvas shows: it keeps its triangles until it changes.</summary>
public abstract class Graphic : Behaviour
{
    static Material? standard;

    Material? material;
    Tween? fading;
    Vector3 lastPixel;

    public Color Color { get; set => Show(ref field, value); } = Color.White;

    [AllowNull]
    public Material Material
    {
        get => material.OrNull() ?? DefaultMaterial;
        set
        {
            var own = value == DefaultMaterial ? null : value;
            if (material == own)
                return;
            material = own;
            MaterialChanged();
        }
    }

    public virtual Texture? MainTexture => Material.MainTexture;
    public Canvas? Canvas => Owner.GetInParents<Canvas>();
    public bool RaycastTarget { get; set; } = true;
    public bool Maskable { get; set; } = true;

    /// <summary>How many stencil masks cut it.</summary>
    protected internal virtual int MaskLevel => Maskable && OuterMask != null ? OuterMask.Level + 1 : 0;

    /// <summary>Letters are drawn for whole pixels, counted from the pivot. So a text at rest moves to where its pivot has a whole pixel too.</summary>
    protected internal virtual bool IsText => false;

    /// <summary>Pixels of the screen for a unit of its canvas.</summary>
    protected float PixelsPerUnit => TextScale.Of(Root);

    /// <summary>Asked when the point is inside the rectangle.</summary>
    public virtual bool IsHit(Vector2 screen, Camera? camera) => true;

    /// <summary>Fades to a share of its own alpha and leaves the colour alone.</summary>
    public void CrossFade(float alpha, float seconds)
    {
        fading?.Kill();
        fading = null;
        if (seconds > 0)
            fading = Tween.Run(() => FadeAlpha, value => FadeAlpha = value, alpha, seconds, this).Ease(Easing.Linear);
        else
            FadeAlpha = alpha;
    }

    /// <summary>What <see cref="IsHit"/> says; a graphic where that fails is not hit.</summary>
    internal bool TakesHit(Vector2 screen, Camera? camera)
    {
        try
        {
            return IsHit(screen, camera);
        }
        catch (Exception e)
        {
            Report(nameof(IsHit), e);
            return false;
        }
    }

    /// <summary>Its triangles are built again before the next picture.</summary>
    public void MarkDirty() => Canvases.Changed(this);

    /// <summary>Takes over something that its triangles are built from.</summary>
    private protected void Show<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        MarkDirty();
    }

    protected virtual void Build(UIMesh mesh) => mesh.Quad(Owner.Rect!.Area, new Rect(0, 0, 1, 1), Color.ToBytes());

    /// <summary>The triangles of the last build, in the object's own space.</summary>
    internal UIMesh Mesh { get; } = new();

    /// <summary>Builds the triangles anew. Called once for all changes of a frame, after layout; a changed size counts as a change.</summary>
    internal void Rebuild()
    {
        Mesh.Clear();
        Build(Mesh);
        if (StateColor != Color.White)
            Mesh.Tint(StateColor);

        var (vertices, indices) = (Mesh.Count, Mesh.Indices.Length);
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Outline { IsActive: true } outline)
                outline.Draw(Mesh, vertices, indices);
    }

    /// <summary>A factor by which a control shows its state.</summary>
    internal Color StateColor { get; set => Show(ref field, value); } = Color.White;

    internal virtual void MaterialChanged() { }

    /// <summary>Where a camera sees its triangles.</summary>
    internal Matrix4x4 PlaceBefore(Camera camera)
    {
        var place = Owner.ToWorld;
        if (!IsText)
            return place;

        var pixel = camera.ToScreen(place.Translation);
        if (pixel == lastPixel && camera.Orthographic)
            place.Translation = camera.ToWorld(new Vector3(MathF.Round(pixel.X), MathF.Round(pixel.Y), pixel.Z));
        lastPixel = pixel;
        return place;
    }

    internal Seen Seen;

    /// <summary>It waits for its rebuild. Kept by <see cref="Canvases"/>.</summary>
    internal bool AwaitsRebuild;

    /// <summary>Kept by <see cref="Lettering"/>.</summary>
    internal int Edition;

    /// <summary>The factor of <see cref="CrossFade"/>. It is no part of the triangles' colour, so fading rebuilds nothing.</summary>
    internal float FadeAlpha { get; private set; } = 1;

    /// <summary>
    /// Tells what surrounds it whenever the tree has changed: the nearest active ones, each of which knows its own
    /// <c>Outer</c>. A canvas or group may sit on its own object, masks are always above it.
    /// </summary>
    internal void Settle(Canvas canvas, CanvasGroup? group, Mask? mask, RectMask? clip)
    {
        Root = canvas;
        Group = group;
        OuterMask = mask;
        OuterClip = clip;
        Lettering.Follow(this);
    }

    internal Canvas? Root { get; private set; }
    internal CanvasGroup? Group { get; private set; }
    internal Mask? OuterMask { get; private set; }
    internal RectMask? OuterClip { get; private set; }

    /// <summary>What it is drawn with while no material is set.</summary>
    protected internal virtual Material DefaultMaterial => Standard;

    private protected static Material Standard => standard.OrNull() ?? (standard = new Material(Shader.Find("UI/Default")!));

    internal override void Added() => UIRect.Ensure(Owner);

    internal override void Activated()
    {
        Seen.Forget();
        MarkDirty();
        Canvases.TreeChanged(Owner);
    }

    internal override void Deactivated() => Canvases.TreeChanged(Owner);

    internal override void RectChanged()
    {
        MarkDirty();
        base.RectChanged();
    }
}
