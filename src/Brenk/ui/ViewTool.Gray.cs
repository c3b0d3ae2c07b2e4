namespace Brenk;

// Gray, and other shaders and colours of things that are shown.
public static partial class ViewTool
{
    const string NothingToGray = "SetGrayImage is null graphic";

    public static void SetGrayImage(Graphic? graphic, bool isGray)
    {
        switch (graphic)
        {
            case Empty4Raycast:
                break;
            case ImageEx image when isGray:
                image.IsGray = true;
                GrayMgr.SetGray(image);
                break;
            case ImageEx image:
                GrayMgr.SetDefault(image);      // only one that is still marked as gray gives its material back
                image.IsGray = false;
                break;
            case Label text when isGray: GrayMgr.SetGray(text); break;
            case Label text: GrayMgr.SetDefault(text); break;
            case RawImage image when isGray: GrayMgr.SetGray(image); break;
            case RawImage image: GrayMgr.SetDefault(image); break;
            case InlineText text when isGray: GrayMgr.SetGray(text); break;
            case InlineText text: GrayMgr.SetDefault(text); break;
            default:
                SetGrayOther(graphic, isGray);
                break;
        }
    }

    // Each gets a material of its own, so they are drawn one by one.
    static void SetGrayOther(Graphic? graphic, bool isGray)
    {
        Logger.LogError("不是优化的控件 " + graphic?.Owner.FullPath);
        if (graphic == null)
        {
            Logger.LogError(NothingToGray);
            return;
        }

        graphic.Material = MaterialMgr.CreateMat(graphic.Material);
        UpdateMaterial(graphic.Material, "Gray", isGray);
    }

    /// <summary>Grays all that is seen below an object, or gives the colours back.</summary>
    public static void SetGray(SceneObject go, bool isGray)
    {
        foreach (var graphic in go.GetAllInChildren<Graphic>(inactive: false))
            SetGrayImage(graphic, isGray);
        SetGrayTexts(go, isGray, inactive: false);
    }

    /// <summary>Those that are marked turn white, so that only the gray shows.</summary>
    internal static void SetGrayTexts(SceneObject go, bool isGray, bool inactive)
    {
        foreach (var text in go.GetAllInChildren<GrayText>(inactive))
            text.IsGray = isGray;
    }

    public static void AddGrayText(Component comp)
    {
        if (comp is Label)
            UtilGameObject.AddComponetIfNone<GrayText>(comp.Owner);
    }

    /// <summary>Changes to the shader whose name has that ending, or to the one without it. When there is none, nothing changes.</summary>
    public static void UpdateMaterial(Material material, string suffix, bool add)
    {
        var name = material.Shader.Name;
        if (add && name.Contains(suffix))
            return;

        if (ShaderMgr.Load(add ? name + suffix : name.Replace(suffix, "")) is { } shader)
            material.Shader = shader;
    }

    /// <summary>A copy of its material that fades out towards the chosen edges.</summary>
    public static Material? GetSoftClip(Graphic? graphic, float clipX, float clipY, bool isLeftAndBottom, bool isRightAndTop)
    {
        if (graphic == null)
        {
            Logger.LogError(NothingToGray);
            return null;
        }

        var material = MaterialMgr.CreateMat(graphic.Material);
        if (isLeftAndBottom || isRightAndTop)
            UpdateMaterial(material, !isRightAndTop ? "SoftClipLeftBottom" : !isLeftAndBottom ? "SoftClipRightTop" : "SoftClip", true);
        material.SetFloat("_ClipSoftX", clipX);
        material.SetFloat("_ClipSoftY", clipY);
        material.SetInt("_IsLeftAndBottom", isLeftAndBottom ? 1 : 0);
        material.SetInt("_IsRightAndTop", isRightAndTop ? 1 : 0);
        return material;
    }

    public static void SetSoftClip(SceneObject go)
    {
        go.Active = false;
        go.Get<UISoftClip>()!.Target = go;
        go.Active = true;
    }

    /// <summary>Cuts effects to the rectangle of the list that they lie in.</summary>
    public static void ChangeRendererStencil(SceneObject viewport, SceneObject target)
    {
        if (viewport.GetInParents<Canvas>() is not { } canvas || (canvas.Camera ?? Camera.Main) is not { } camera)
            return;

        var pixel = camera.ToScreen(viewport.Position);
        if (!canvas.Owner.Rect!.FromScreen(new Vector2(pixel.X, pixel.Y), camera, out _))
            return;

        Span<Vector3> corners = stackalloc Vector3[4];
        viewport.Rect!.Corners(corners);
        Cut(target, corners[0], corners[2]);
    }

    /// <summary>Shows only what lies between two corners, in the world.</summary>
    internal static void Cut(SceneObject target, Vector3 min, Vector3 max)
    {
        foreach (var renderer in target.GetAllInChildren<Renderer>(inactive: true))
            Cut(renderer.Material, min, max);
        foreach (var graphic in target.GetAllInChildren<Graphic>(inactive: true))
        {
            // Most share their material with all others.
            if (graphic.Material.Has("_MinX"))
                Cut(graphic.Material, min, max);
        }
    }

    static void Cut(Material material, Vector3 min, Vector3 max)
    {
        material.SetFloat("_MinX", min.X);
        material.SetFloat("_MinY", min.Y);
        material.SetFloat("_MaxX", max.X);
        material.SetFloat("_MaxY", max.Y);
    }

    /// <summary>Lets models sink into black; 1 is how they are.</summary>
    public static void SetGeneralColor(SceneObject go, float a)
    {
        foreach (var renderer in go.GetAllInChildren<Renderer>(inactive: false))
            renderer.Material.SetColor("_ColorBlend", new Color(0, 0, 0, 1 - a));
    }

    /// <summary>Shows models as dark shapes, or as they are.</summary>
    public static void SetGeneralGray(SceneObject go, bool isGray)
    {
        ShaderMgr.SetStringShader(go, isGray ? "Custom/Color" : ShaderChanger.TowerShaderName);
        var color = isGray ? new Color(0.25f, 0.25f, 0.25f) : Color.White;
        foreach (var renderer in go.GetAllInChildren<Renderer>(inactive: true))
            renderer.Material.SetColor("_Color", color);
    }
}
