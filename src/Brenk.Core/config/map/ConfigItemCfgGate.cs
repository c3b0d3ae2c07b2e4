namespace Brenk;

/// <summary>A pair of gates: who enters the one leaves by the other.</summary>
public sealed class ConfigItemCfgGate : IConfigItem
{
    public string? effectRes { get; init; }           // template in Battle/Gate
    public int liveSecs { get; init; }
    public int gateFromPos { get; init; }             // how far ahead of the caster
    public int gateToPos { get; init; }
    public int duration { get; init; }                // of the way through
    public string? effectResExit { get; init; }
    public int effectIDOnCompleteFrom { get; init; }  // rows of CfgEffect, this and the next
    public int effectIDOnCompleteTo { get; init; }
    public float delayGateFrom { get; init; }
    public float delayGateTo { get; init; }
}
