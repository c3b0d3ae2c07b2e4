/*
 * Draws a general and the parts that hang on him. OnRenderInit sets his facing and listens for
 * events before there is a model; InitView then builds the components, of which later ones use
 * earlier ones. Each OnUpdate settles size, weapons and hit flash before the base class moves him.
 * Facing is not renewed per frame but set by calls such as FaceToTarget. While a
 * PVPComFlashToTarget runs, it overrides both his place and whom he looks at.
 */
namespace Brenk;

/// <summary>Shows a general. He looks at whom the rules tell him to.</summary>
public sealed partial class PVPRenderPlayer : PVPRenderBase
{
    /// <summary>Images are dark.</summary>
    static readonly Color CloneColor = Color.Black.WithAlpha(175 / 255f);

    static readonly ShaderData HitFlash = new()
    {
        ColFrom = Color.White.WithAlpha(0), ColTo = Color.White.WithAlpha(0.95f), PreInterval = 0.02f, SurInterval = 0.12f, Duration = 0.14f,
    };

    /// <summary>Seconds from one flash to the next.</summary>
    const float RestOfFlash = 0.15f;

    OtherShape? mShape;
    ModelScaler? mScaler;
    RenderCompShader? mColor;
    GeneralClips? mClips;
    /// <summary>
    /// Starts as true, so the first SetWeaponVisible call comes when a skill hides the weapons.
    /// </summary>
    bool mIsArmed = true;
    /// <summary>
    /// The HurtFrame seen at the last update; only a higher one sets off a flash.
    /// </summary>
    int mHurtFrame;

    public PVPEntityRole General => (PVPEntityRole)ComData;
    public RenderCompBattlePoint? ComBattlePoint { get; private set; }
    public RenderComAnimateBase? ComAnimation { get; private set; }

    /// <summary>What keeps to his head hangs here. It can be asked for once there is a model.</summary>
    public SceneObject Anchor { get; private set; } = null!;

    protected override ResourceRefType BodyType => ResourceRefType.RoleBody;
    protected override eModelShaderType ShaderType => eModelShaderType.PVP;

    bool IsClone => General.GetComp<PVPComClone>()?.CloneParent != null;

    /// <summary>As a lid he has the size of a lid.</summary>
    float Scale => General is { SheepStateCount: > 0, SheepData.SheepScale: > 0 and var size } ? size : General.Scale;

    // The bars and words over his head.
    partial void InitHud();

