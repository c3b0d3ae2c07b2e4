using Brenk.Render;

namespace Brenk;

/// <summary>
/// Shows one entity. It has an object of its own, below which the model hangs as soon as it is loaded. The views of both
/// battles begin here.
/// </summary>
public abstract class ModelView : SBehaviour
{
    bool mIsDelete;

    /// <summary>The model; null until it is loaded.</summary>
    public SceneObject? View { get; private set; }

    /// <summary>What the view consists of beside its model.</summary>
    protected RenderEntity Comps { get; } = new();
    protected RenderComLayer? Layer { get; private set; }
    protected bool IsGone => IsDestroyed || mIsDelete;

    /// <summary>In whose light the model stands; none for those that bring their own look.</summary>
    protected virtual eModelShaderType ShaderType => eModelShaderType.NULL;

    /// <summary>Puts the model together. Whatever hangs on it has to be told before it is asked for.</summary>
    protected ComModelResLoader Loader => field ??= new ComModelResLoader(ShaderType);

    protected void Load(string path, Vector3 place)
    {
        if (path == "")
            return;

        Loader.Callback = OnModel;
        Loader.SetCheckDirty(() => !IsGone);
        Loader.AddBaseAssets(path, place);
        Loader.StartLoad();
    }

    void OnModel(SceneObject model)
    {
        if (IsGone)
            return;

        View = model;
        InitView(model);
        OnShown();
    }

    /// <summary>The model is there.</summary>
    protected virtual void InitView(SceneObject model)
    {
        model.SetParent(Owner, keepWorld: false);
        model.LocalPosition = Vector3.Zero;
        model.Active = true;
        Comps.AddComponent(new Standstill(Owner));
        Layer = Comps.AddComponent(new RenderComLayer(model));
    }

    /// <summary>It has all that belongs to it, and is seen from now on.</summary>
    protected abstract void OnShown();

    /// <summary>Another model takes the place of the last one.</summary>
    protected virtual void ChangeView(SceneObject model)
    {
        View = model;
        Comps.InitView(model);
    }

    /// <summary>Turns something about the upright axis.</summary>
    protected static void Face(SceneObject? what, Vector3 target)
    {
        if (what.IsAlive() && Vec.FlatDistance(what.Position, target) > 0.001f)
            what.LookAt(target with { Y = what.Position.Y });
    }

    /// <summary>The entity has gone. The model goes back as it was made.</summary>
    public virtual void Delete()
    {
        if (mIsDelete)
            return;

        mIsDelete = true;
        Comps.Clear();
        Loader.Clear();
        View = null;
        Owner.Destroy();
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
