namespace Brenk;

/// <summary>Lets a list come to rest with one child in the middle.</summary>
public class CenterChild : SBehaviour
{
    [TemplateField] public float doCenterOnVelocity { get; set; } = 60;
    [TemplateField] public float centerSpeed { get; set; } = 3;
    [TemplateField] public bool setMovementTyeCenter { get; set; } = true;

    public Action<SceneObject>? onCenter { get; set; }

    public void stop(bool isFinish) => throw new NotImplementedException();

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
