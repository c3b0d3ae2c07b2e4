namespace Brenk;

/// <summary>All that one view consists of. They have their turn in the order in which they came, and go the other way round.</summary>
public sealed class RenderEntity
{
    readonly List<RenderComp> mComps = [];

    public T AddComponent<T>(T comp) where T : RenderComp
    {
        mComps.Add(comp);
        return comp;
    }

    public void InitView(SceneObject model)
    {
        foreach (var comp in mComps)
            comp.InitView(model);
    }

    public void OnFrame()
    {
        foreach (var comp in mComps)
            comp.OnFrame();
    }

    public void SetStill(bool isStill)
    {
        foreach (var comp in mComps)
            comp.SetStill(isStill);
    }

    public void SetLit(bool isLit)
    {
        foreach (var comp in mComps)
            comp.SetLit(isLit);
    }

    /// <summary>One that goes before the others.</summary>
    public void Remove(RenderComp comp)
    {
        if (mComps.Remove(comp))
            comp.Clear();
    }

    public void Clear()
    {
        for (var i = mComps.Count - 1; i >= 0; i--)
            mComps[i].Clear();
        mComps.Clear();
    }
}
