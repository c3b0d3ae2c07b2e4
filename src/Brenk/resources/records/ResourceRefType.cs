namespace Brenk;

/// <summary>What an object from the model pool is used for.</summary>
public enum ResourceRefType
{
    Loader,
    Other,
    LookScrollRect,
    Effect,
    RoleBody,
    RoleOther,
    PVPOther,
    UI,
    Lua,
    Scene,
}
