namespace Motor.Lua;

/// <summary>
/// Shows a class to the scripts: every public member under its own name. Renaming one therefore breaks scripts;
/// what they must not see is internal.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Enum | AttributeTargets.Delegate, Inherited = false)]
public sealed class LuaAttribute : Attribute;
