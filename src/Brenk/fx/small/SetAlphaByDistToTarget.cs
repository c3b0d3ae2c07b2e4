namespace Brenk;

/// <summary>Fades a group of pictures by its distance from the middle of the list that it lies in.</summary>
public sealed class SetAlphaByDistToTarget : Behaviour
{
    [TemplateField] public SceneObject? targetTrans { get; set; }
    [TemplateField] public CanvasGroup? Graphic { get; set; }
    [TemplateField] public float MinAlpha { get; set; }
    [TemplateField] public float MaxAlpha { get; set; } = 0.5f;
    [TemplateField] public float MaxDistance { get; set; } = 50;

    protected override void OnEnable() => targetTrans = Owner.GetInParents<CenterChild>()?.Owner ?? targetTrans;

    protected override void Update(float seconds)
    {
        if (targetTrans.IsAlive() && Graphic.IsAlive())
            Graphic.Alpha = Numbers.Lerp(MinAlpha, MaxAlpha, Vector3.Distance(Owner.Position, targetTrans.Position) / MaxDistance);
    }
}
