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

    /// <summary>Its triangles as last built, seen from its own object.</summary>
    internal UIMesh Mesh => throw new NotImplementedException();

    protected virtual int MaskLevel => throw new NotImplementedException();
    public virtual bool IsHit(Vector2 screen, Camera? camera) => throw new NotImplementedException();
}
