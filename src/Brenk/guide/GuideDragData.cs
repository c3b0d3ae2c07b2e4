namespace Brenk.Guide;

/// <summary>A drag in the hole, and what the guide points at. Whoever needs it later copies it.</summary>
[Lua]
public sealed class GuideDragData : IPoolableObject
{
    public SceneObject? GO { get; set; }
    public PointerEvent? Data { get; set; }

    public void InitPoolable(object? data) { }
    public void ResetPoolable(object? data) { }
    public void Remove() { }
    public void Delete() { }
    public string GetPoolType() => ConstString.GuideDragData;
}
