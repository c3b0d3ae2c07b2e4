namespace Brenk;

/// <summary>How much one camp's hits do to each other camp.</summary>
public sealed class ConfigItemCfgRestraint : IConfigItem
{
    public List<float>? damageRate { get; init; }  // one for each camp
}
