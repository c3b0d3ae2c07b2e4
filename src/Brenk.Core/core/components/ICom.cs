namespace Brenk;

/// <summary>A component of a battle entity or of its view.</summary>
[Lua]
public abstract class ICom : SComponent
{
    public static implicit operator bool(ICom? com) => com != null;
}
