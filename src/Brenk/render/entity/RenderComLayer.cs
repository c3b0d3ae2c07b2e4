namespace Brenk;

/// <summary>Lets a model be drawn on another layer for a while. Changes are counted: it comes back with the last one undone.</summary>
public sealed class RenderComLayer : RenderComp
{
    const int Elsewhere = -1;

    readonly List<Renderer> mRender = [];
    SceneObject mModel;
    int mOwnLayer;
    int? mRestLayer;
    int mChanges;

    public RenderComLayer(SceneObject model)
    {
        mModel = model;
        Bind(model);
        CurrentLayer = mOwnLayer;
    }

    public int CurrentLayer { get; private set; }
    int RestLayer => mRestLayer ?? mOwnLayer;

    void Bind(SceneObject model)
    {
        (mModel, mOwnLayer) = (model, model.Layer);
        model.GetAllInChildren(inactive: true, mRender);
    }

    /// <summary>The last one goes back to where it was made for.</summary>
    public override void InitView(SceneObject model)
    {
        var layer = CurrentLayer;
        Apply(mOwnLayer);
        Bind(model);
        CurrentLayer = mOwnLayer;
        Apply(mChanges > 0 ? layer : RestLayer);
    }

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
            Apply(RestLayer);
    }

    public override void SetLit(bool isLit)
    {
        if (isLit)
            SetLayer(ConstLayer.FxLayer);
        else
            SetInitLayer();
    }

    /// <summary>Leaves the model as it was made.</summary>
    public override void Clear()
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
