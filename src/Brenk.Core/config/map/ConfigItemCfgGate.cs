namespace Brenk;

/// <summary>A pair of gates: who enters the one leaves by the other.</summary>
public sealed class ConfigItemCfgGate : IConfigItem
{
    public string? effectRes { get; init; }
    public int liveSecs { get; init; }
    public int gateFromPos { get; init; }
    public int gateToPos { get; init; }
    public int duration { get; init; }
    public string? effectResExit { get; init; }
    public int effectIDOnCompleteFrom { get; init; }
    public int effectIDOnCompleteTo { get; init; }
    public float delayGateFrom { get; init; }
    public float delayGateTo { get; init; }
}
