namespace Brenk;

/// <summary>Opens and closes a module that is written in scripts.</summary>
public sealed class LuaController : UIController
{
    public override void Init() { }
}
