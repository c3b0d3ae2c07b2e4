namespace Motor;

/// <summary>Writes with pictures: each character is the sprite of its material that is named after it, with a prefix.</summary>
public sealed class SpriteLabel : Label
{
    readonly Dictionary<char, Sprite?> sprites = [];
    Material? atlas;

    public string Prefix
    {
        get;
        set
        {
            field = value;
            sprites.Clear();
            TextChanged();
        }
    } = "";

    public override Texture? MainTexture => Material.MainTexture;

    protected internal override Material DefaultMaterial => Standard;

    internal override void MaterialChanged() => TextChanged();

    // Sprites are as high as the text's size and stand on the line's lower end; a missing one leaves half of the size.
    internal override float Advance(char c, int size) =>
        Find(c) is { } sprite ? InnerSize(sprite).X * size / InnerSize(sprite).Y : size / 2f;

    internal override float LineHeight(int size) => size;

    internal override float Ascent(int size) => size;

    private protected override void Draw(UIMesh mesh, ReadOnlySpan<TextLetter> line, Vector2 pen, float scale)
    {
        foreach (ref readonly var letter in line)
        {
            if (Find(letter.Value) is not { } sprite)
                continue;

            var perPixel = letter.Size / InnerSize(sprite).Y;
            var margin = sprite.Margin * perPixel;
            var area = new Rect(
                pen.X + letter.Pen - line[0].Pen - margin, pen.Y - margin,
                sprite.Pixels.Width * perPixel, sprite.Pixels.Height * perPixel);
            mesh.Quad(area, sprite.Share(sprite.Pixels), letter.Color);
        }
    }

    static Vector2 InnerSize(Sprite sprite) => new Vector2(sprite.Pixels.Width, sprite.Pixels.Height) - new Vector2(2 * sprite.Margin);

    Sprite? Find(char c)
    {
        if (atlas != Material)
        {
            atlas = Material;
            sprites.Clear();
        }

        if (!sprites.TryGetValue(c, out var sprite))
            sprites.Add(c, sprite = atlas.Sprites?.GetValueOrDefault(Prefix + c));
        return sprite;
    }
}
