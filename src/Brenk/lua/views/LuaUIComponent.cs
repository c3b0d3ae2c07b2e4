namespace Brenk;

/// <summary>A part of a screen with a script of its own, a cell of a list for example.</summary>
public sealed class LuaUIComponent : LuaComponent
{
    ComViewLoader? _loader;

    /// <summary>Its screen is shown or hidden.</summary>
    public void SetVisibleByCheckState(bool visible) => throw new NotImplementedException();

    public override void BuildUI()
    {
        _loader = new ComViewLoader(Owner, LuaModule);
        LuaModule?.Set("loader", _loader);
        base.BuildUI();
    }
}
