namespace Brenk.Guide;

/// <summary>A step of a drag that the guide makes in the player's place.</summary>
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
