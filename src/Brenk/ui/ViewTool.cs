namespace Brenk;

/// <summary>Small things that scripts do with the interface.</summary>
[Lua]
public static partial class ViewTool
{
    public static void SetText(Component comp, string text) => ((Label)comp).Text = text;
    public static void SetInlineText(Component comp, string text) => ((InlineText)comp).text = text;
    public static void SetImg(Image img, string name) => BrenkExt.SetSprite(img, name);
    public static void SetAlpha(Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(alpha);

    public static void SetGrayImage(Graphic graphic, bool isGray) => throw new NotImplementedException();

    /// <summary>Grays all that is below an object, or gives the colours back.</summary>
    public static void SetGray(SceneObject go, bool isGray) => throw new NotImplementedException();

    /// <summary>Keeps that many children of one template below the parent.</summary>
    internal static void ReloadChild(SceneObject parent, SceneObject template, int count, ReloadChildCompoent.OnFillItem onFill, ReloadChildCompoent.OnInitItem? onInit) =>
        throw new NotImplementedException();
}
