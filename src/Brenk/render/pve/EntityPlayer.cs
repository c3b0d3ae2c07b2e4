/*
 * Shows a walking guest, and through two small subclasses also standing boxes and passers-by.
 * InitView adds the components for size, height, smoke and bars to what EntityAttacker has built,
 * and HpType decides on bars, smoke and the pause between flashes. OnFrame settles what can be
 * seen before the base class updates the rest. The focus ring is shared by all views, so a guest
 * hands it back when it dies, is hidden or is deleted.
 */
namespace Brenk;

/// <summary>Shows a guest.</summary>
public class EntityPlayer : EntityAttacker
{
    /// <summary>How much is seen of somebody whom the towers don't see.</summary>
    const float Faint = 0.5f;

    /// <summary>
    /// Null until InitView has run, so layers and selection can be set earlier without reaching any
    /// bars.
    /// </summary>
    UnitBars? mBars;

    protected override bool IsShadowOnGround => true;
    protected override eModelShaderType ShaderType => eModelShaderType.PVE;

    /// <summary>What kind of bar it has.</summary>
    protected virtual eHpType HpType => (eHpType)((ComAttribute as AttributeEnemy)?.HpBarType ?? (int)eHpType.Hide);

    /// <summary>Somebody as large as the king would dazzle.</summary>
    protected override float FlashRest => HpType == eHpType.Boss ? 0.75f : base.FlashRest;

    Smoke Smoke => HpType switch
    {
        eHpType.Elite => Smoke.OfStrongGuest,
        eHpType.Boss => Smoke.OfKing,
        _ => Smoke.OfGuest,
    };

    protected override void InitView(SceneObject model)
    {
        // Has to come first: the base class makes the Shadow and Anchor that the components below
        // are given.
        base.InitView(model);
        Comps.AddComponent(new ModelSize(ComAttribute, model));
        Comps.AddComponent(new ModelHeight(ComAttribute, model));
        Comps.AddComponent(new LifeLink(ComAttribute));
        if (ComAttribute is AttributeWanderer wanderer)
            Comps.AddComponent(new AngryLook(wanderer, model));
        Comps.AddComponent(new FallenSmoke(ComAttribute, Owner, Shadow, Smoke));
        mBars = Comps.AddComponent(new UnitBars(ComAttribute, Anchor, HpType));
        if (ComAttribute.GetComp<ComForward>() is { BornFrames: >= 1 })
            ComAnimation?.Play(ConstString.Born);
    }

    public override void OnFrame()
    {
        UpdateVisible();
        if (View is { } model && ComAttribute is AttributeEnemy guest)
        {
            // Hides only the model; the node above it, with the bars, is governed by
            // UpdateVisible.
            model.Active = !guest.IsHideModel();
            // EntityBattle.InitView makes ComAlterColor for each AttributeEnemy, and the check
            // above lets only those through.
            ComAlterColor!.Alpha = guest.IsInvisible ? Faint : 1;
        }

        base.OnFrame();
        // The ring hangs on this guest's Anchor. Leave does nothing unless this view is the one
        // that carries it.
        if (ComAttribute.IsDead || !ComAttribute.GetVisible())
            PveStage.Views.Ring.Leave(this);
    }

    /// <summary>Only the part of the model that can turns.</summary>
    protected override void UpdateRotation() => Face(ComBattlePoint?.TurnGo, ComAttribute.PosDst);

    public override void DoTouch() => BattleController.Instance.OnSetFire(ComAttribute);

    // Its bars are lit with it.

    public override void SetLayer(int layer)
    {
        base.SetLayer(layer);
        // Takes the layer that is current after the base call, not the argument. Layer is only
        // read when there are bars.
        mBars?.SetLayer(Layer!.CurrentLayer);
    }

    public override void RestoreLayer()
    {
        base.RestoreLayer();
        mBars?.SetLayer(Layer!.CurrentLayer);
    }

    public override void OnActiveSkillSelectMe() => mBars?.Select(true);
    public override void OnActiveSkillDeSelectMe() => mBars?.Select(false);

    public override void Delete()
    {
        // Before the base call, so that the one ring is moved off the Anchor while this view still
        // has it.
        PveStage.Views.Ring.Leave(this);
        base.Delete();
    }
}

/// <summary>Shows what stands about: boxes, and guests that don't walk.</summary>
public sealed class EntityBox : EntityPlayer
{
    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        // Set once, since UpdateRotation is empty here and nothing turns the box towards PosDst.
        // Anything but an AttributeStanding gets zero angles.
        Owner.LocalEuler = (ComAttribute as AttributeStanding)?.InitedEulerAngles ?? Vector3.Zero;
        ComAttribute.ForceChangeAnimation(eAnimationState.Idle);
    }

    protected override void UpdateRotation() { }
}

/// <summary>Shows somebody who only passes by.</summary>
public sealed class EntityNpc : EntityPlayer
{
    /// <summary>
    /// Fixed, whatever the entity says, so passers-by get the smoke and flash pause of ordinary
    /// guests.
    /// </summary>
    protected override eHpType HpType => eHpType.NPC;
    public override void DoTouch() { }
}
