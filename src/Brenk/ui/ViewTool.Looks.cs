namespace Brenk;

// Texts and images.
public static partial class ViewTool
{
    public static void SetText(Component comp, string text) => ((Label)comp).Text = text;
    public static void SetInlineText(Component comp, string text) => ((InlineText)comp).text = text;

    public static void SetImg(Image img, string name) => BrenkExt.SetSprite(img, name);
    public static void SetImageFillAmount(Image img, float value) => img.FillAmount = value;
    public static void SetColor(Image img, float r, float g, float b, float a) => img.Color = new Color(r, g, b, a);
    public static void SetAlpha(Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(alpha);

    /// <summary>Lets an image show what a camera sees.</summary>
    public static void SetRawImageCameral(RawImage image, Camera camera)
    {
        var (last, rect) = (camera.Target, image.Owner.Rect!);
        camera.Target = new RenderTexture(Math.Max(1, (int)rect.Width), Math.Max(1, (int)rect.Height));
        if (last != null && last == image.Texture)
            last.Destroy();
        image.Texture = camera.Target;
        image.MarkDirty();
    }

    /// <summary>Fades all that is below an object. Texts don't fade: they are there only when it is wholly seen.</summary>
    public static void TeewAlpha(SceneObject go, float to, float duration)
    {
        foreach (var graphic in go.GetAllInChildren<Graphic>(inactive: false))
        {
            if (graphic is Label)
                graphic.Enabled = to == 1;
            else
                Tween.Fade(graphic, to, duration);
        }
    }
}
