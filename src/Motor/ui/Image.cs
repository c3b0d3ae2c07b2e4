/*
 * Turns a sprite, or a plain colour, into the quads that Graphic.Rebuild collects through Build.
 * Setters only mark the image dirty when a value differs; Build later reads them together and lets
 * ImageFill cut each part to the filled share. UnitsPerPixel converts sprite pixels to canvas
 * units for both SetNativeSize and Build.
 */
namespace Motor;

/// <summary>Shows a sprite as large as its rectangle; without one a plain area in its colour.</summary>
public class Image : Graphic
{
    public Sprite? Sprite { get; set => Show(ref field, value); }
    public FillWay Filling { get; set => Show(ref field, value); }

    /// <summary>The share that is shown when <see cref="Filling"/> says which way.</summary>
    public float FillAmount
    {
        get;
        set
        {
            value = Numbers.Clamp01(value);
            if (field == value)
                return;
            field = value;
            // Without a way to fill, ImageFill ignores the amount; choosing a way later marks the
            // image dirty itself.
            if (Filling != FillWay.None)
                MarkDirty();
        }
    } = 1;

    public override Texture? MainTexture => Shown?.Texture;

    /// <summary>Takes the size that the sprite is drawn for, its margin not counted.</summary>
    public void SetNativeSize()
    {
        if (Sprite.OrNull() is not { } sprite)
            return;

        var scale = UnitsPerPixel(sprite);
        Owner.Rect!.Width = (sprite.Pixels.Width - 2 * sprite.Margin) * scale;
        Owner.Rect.Height = (sprite.Pixels.Height - 2 * sprite.Margin) * scale;
    }

    /// <summary>A button shows its state with it, in place of the image's own sprite.</summary>
    internal Sprite? StateSprite { get; set => Show(ref field, value); }

    Sprite? Shown => StateSprite.OrNull() ?? Sprite.OrNull();

    protected override void Build(UIMesh mesh)
    {
        var area = Owner.Rect!.Area;
        // Takes the area before the margin widens it, so a horizontal or vertical fill of 0.5 ends
        // at the rectangle's own middle.
        var fill = new ImageFill(Filling, FillAmount, area);
        if (Shown is not { } sprite)
        {
            fill.Add(mesh, area, new Rect(0, 0, 1, 1), Color.ToBytes());
            return;
        }

        var scale = UnitsPerPixel(sprite);
        var margin = sprite.Margin * scale;
        // The margin lies outside the rectangle: 2 pixels at a scale of 0.5 draw a width of 100 as
        // 102.
        area = new Rect(area.X - margin, area.Y - margin, area.Width + 2 * margin, area.Height + 2 * margin);
        // A radial fill turns about the middle of each part it gets, so nine parts would show nine
        // clocks; the border is stretched instead.
        if (sprite.Border == Vector4.Zero || Filling == FillWay.Radial)
            fill.Add(mesh, area, sprite.Share(sprite.Pixels), Color.ToBytes());
        else
            AddNineParts(mesh, fill, sprite, area, scale);
    }

    void AddNineParts(UIMesh mesh, ImageFill fill, Sprite sprite, Rect area, float scale)
    {
        var (pixels, border, color) = (sprite.Pixels, sprite.Border, Color.ToBytes());
        Span<ImagePart> columns = stackalloc ImagePart[3], rows = stackalloc ImagePart[3];
        // Border X and Z are the low and high ends across, Y and W those upwards.
        ImagePart.Cut(columns, area.X, area.Width, pixels.X, pixels.Width, border.X, border.Z, scale);
        ImagePart.Cut(rows, area.Y, area.Height, pixels.Y, pixels.Height, border.Y, border.W, scale);

        foreach (var row in rows)
            foreach (var column in columns)
                fill.Add(
                    mesh,
                    new Rect(column.At, row.At, column.Length, row.Length),
                    sprite.Share(new Rect(column.Pixel, row.Pixel, column.Pixels, row.Pixels)),
                    color);
    }

    float UnitsPerPixel(Sprite sprite) => (Owner.GetInParents<CanvasScaler>()?.PixelsPerUnit ?? 100) / sprite.PixelsPerUnit;
}
