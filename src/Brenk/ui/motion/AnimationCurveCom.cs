namespace Brenk;

/// <summary>Brings a curve along with a template.</summary>
public sealed class AnimationCurveCom : Behaviour
{
    [TemplateField] public Curve Curve { get; set; } = Curve.Straight();
}
