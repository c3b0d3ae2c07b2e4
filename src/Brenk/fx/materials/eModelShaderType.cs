namespace Brenk;

/// <summary>Where a model is seen: each place has its own light.</summary>
public enum eModelShaderType
{
    PVE,
    PVP,
    VIEWSHOW,
    NULL = 99,
}
