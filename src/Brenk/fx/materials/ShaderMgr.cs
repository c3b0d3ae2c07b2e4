namespace Brenk;

/// <summary>Finds shaders by name and gives models the look of the place where they are seen.</summary>
public static class ShaderMgr
{
    public const string GRAY_SHADER_FIX = "-Gray";

    /// <summary>Loads all shaders; before that no model has a look.</summary>
    public static void LoadShader() => throw new NotImplementedException();

    public static Shader? Load(string name) => throw new NotImplementedException();
    public static void SetStringShader(SceneObject go, string name) => throw new NotImplementedException();
    public static void SetGray(SceneObject go, bool isNeedGray) => throw new NotImplementedException();
    public static ConfigItemCfgGeneralShaderParams? SetShaderModelTypeData(string roleResPath, SceneObject go, eModelShaderType shaderType) => throw new NotImplementedException();
}
