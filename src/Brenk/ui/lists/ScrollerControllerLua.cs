namespace Brenk;

/// <summary>Lets a script fill a <see cref="RecycleScroller"/>.</summary>
public sealed class ScrollerControllerLua
{
    /// <summary>It owns the functions. The table is that of the view.</summary>
    public ScrollerControllerLua(RecycleScroller target, LuaTable? table, string resPath, LuaFunction? onInit, LuaFunction? onFill) => throw new NotImplementedException();

    public void SetData(int count) => throw new NotImplementedException();
    public void JumpToIndex(int index) => throw new NotImplementedException();
    public void SetAdjustPosCall(LuaFunction? call, float min, float max) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}
