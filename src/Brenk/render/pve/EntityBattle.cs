using Brenk.Render;

namespace Brenk;

/// <summary>
/// Shows one entity of the battle against guests. It has an object of its own, below which the model hangs as soon as it
/// is loaded, and copies what has changed whenever the battle says so.
/// </summary>
public abstract class EntityBattle : SBehaviour
{
    ComModelResLoader? mLoader;
    bool mIsDelete;

    public AttributeEntity ComAttribute { get; private set; } = null!;

    /// <summary>The model; null until it is loaded.</summary>
    public SceneObject? View { get; private set; }

    /// <summary>What the view consists of beside its model.</summary>
    protected RenderEntity Comps { get; } = new();

    public RenderComAnimateBase? ComAnimation { get; protected set; }

    /// <summary>Guests alone flash.</summary>
    public RenderCompShader? ComAlterColor { get; private set; }
    protected RenderComLayer? Layer { get; private set; }

    protected bool IsGone => IsDestroyed || mIsDelete;

    /// <summary>In whose light the model stands; none for those that bring their own look.</summary>
    protected virtual eModelShaderType ShaderType => eModelShaderType.NULL;

    /// <summary>Begins to show an entity.</summary>
    public void Bind(AttributeEntity entity)
    {
        ComAttribute = entity;
        Owner.Position = entity.PosCurrent;
        var loader = mLoader = new ComModelResLoader(ShaderType);
        loader.Callback = OnModel;
        loader.SetCheckDirty(() => !IsGone);
        loader.AddBaseAssets(entity.FormatViewAssetPath, entity.PosCurrent);
        if (entity is AttributeTower tower)
        {
            loader.BodyType = ResourceRefType.RoleBody;
            loader.AddParts(tower.WeaponDict);
            loader.AddParts(tower.DecorationDict);
        }

        if (entity.FormatViewAssetPath != "")
            loader.StartLoad();
    }

    void OnModel(SceneObject model)
    {
        if (IsGone)
            return;

        View = model;
        InitView(model);
        ComAttribute.IsFinishRender = true;
        OnFrame();
        CheckStill();
    }

    /// <summary>The model is there.</summary>
    protected virtual void InitView(SceneObject model)
    {
        model.SetParent(Owner, keepWorld: false);
        model.LocalPosition = Vector3.Zero;
        UpdatePos();
        model.Active = true;
        Comps.AddComponent(new Standstill(Owner));
        Layer = Comps.AddComponent(new RenderComLayer(model));
        if (ComAttribute is AttributeEnemy)
        {
            ComAlterColor = Comps.AddComponent(new RenderCompShader(model));
            ComAlterColor.Show(ComAttribute.ColorForce);
        }

        if (ComAttribute.NeedSetViewAsFxLayer)
            Owner.SetLayers(ConstLayer.FxLayer);
    }

    /// <summary>Another model takes the place of the last one.</summary>
    protected void ChangeView(SceneObject model)
    {
        View = model;
        Comps.InitView(model);
        CheckStill();
    }

    /// <summary>Something about the entity has changed.</summary>
    public virtual void OnFrame()
    {
        UpdateRotation();
        UpdatePos();
        Comps.OnFrame();
    }

    protected virtual void UpdatePos() => Owner.LocalPosition = ComAttribute.PosCurrent;
    protected virtual void UpdateRotation() => ForceLookAt(ComAttribute.PosDst);
    protected virtual void UpdateVisible() => Owner.Active = ComAttribute.GetVisible();

    /// <summary>Stands still with the battle, but for him whose trick is shown off.</summary>
    public void CheckStill() => Comps.SetStill(BattleProxy.Instance.IsPause && !IsShownOff);

    protected virtual bool IsShownOff => SkillMgr.IsSkillPause && ComAttribute.MaskSkillId != 0;

    /// <summary>Turns the model about the upright axis.</summary>
    public void ForceLookAt(Vector3 target) => Face(View, target);

    protected static void Face(SceneObject? what, Vector3 target)
    {
        if (what.IsAlive() && Vec.FlatDistance(what.Position, target) > 0.001f)
            what.LookAt(target with { Y = what.Position.Y });
    }

    /// <summary>Which way it looks, for effects that look with it.</summary>
    public virtual Vector3 ViewEuler() => View?.LocalEuler ?? Vector3.UnitZ;

    public virtual void SetLayer(int layer) => Layer?.SetLayer(layer);
    public virtual void RestoreLayer() => Layer?.SetInitLayer();

    // A trick is being aimed at it, or no longer.
    public virtual void OnActiveSkillSelectMe() { }
    public virtual void OnActiveSkillDeSelectMe() { }

    /// <summary>The entity has gone. The model goes back as it was made.</summary>
    public virtual void Delete()
    {
        if (mIsDelete)
            return;

        mIsDelete = true;
        Comps.Clear();
        mLoader?.Clear();
        View = null;
        Owner.Destroy();
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
