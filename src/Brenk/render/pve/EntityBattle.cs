namespace Brenk;

/// <summary>Shows one entity of the battle against guests, and copies what has changed whenever the battle says so.</summary>
public abstract class EntityBattle : ModelView
{
    public AttributeEntity ComAttribute { get; private set; } = null!;
    public RenderComAnimateBase? ComAnimation { get; protected set; }

    /// <summary>Guests alone flash.</summary>
    public RenderCompShader? ComAlterColor { get; private set; }

    /// <summary>Seconds from one flash to the next.</summary>
    protected virtual float FlashRest => 0.15f;

    Flinch? mFlinch;

    /// <summary>Begins to show an entity.</summary>
    public void Bind(AttributeEntity entity)
    {
        ComAttribute = entity;
        Owner.Position = entity.PosCurrent;
        if (entity is AttributeTower tower)
        {
            Loader.BodyType = ResourceRefType.RoleBody;
            Loader.AddParts(tower.WeaponDict, tower.DecorationDict);
        }

        Load(entity.FormatViewAssetPath, entity.PosCurrent);
    }

    protected override void InitView(SceneObject model)
    {
        UpdatePos();
        base.InitView(model);
        if (ComAttribute is AttributeEnemy)
        {
            ComAlterColor = Comps.AddComponent(new RenderCompShader(model, FlashRest));
            ComAlterColor.Show(ComAttribute.ColorForce);
            mFlinch = Comps.AddComponent(new Flinch(model));
        }

        if (ComAttribute.NeedSetViewAsFxLayer)
            Owner.SetLayers(ConstLayer.FxLayer);
    }

    /// <summary>It is hit.</summary>
    public void Flash(ShaderData flash)
    {
        if (ComAlterColor?.Play(flash) == true)
            mFlinch?.Play();
    }

    protected override void OnShown()
    {
        ComAttribute.IsFinishRender = true;
        OnFrame();
        CheckStill();
    }

    protected override void ChangeView(SceneObject model)
    {
        base.ChangeView(model);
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

    /// <summary>Which way it looks, for effects that look with it.</summary>
    public virtual Vector3 ViewEuler() => View?.LocalEuler ?? Vector3.UnitZ;

    public virtual void SetLayer(int layer) => Layer?.SetLayer(layer);
    public virtual void RestoreLayer() => Layer?.SetInitLayer();

    /// <summary>For so long it is still seen when its entity has gone.</summary>
    internal virtual float SecondsToStay => 0;

    // That time begins, and is over without somebody else in its place.
    internal virtual void OnLeaving() { }
    internal virtual void OnLeft() { }

    // A trick is being aimed at it, or no longer.
    public virtual void OnActiveSkillSelectMe() { }
    public virtual void OnActiveSkillDeSelectMe() { }
}
