/*
 * Swaps the shared material of a renderer for another and back; mFirst keeps the first one and,
 * while set, marks the swap as done.
 */
namespace Brenk;

/// <summary>The second look of a model.</summary>
public sealed class StateChangeConfig : Behaviour
{
    Material? mFirst;

    [TemplateField] public Renderer? TargetRenderer { get; set; }
    [TemplateField] public Material? AlterMat { get; set; }

    /// <summary>Once is enough.</summary>
    public void Change()
    {
        // A second swap would store AlterMat as the first material.
        if (mFirst != null || TargetRenderer == null || AlterMat == null)
            return;

        mFirst = TargetRenderer.SharedMaterial;
        TargetRenderer.SharedMaterial = AlterMat;
    }

    public void ChangeBack()
    {
        if (mFirst != null)
            TargetRenderer!.SharedMaterial = mFirst;
        mFirst = null;
    }
}
