namespace Brenk;

/// <summary>The second look of a wanderer.</summary>
public sealed class StateChangeConfig : Behaviour
{
    [TemplateField] public Renderer? TargetRenderer { get; set; }
    [TemplateField] public Material? AlterMat { get; set; }

    public void Change()
    {
        if (TargetRenderer != null && AlterMat != null)
            TargetRenderer.SharedMaterial = AlterMat;
    }
}
