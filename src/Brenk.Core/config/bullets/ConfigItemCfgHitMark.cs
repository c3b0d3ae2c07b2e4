namespace Brenk;

/// <summary>What a bullet leaves on whom it hits.</summary>
public sealed class ConfigItemCfgHitMark : IConfigItem
{
    public string? effectRes { get; init; }  // template in Battle/Bullet
    public float stayTime { get; init; }
    public int stayPoint { get; init; }      // of whom it hits
}
