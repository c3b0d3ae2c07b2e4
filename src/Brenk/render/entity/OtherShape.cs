namespace Brenk;

/// <summary>
/// Another model in the place of the own one, for a while. The view is told which of them to show. Several may want one:
/// the first is obeyed as long as it does, then the next.
/// </summary>
public sealed class OtherShape(Action<SceneObject> show) : RenderComp
{
    readonly List<(object? By, string Path)> mWishes = [];
    SceneObject? mOwn;
    SceneObject? mOther;

    /// <summary>Counts the changes: what was asked for before the last one comes too late.</summary>
    int mChange;

    /// <summary>Who wants it has one wish at a time.</summary>
    /// <param name="view">What is seen now.</param>
    public void Change(SceneObject view, string path, object? by = null)
    {
        if (mWishes.Exists(wish => wish.By == by))
            return;

        mWishes.Add((by, path));
        if (mWishes.Count > 1)
            return;

        mOwn = view;
        PutOn(path);
    }

    /// <summary>Whoever wanted it doesn't any more.</summary>
    public void ChangeBack(object? by = null)
    {
        var place = mWishes.FindIndex(wish => wish.By == by);
        if (place < 0)
            return;

        mWishes.RemoveAt(place);
        if (mWishes.Count == 0)
            TakeOff();
        else if (place == 0)
            PutOn(mWishes[0].Path);
    }

    void PutOn(string path)
    {
        var (own, change) = (mOwn!, ++mChange);
        ModelPoolMgr.Instance.LoadWithInitPos(path, own.Position, ResourceRefType.Effect, (model, _) =>
        {
            model.SetParent(own.Parent, keepWorld: true);
            model.LocalScale = Vector3.One;     // as large as whoever wears it, and not as the last one did
            model.Rotation = own.Rotation;
            Wear(model);
        }, () => change == mChange && own.IsAlive(), () => Wear(null));
    }

    void TakeOff()
    {
        mChange++;
        Wear(null);
        mOwn = null;
    }

    /// <summary>Null: the own one.</summary>
    void Wear(SceneObject? other)
    {
        var last = mOther;
        mOther = other;
        if (last == other)
            return;

        if ((other ?? mOwn).OrNull() is { } model)
        {
            model.Active = true;
            show(model);
            (last ?? mOwn).OrNull()?.Active = false;
        }

        if (last.IsAlive())
            ModelPoolMgr.Instance.UnLoad(last);
    }

    public override void Clear()
    {
        mWishes.Clear();
        TakeOff();
    }
}
