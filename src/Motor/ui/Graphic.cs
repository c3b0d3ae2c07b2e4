using System.Diagnostics.CodeAnalysis;

namespace Motor;

public abstract class Graphic : Behaviour
{
    public Color Color { get; set; } = Color.White;
    [AllowNull] public Material Material { get; set; } = null!;
    public virtual Texture? MainTexture => throw new NotImplementedException();
    public Canvas? Canvas => throw new NotImplementedException();
    public bool RaycastTarget { get; set; } = true;
    public bool Maskable { get; set; } = true;
    public void CrossFade(float alpha, float seconds) => throw new NotImplementedException();
    public void MarkDirty() => throw new NotImplementedException();
    protected virtual void Build(UIMesh mesh) { }

    protected virtual int MaskLevel => throw new NotImplementedException();
    public virtual bool IsHit(Vector2 screen, Camera? camera) => throw new NotImplementedException();

    /// <summary>The triangles of the last build, in the object's own space.</summary>
    internal UIMesh Mesh => throw new NotImplementedException();

    /// <summary>Builds the triangles anew. Called once for all changes of a frame, after layout; a changed size counts as a change.</summary>
    internal void Rebuild() { }

    /// <summary>It waits for its rebuild. Kept by <see cref="Canvases"/>.</summary>
    internal bool AwaitsRebuild;

    /// <summary>The factor of <see cref="CrossFade"/>. It is no part of the triangles' colour, so fading rebuilds nothing.</summary>
    internal float FadeAlpha => 1;

    /// <summary>How many stencil masks cut it.</summary>
    internal int Level => MaskLevel;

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
    }

    internal Canvas? Root { get; private set; }
    internal CanvasGroup? Group { get; private set; }
    internal Mask? OuterMask { get; private set; }
    internal RectMask? OuterClip { get; private set; }
}
