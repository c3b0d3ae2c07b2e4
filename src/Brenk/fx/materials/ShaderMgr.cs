namespace Brenk;

/// <summary>Finds shaders by name and gives models the look of the place where they are seen.</summary>
public static class ShaderMgr
{
    public const string GRAY_SHADER_FIX = "-Gray";

    const string Template = "Shader/Shader.tmpl";

    // What lies below an object of this name keeps its own shader.
    const string Except = "_shaderExceptEffect";

    static readonly List<Renderer> Found = [];        // reused

    // Also those that don't exist.
    static readonly Dictionary<string, Shader?> mDicName2Shader = [];

    internal static int Count => mDicName2Shader.Count;

    /// <summary>Null until all shaders are loaded.</summary>
    public static Resource? Res { get; private set; }

    /// <summary>Loads all shaders; before that no model has a look.</summary>
    public static void LoadShader()
    {
        if (Res == null)
            GameMgr.Loader.LoadAsyncAsset(Template, (res, _) => OnLoaded(res));
    }

    static void OnLoaded(Resource res)
    {
        if (Res != null || res.Prefab == null)
            return;

        Res = res;
        res.Retain();
        UtilGameObject.Clone(res.Prefab, "shader");
    }

    public static Shader? Load(string name)
    {
        if (Res == null)
            return null;

        if (!mDicName2Shader.TryGetValue(name, out var shader))
            mDicName2Shader[name] = shader = ShaderLoader.Instance.GetShader(name);
        return shader;
    }

    /// <summary>Everything on and below an object, also what is switched off, gets the shader.</summary>
    public static void SetStringShader(SceneObject go, string name) => SetAllShader<Renderer>(go, Load(name));

    public static void SetAllShader<T>(SceneObject go, Shader? shader) where T : Renderer
    {
        if (shader == null)
            return;

        foreach (var renderer in go.GetAllInChildren<T>(inactive: true))
            renderer.Material.Shader = shader;
    }

    /// <summary>The same without what is marked as an exception.</summary>
    public static void SetShader<T>(SceneObject go, Shader? shader) where T : Renderer
    {
        if (shader == null)
            return;

        foreach (var renderer in go.GetAllInChildren<T>(inactive: true))
        {
            if (!GetGameObjectPath(renderer.Owner).Contains(Except))
                renderer.Material.Shader = shader;
        }
    }

    public static void SetInt(SceneObject go, string name, int value)
    {
        foreach (var renderer in go.GetAllInChildren<Renderer>(inactive: true))
            renderer.Material.SetInt(name, value);
    }

    /// <summary>Turns a model gray, or back.</summary>
    public static void SetGray(SceneObject go, bool isNeedGray)
    {
        if (go.GetInChildren<Renderer>(inactive: false) is not { } first)
            return;

        var name = first.Material.Shader.Name.Replace(GRAY_SHADER_FIX, "");
        SetStringShader(go, isNeedGray ? name + GRAY_SHADER_FIX : name);
    }

    /// <summary>Gives a model the look that its table says for that place, and tells which. Null when there is none.</summary>
    public static ConfigItemCfgGeneralShaderParams? SetShaderModelTypeData(string roleResPath, SceneObject go, eModelShaderType shaderType)
    {
        var table = ConfigMgr.GetConfigCfgGeneralShaderParams();
        var row = table.GetItemNoCheck($"{Path.GetFileNameWithoutExtension(roleResPath)}_{(int)shaderType}")
            ?? table.GetItemNoCheck($"Default_{(int)shaderType}");
        if (row == null)
            return null;

        var shader = Load(row.shaderName ?? "");
        SetShader<MeshRenderer>(go, shader);
        SetShader<SkinnedRenderer>(go, shader);
        SetShaderParams<MeshRenderer>(go, row);
        SetShaderParams<SkinnedRenderer>(go, row);
        return row;
    }

    static void SetShaderParams<T>(SceneObject go, ConfigItemCfgGeneralShaderParams row) where T : Renderer
    {
        foreach (var renderer in go.GetAllInChildren<T>(inactive: true))
        {
            SetShaderParams(renderer.Material, row.floatList);
            SetShaderParams(renderer.Material, row.intList);
            SetShaderParams(renderer.Material, row.ColorList);
        }
    }

    public static void SetShaderParams(Material material, Dictionary<string, float> values)
    {
        foreach (var (name, value) in values)
            material.SetFloat(name, value);
    }

    public static void SetShaderParams(Material material, Dictionary<string, int> values)
    {
        foreach (var (name, value) in values)
            material.SetInt(name, value);
    }

    public static void SetShaderParams(Material material, Dictionary<string, Color> values)
    {
        foreach (var (name, value) in values)
            material.SetColor(name, value);
    }

    /// <summary>How much of the colour that is mixed over a model is seen.</summary>
    public static void SetColorBlendAlpha(SceneObject go, float alpha)
    {
        const string blend = "_ColorBlend";
        foreach (var renderer in go.GetAllInChildren(inactive: true, Found))
        {
            if (renderer.Material is var material && material.Has(blend))
                material.SetColor(blend, material.GetColor(blend).WithAlpha(alpha));
        }
    }

    public static string GetGameObjectPath(SceneObject go) => go.FullPath;
}
