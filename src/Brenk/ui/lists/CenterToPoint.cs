namespace Brenk;

/// <summary>Lets a map come to rest at one of its marked points.</summary>
public sealed class CenterToPoint : SBehaviour
{
    [TemplateField] public SceneObject[] Points { get; set; } = [];

    /// <summary>Jumps to the point nearest that child.</summary>
    public void CenterToChildByIndex(int index) => throw new NotImplementedException();

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
