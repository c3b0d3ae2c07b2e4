namespace Brenk;

public enum AssetLevel
{
    /// <summary>While it loads, nothing else begins to.</summary>
    Blocking,
    Normal,
}
