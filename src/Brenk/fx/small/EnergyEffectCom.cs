namespace Brenk;

/// <summary>Marks what a model shows for one point of its energy.</summary>
public sealed class EnergyEffectCom : Behaviour
{
    [TemplateField] public int Index { get; set; }
}
