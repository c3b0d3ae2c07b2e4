namespace Motor;

/// <summary>Shows a texture, or a part of it, as large as its rectangle.</summary>
public class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, as shares of the texture; it may reach beyond a repeating one.</summary>
    public Rect Uv { get; set => Show(ref field, value); } = new(0, 0, 1, 1);

    public override Texture? MainTexture => Texture.OrNull();

    protected override void Build(UIMesh mesh) => mesh.Quad(Owner.Rect!.Area, Uv, Color.ToBytes());
}
