namespace Brenk;

/// <summary>Lets a model be drawn on another layer for a while. Changes are counted: it comes back with the last one undone.</summary>
public sealed class RenderComLayer
{
    const int Elsewhere = -1;

    readonly SceneObject mModel;
    readonly List<Renderer> mRender;
    readonly int mOwnLayer;
    int mRestLayer;
    int mChanges;

    public RenderComLayer(SceneObject model)
    {
        mModel = model;
        mRender = model.GetAllInChildren<Renderer>(inactive: true);
        mOwnLayer = mRestLayer = CurrentLayer = model.Layer;
    }

    public int CurrentLayer { get; private set; }

    /// <summary>Where it is from now on, unless changed.</summary>
    public void InitLayer(int layer)
    {
        mRestLayer = layer;
        Apply(layer);
    }

    public void SetLayer(int layer)
    {
        mChanges++;
        Apply(layer);
    }

    /// <summary>Undoes one change.</summary>
    public void SetInitLayer()
    {
        if (mChanges > 0 && --mChanges == 0)
            Apply(mRestLayer);
    }

    /// <summary>Leaves the model as it was made.</summary>
    public void Clear()
    {
        (mChanges, CurrentLayer) = (0, Elsewhere);      // others may have changed it, too
        Apply(mOwnLayer);
    }

    void Apply(int layer)
    {
        if (layer == CurrentLayer)
            return;

        CurrentLayer = layer;
        if (mModel.IsAlive())
            mModel.Layer = layer;
        foreach (var renderer in mRender)
        {
            if (renderer.IsAlive())
                renderer.Owner.Layer = layer;
        }
    }
}
