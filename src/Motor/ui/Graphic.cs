using System.Diagnostics.CodeAnalysis;

namespace Motor;

/// <summary>Something that a canvas shows: it keeps its triangles until it changes.</summary>
public abstract class Graphic : Behaviour
{
    static readonly List<Graphic> changed = [];
    static Material? standard;

    Color color = Color.White;
    Material? material;
    Tween? fading;
    bool isChanged;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            MarkDirty();
        }
    }

    [AllowNull]
    public Material Material
    {
        get => material.OrNull() ?? DefaultMaterial;
        set => material = value;
    }

    public virtual Texture? MainTexture => Material.MainTexture;
    public Canvas? Canvas => Owner.GetInParents<Canvas>();
    public bool RaycastTarget { get; set; } = true;
    public bool Maskable { get; set; } = true;

    /// <summary>How many stencil masks cut it.</summary>
    protected virtual int MaskLevel => Maskable ? Mask.CountAbove(Owner) : 0;

    /// <summary>Asked when the point is inside the rectangle.</summary>
    public virtual bool IsHit(Vector2 screen, Camera? camera) => true;

    /// <summary>Fades to a share of its own alpha, without touching the colour.</summary>
    public void CrossFade(float alpha, float seconds)
    {
        fading?.Kill();
        fading = null;
        if (seconds > 0)
            fading = Tween.Run(() => Fade, value => Fade = value, alpha, seconds, this).Ease(Easing.Linear);
        else
            Fade = alpha;
    }

    /// <summary>Its triangles are built again before the next picture.</summary>
    public void MarkDirty()
    {
        if (isChanged)
            return;
        isChanged = true;
        changed.Add(this);
    }

    protected virtual void Build(UIMesh mesh) => mesh.Quad(Owner.Rect!.Area, new Rect(0, 0, 1, 1), Color.ToBytes());

    /// <summary>Its triangles around the pivot, in its own colour: the painter places them and applies <see cref="Fade"/> and the canvas groups.</summary>
    internal UIMesh Triangles { get; } = new();

    internal float Fade { get; private set; } = 1;

    /// <summary>The stencil value from which on it is drawn.</summary>
    internal int StencilLevel => MaskLevel;

    internal virtual Material DefaultMaterial => standard ??= new Material(Shader.Find("UI/Default")!);

    /// <summary>Builds the triangles of everything that changed. The canvases call it when all rectangles have their final size.</summary>
    internal static void RebuildChanged()
    {
        for (var i = 0; i < changed.Count; i++)
            changed[i].Rebuild();
        changed.Clear();
    }

    internal static void Reset()
    {
        changed.Clear();
        standard = null;
    }

    internal override void Added()
    {
        if (Owner.Rect == null)
            Owner.Add<UIRect>();
    }

    internal override void Activated()
    {
        MarkDirty();
        Canvases.TreeChanged(Owner);
    }

    internal override void Deactivated() => Canvases.TreeChanged(Owner);

    internal override void RectChanged()
    {
        MarkDirty();
        base.RectChanged();
    }

    void Rebuild()
    {
        isChanged = false;
        if (!IsActive)
            return;

        Triangles.Clear();
        Build(Triangles);
    }
}
