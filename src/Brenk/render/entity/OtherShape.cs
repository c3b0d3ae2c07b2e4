namespace Brenk;

/// <summary>Another model in the place of the own one, for a while. The view is told which of them to show.</summary>
public sealed class OtherShape(Action<SceneObject> show) : RenderComp
{
    SceneObject? mOwn;
    SceneObject? mOther;

    /// <summary>Counts the changes: what was asked for before the last one comes too late.</summary>
    int mChange;

    /// <summary>Whoever has another shape already keeps it.</summary>
    public void Change(SceneObject own, string path)
    {
        if (mOwn != null)
            return;

        mOwn = own;
        var change = ++mChange;
        ModelPoolMgr.Instance.LoadWithInitPos(path, own.Position, ResourceRefType.Effect, (model, _) =>
        {
            mOther = model;
            model.SetParent(own.Parent, keepWorld: true);
            model.LocalScale = Vector3.One;     // as large as whoever wears it, and not as the last one did
            model.Rotation = own.Rotation;
            Show(model, own);
        }, () => change == mChange && own.IsAlive());
    }

    public void ChangeBack()
    {
        mChange++;
        var (own, other) = (mOwn, mOther);
        (mOwn, mOther) = (null, null);
        if (!other.IsAlive())
            return;

        if (own.IsAlive())
            Show(own, other);
        ModelPoolMgr.Instance.UnLoad(other);
    }

    void Show(SceneObject model, SceneObject last)
    {
        model.Active = true;
        show(model);
        last.Active = false;
    }

    public override void Clear() => ChangeBack();
}
