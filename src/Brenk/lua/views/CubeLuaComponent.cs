namespace Brenk;

/// <summary>One that is a thing in the world and hears when it is pressed.</summary>
public sealed class CubeLuaComponent : LuaComponent, IColliderPress
{
    public void OnColliderDown() => CallLuaFunction("OnMouseDown");
    public void OnColliderDrag() { }
    public void OnColliderUp() => CallLuaFunction("OnMouseUp");
}