    protected override void OnRenderInit()
    {
        DefaultFace();
        var events = General.CheckAndAddComp<ComRenderEvent>();
        events.Register(ConstRenderEvent.OnChangeShape, shape => ChangeShape((RenderEventChangeShapeData)shape!));
        // mShape exists only after InitView, so an event that comes earlier changes nothing.
        events.Register(ConstRenderEvent.RecoverShape, by => mShape?.ChangeBack(by));
        events.Register(ConstRenderEvent.ForceFace, facing =>
        {
            // Acts only on a forced facing that brings its datas along, as the target is looked up
            // there.
            if (facing is FacingData { IsForcing: true, Data: { } datas } data)
                FaceToTarget(data.TargetID, datas);
        });
        if (General is PVPEntityReserve { AppearEffectID: not 0 } reserve)
            PVPController.Instance.CreateBattleEffectByCfgID(reserve.AppearEffectID, reserve, reserve, reserve.BaseData.Position);
    }

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        // Made first, because the anchor, shadow, state effects and pendant below are all given
        // these points.
        var points = ComBattlePoint = Comps.AddComponent(new RenderCompBattlePoint(model));
        Anchor = TopAnchor.Make(Owner, points);
        ShotModels.Prepare(General.SkillData);
        ComAnimation = new RenderComAnimateRole(model);
        mClips = Comps.AddComponent(new GeneralClips(General, ComAnimation));
        Comps.AddComponent(new RenderCompSkillEnergy(model, () => General.SkillEnergy));
        // The model's own radius, or 1 if it has no UnitLook, times his scale gives the size of
        // the shadow.
        var size = (model.GetInChildren<UnitLook>(inactive: true)?.Radius ?? 1) * General.Scale;
        var shadow = Comps.AddComponent(new ModelShadow(General, Owner, points, ConstString.ShadowPrefabBattle, size, isOnGround: true));
        Comps.AddComponent(new FallenSmoke(General, Owner, shadow, Smoke.OfSpirit));
        Comps.AddComponent(new StateEffects(General, Owner, points, () => Owner.LocalEuler));
        if (General.NormalSkill?.DamageFormula == eDamageFormula.IncreaseHpByHpPercent)
            Comps.AddComponent(new AngerPendant(General, points));
        mColor = Comps.AddComponent(new RenderCompShader(model, RestOfFlash));
        // Needs mColor from the line above. A colour that was set before the model came is shown
        // here, since ShowColor does nothing without mColor.
        ShowColor();
        mShape = Comps.AddComponent(new OtherShape(ChangeView));
        InitHud();
    }

    /// <summary>The colour of the last buff that has one.</summary>
    public void ShowColor()
    {
        mColor?.Show(General.ColorForce);
        // A clone is darkened only when the tint is fully transparent, so the colour of a buff
        // goes before the dark of an image.
        if (mColor is { Tint.A: 0 } && IsClone)
            mColor.Tint = CloneColor;
    }

    public override void OnUpdate()
    {
        // While ModelScaler is at work the size is left to it; otherwise it would be set back at
        // every update. Afterwards this line restores Scale, and it also picks up a change of
        // shape size.
        if (mScaler is not { IsScaling: true } && Owner.LocalScale.X != Scale)
            Owner.LocalScale = new Vector3(Scale);
        CheckWeapons();
        CheckHit();
        base.OnUpdate();
    }

    void CheckHit()
    {
        // Several hits between two updates give one flash.
        if (General.HurtFrame > mHurtFrame)
            mColor?.Play(HitFlash);
        mHurtFrame = General.HurtFrame;
    }

    void CheckWeapons()
    {
        // Asked at each update, but the loader is told only when the answer changes.
        var isArmed = !General.SkillData!.IsShouldHideWeapon(General.Now);
        if (isArmed != mIsArmed)
            Loader.SetWeaponVisible(isArmed);
        mIsArmed = isArmed;
    }

    /// <summary>He grows for a moment while he shows off a skill, as fast as the battle goes.</summary>
    public void Grow(PVPSkillBase skill)
    {
        // Added at the first skill and used again for later ones.
        mScaler ??= Owner.Add<ModelScaler>();
        // At battle speed 2 the pace is 0.5, so a growth of 0.4 seconds takes 0.2. A ScaleFactor
        // of 0 or less counts as 1, which leaves his size as it is.
        var pace = 1f / BattleModel.Instance.BattleSpeed;
        mScaler.OnDoScale(Scale, pace * skill.ScaleTimeToMax, pace * skill.ScaleTimeToMin, pace * skill.ScaleDuration, skill.ScaleFactor > 0 ? skill.ScaleFactor : 1);
    }

    void ChangeShape(RenderEventChangeShapeData shape)
    {
        // The change needs the present model to start from; without one it is only logged.
        if (View is { } own)
            mShape?.Change(own, UtilBattle.GetTowerPath(shape.resId), shape.By);
        else
            Logger.Log("变形异常");
    }

    // Some skills let him appear beside his target for a while.

    PVPComFlashToTarget? Flash => General.GetComp<PVPComFlashToTarget>() is { IsNeedCheck: true } flash ? flash : null;

    /// <summary>
    /// The end is not included: from 10 to 14 he is away at 10 and 13, and back at 14.
    /// </summary>
    bool IsAway(PVPComFlashToTarget flash) => flash.StartTime <= General.Now && General.Now < flash.EndTime;

    protected override void UpdatePos()
    {
        // Before the start, or without a flash to check, he stands where the rules have him.
        if (Flash is not { } flash || General.Now < flash.StartTime)
        {
            base.UpdatePos();
            return;
        }

        if (!IsAway(flash))
        {
            // Ends the flash: the Flash property gives null from now on, and he is back at his own
            // place in the same update.
            flash.IsNeedCheck = false;
            base.UpdatePos();
            return;
        }

        // TargetId also serves as the mark that the jump is still to be made. It is set to 0 after
        // the place has been worked out, so later updates leave him standing there even if the
        // target moves.
        if (flash.TargetId != 0)
        {
            flash.FlashTargetPos = flash.GetFlashTargetPointAndInitLookPoint(General, PVPController.Instance.DatasInstance);
            flash.TargetId = 0;
            Owner.LocalPosition = flash.FlashTargetPos;
            Face(Owner, flash.LookPos);
        }
    }

    /// <summary>
    /// Empty on purpose of the design: the base class would turn him to NextTargetPos at each
    /// update and override FaceToTarget.
    /// </summary>
    protected override void UpdateRotation() { }

    public void DefaultFace() => Owner.LocalEuler = General.Side == eBattleSide.Attack ? ConstPVP.AttackRotation : ConstPVP.DefenseRotation;

    /// <summary>Looks at one of the others, and without one as his side stands.</summary>
    public void FaceToTarget(int targetId, PVPDatas datas)
    {
        // During a flash he keeps to LookPos, whatever target is asked for. A target on his own
        // side, himself included, leaves his facing unchanged.
        if (Flash is { } flash && IsAway(flash))
            Face(Owner, flash.LookPos);
        else if (datas.Get(targetId) is not { } target)
            DefaultFace();
        else if (target.Side != General.Side)
            Face(Owner, target.BaseData.GetRenderPos());
    }
}
