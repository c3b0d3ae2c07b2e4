using System.Runtime.CompilerServices;

namespace Brenk;

/// <summary>Turns pictures and texts gray and back, with materials that they share.</summary>
public static class GrayMgr
{
    const string Suffix = "Gray";

    // Each atlas has its twin, and so have plain images and fonts.
    static readonly ConditionalWeakTable<Material, Material> mGrayAtlasToMat = [];
    static Material? mGraySingleImage;

    /// <summary>One that waits for its sprite turns gray with it.</summary>
    public static void SetGray(ImageEx img)
    {
        if (img.IsLoading)
            return;

        img.SyncDefaultMat();
        if (img.spriteName == "")
        {
            Logger.LogError("img set gray is error " + img.Owner.FullPath);
            return;
        }

        img.GrayMat ??= img.DefaultMat is { } own ? FindTwin(own) : GetGraySingleImage();
        if (img.GrayMat != null)
            img.Material = img.GrayMat;
    }

    public static void SetGray(Label text) => SetGrayTwin(text);
    public static void SetGray(InlineText text) => SetGrayTwin(text);
    public static void SetGray(RawImage img) => SetGrayTwin(img);

    public static void SetDefault(ImageEx img) => img.SetDefault();
    public static void SetDefault(Label text) => text.Material = null;
    public static void SetDefault(InlineText text) => text.Material = null;
    public static void SetDefault(RawImage img) => img.Material = null;

    static void SetGrayTwin(Graphic graphic) => graphic.Material = FindTwin(graphic.Material) ?? graphic.Material;

    static Material? GetGraySingleImage() =>
        mGraySingleImage ??= ShaderMgr.Load("UI/DefaultGray") is { } shader ? MaterialMgr.CreateMat(shader) : null;

    // Null for a shader that has no gray twin, and for all before the shaders are loaded.
    static Material? FindTwin(Material material)
    {
        if (material.Shader.Name.Contains(Suffix))
            return material;
        if (mGrayAtlasToMat.TryGetValue(material, out var gray))
            return gray;
        if (ShaderMgr.Load(material.Shader.Name + Suffix) is not { } shader)
            return null;

        gray = MaterialMgr.CreateMat(material);
        gray.Shader = shader;
        mGrayAtlasToMat.Add(material, gray);
        return gray;
    }
}
