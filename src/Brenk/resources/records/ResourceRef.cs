namespace Brenk;

/// <summary>Sits on an object that was made from a resource and holds the resource for it, also while the object waits in its pool.</summary>
public sealed class ResourceRef : SBehaviour, IPoolableObject
{
    Resource? mRes;
    Animator[] mAnimators = [];

    public ResourceRefType ResourceRefType { get; set; } = ResourceRefType.Other;
    public ResourceRefState State { get; private set; }

    public Resource? GetRes() => mRes;

    public void SetRes(Resource res)
    {
        if (res == mRes)
            return;

        if (mRes != null)
            Logger.LogError($"set res {mRes.Path} {res.Path}");

        // The new one first: both may need the same bundle.
        res.Retain();
        RemoveResource();
        State = ResourceRefState.Load;
        mRes = res;
    }

    public void RemoveResource()
    {
        State = ResourceRefState.Delete;
        mRes?.Release();
        mRes = null;
    }

    protected override void InitMono() => mAnimators = [.. Owner.Components.OfType<Animator>()];
    protected override void DestroyMono() => RemoveResource();

    public string GetPoolType() => mRes?.Path ?? "";
    public void InitPoolable(object? data) { }
    public void ResetPoolable(object? data) => Set(ResourceRefState.Load);
    public void Remove() => Set(ResourceRefState.Remove);
    public void Delete() => UtilGameObject.DestroySelf(Owner);

    void Set(ResourceRefState state)
    {
        State = state;
        foreach (var animator in mAnimators)
            animator.Enabled = state == ResourceRefState.Load;
    }
}
