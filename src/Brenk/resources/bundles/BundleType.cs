namespace Brenk;

/// <summary>What a bundle was first loaded for.</summary>
public enum BundleType
{
    /// <summary>Something in it was asked for.</summary>
    Root,

    /// <summary>Another bundle needs it.</summary>
    Dependence,
}
