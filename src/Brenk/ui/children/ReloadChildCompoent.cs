namespace Brenk;

/// <summary>Keeps a number of children made from one template below its object, and has each filled.</summary>
public sealed class ReloadChildCompoent : SBehaviour
{
    [Lua] public delegate void OnInitItem(SceneObject go, int index);
    [Lua] public delegate void OnFillItem(SceneObject go, int index);
    public delegate void OnComplete();

    /// <summary>Whether all missing children are made at once, or one in each frame.</summary>
    public bool IsSync { get; set; }

    public SceneObject? prefab { get; set; }

    /// <summary>That of the parent, which gets one when it has none. It owns the functions.</summary>
    public static ReloadChildCompoent Get(SceneObject parent, LuaFunction? onCreate, LuaFunction? onFill, string path, SceneObject? template, LuaFunction? onComplete) =>
        throw new NotImplementedException();

    public static ReloadChildCompoent Get(SceneObject parent, OnInitItem? onCreate, OnFillItem? onFill, string path, SceneObject? template, OnComplete? onComplete) =>
        throw new NotImplementedException();

    public void SetCount(int count) => throw new NotImplementedException();

    /// <summary>Hands the children over to the pool.</summary>
    public void UnLoad() => throw new NotImplementedException();

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
