namespace Brenk;

/// <summary>A <see cref="LuaComponent"/> on a thing in the world, which hears when it is pressed.</summary>
public sealed class CubeLuaComponent : LuaComponent, IColliderPress
{
    public void OnColliderDown() => CallLuaFunction("OnMouseDown");
    public void OnColliderDrag() { }
    public void OnColliderUp() => CallLuaFunction("OnMouseUp");
}
