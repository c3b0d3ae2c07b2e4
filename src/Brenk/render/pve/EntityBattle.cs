using Brenk.Render;

namespace Brenk;

/// <summary>
/// Shows one entity of the battle against guests. It has an object of its own, below which the model hangs as soon as it
/// is loaded, and copies what has changed whenever the battle says so.
/// </summary>
public abstract partial class EntityBattle : SBehaviour
{
    const int FramesBetweenTips = 11;

    ComModelResLoader? mLoader;
    int mNextTip;
    bool mIsDelete;

    public AttributeEntity ComAttribute { get; private set; } = null!;

    /// <summary>The model; null until it is loaded.</summary>
    public SceneObject? View { get; protected set; }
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
    }

    /// <summary>The model is there.</summary>
    protected virtual void InitView(SceneObject model)
    {
        Layer = new RenderComLayer(model);
        model.SetParent(Owner, keepWorld: false);
        model.LocalPosition = Vector3.Zero;
        UpdatePos();
        model.Active = true;
        if (ComAttribute is AttributeEnemy)
            ComAlterColor = new RenderCompShader(model);
        if (ComAttribute.NeedSetViewAsFxLayer)
            Owner.SetLayers(ConstLayer.FxLayer);
    }

    /// <summary>Something about the entity has changed.</summary>
    public virtual void OnFrame()
    {
        UpdateRotation();
        UpdatePos();
    }

    protected virtual void UpdatePos() => Owner.LocalPosition = ComAttribute.PosCurrent;
    protected virtual void UpdateRotation() => ForceLookAt(ComAttribute.PosDst);
    protected virtual void UpdateVisible() => Owner.Active = ComAttribute.GetVisible();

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

    /// <summary>What buffs have to say comes one after the other.</summary>
    protected void CheckShowBuffTip()
    {
        var tips = ComAttribute.GetBuffTipList();
        if (tips.Count == 0 || BattleModel.Instance.Now < mNextTip)
            return;

        var tip = tips[0];
        tips.RemoveAt(0);
        mNextTip = BattleModel.Instance.Now + FramesBetweenTips;
        if (GameSettings.IsShowBattleText != 0)
            ShowBuffTip(tip.content, GetBuffTipPos());
    }

    partial void ShowBuffTip(string content, Vector3 at);
    protected virtual Vector3 GetBuffTipPos() => ComAttribute.PosCurrent;

    /// <summary>The entity has gone. The model goes back as it was made.</summary>
    public virtual void Delete()
    {
        if (mIsDelete)
            return;

        mIsDelete = true;
        Layer?.Clear();
        ComAlterColor?.Clear();
        ComAnimation?.ResetSpeed();
        mLoader?.Clear();
        View = null;
        Owner.Destroy();
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
