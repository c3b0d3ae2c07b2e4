/*
 * Swaps the shader of those materials below its owner that use one of the two tower shaders, and
 * remembers the old one of each. RestoreOriginalShader puts them back, and disabling calls it too.
 */
namespace Brenk;

/// <summary>Gives a tower's glowing parts another shader, until it is switched off.</summary>
public sealed class ShaderChanger : Behaviour
{
    public const string TowerShaderName = "Custom/bulingbuling";
    public const string TowerShaderBoss = "Custom/bulingbuling-boss";

    readonly List<(Material Target, Shader OldShader)> mShaderRecords = [];

    public void ChangeShader(string shaderName)
    {
        // Load also gives null until ShaderMgr has its shaders; nothing is changed or recorded
        // then.
        if (ShaderMgr.Load(shaderName) is not { } shader)
            return;

        foreach (var renderer in Owner.GetAllInChildren<Renderer>(inactive: false))
        {
            var material = renderer.Material;
            if (material.Shader.Name is not (TowerShaderName or TowerShaderBoss))
                continue;

            mShaderRecords.Add((material, material.Shader));
            material.Shader = shader;
        }
    }

    public void RestoreOriginalShader()
    {
        foreach (var (target, oldShader) in mShaderRecords)
            target.Shader = oldShader;
        // Emptied so that a second restore, such as the one on disabling, does nothing.
        mShaderRecords.Clear();
    }

    protected override void OnDisable() => RestoreOriginalShader();
}
