/*
 * Swaps the unit's model for another and back, and shows the effect that belongs to its animation
 * state. OnChangeShape hides the unit's own model and keeps it until RecoverShape returns the
 * borrowed one to the pool; both go through ChangeView. State effects are cached by id and only
 * hidden when the state changes. Models may arrive after the unit has moved on, so each load
 * carries a condition that looks at the fields again.
 */
namespace Brenk;

// Another model in its place, and effects that belong to what it does.
public abstract partial class EntityAttacker
{
    readonly Dictionary<int, SceneObject> mStateEffects = [];
    /// <summary>
    /// Set from the request for another shape until RecoverShape, so it also tells that a change is
    /// under way while mOtherModel is still null.
    /// </summary>
    SceneObject? mOwnModel;
    SceneObject? mOtherModel;
    int mStateEffect;

    public void OnChangeShape(int resId)
    {
        // A second change is ignored until RecoverShape, even for another resId.
        if (mOwnModel != null || View is not { } own)
            return;

        mOwnModel = own;
        var path = ComAttribute.Category == eEntityCategory.Tower ? UtilBattle.GetTowerPath(resId) : UtilBattle.GetRolePath(resId);
        // The condition at the end fails if the view has gone, or if RecoverShape has emptied
        // mOwnModel before the model came.
        ModelPoolMgr.Instance.LoadWithInitPos(path, own.Position, ResourceRefType.Effect, (model, _) =>
        {
            mOtherModel = model;
            own.Active = false;         // it was seen until now
            model.SetParent(own.Parent, keepWorld: true);
            model.Rotation = own.Rotation;
            ChangeView(model);
        }, () => !IsGone && mOwnModel == own && mOtherModel == null);
    }

    public virtual void RecoverShape()
    {
        // The borrowed model is stripped of tweens and scale before the pool gets it. If it has
        // not arrived yet, this step is skipped and the unit's own model is still put back.
        if (mOtherModel.IsAlive())
        {
            GiveUp(mOtherModel);
            ModelPoolMgr.Instance.UnLoad(mOtherModel);
        }

        mOtherModel = null;
        if (!mOwnModel.IsAlive())
            return;

        ChangeView(mOwnModel);
        mOwnModel = null;
    }

    /// <summary>Nothing of this unit moves a model that is somebody else's soon.</summary>
    static void GiveUp(SceneObject model)
    {
        Tween.KillAll(model);
        model.LocalScale = Vector3.One;
    }

    protected virtual void ChangeView(SceneObject model)
    {
        View = model;
        model.Active = true;
        // The state is the same as before the swap, so without this request UpdateAnimation would
        // start no clip on the new model.
        ComAttribute.IsClearAnimation = true;
        ComAnimation?.ResetAnimation(model);
        ComBattlePoint?.InitView(model);
    }

    /// <summary>Each state may have an effect at a point of the model. It is loaded once and then comes and goes with its state.</summary>
    void UpdateStateEffect()
    {
        if (ComAttribute.GetComp<ComRenderAnimEffect>() is not { } effects)
            return;

        var id = effects.GetData(ComAttribute.AnimationState);
        if (id != mStateEffect)
        {
            Show(mStateEffects.GetValueOrDefault(mStateEffect), false);
            mStateEffect = id;
            if (id != 0 && !mStateEffects.ContainsKey(id))
                LoadStateEffect(id);
        }

        // Nothing to place for id 0 or while the effect is still loading. Otherwise it is placed
        // anew on each call, so it follows its point.
        if (mStateEffects.GetValueOrDefault(id) is not { } shown)
            return;

        Show(shown, true);
        PlaceStateEffect(shown, id);
    }

    /// <summary>
    /// If the state goes from A to B and back before A's effect has arrived, A is loaded twice; the
    /// condition lets only the first be kept. An effect whose state has passed meanwhile arrives
    /// hidden.
    /// </summary>
    void LoadStateEffect(int id) => ModelPoolMgr.Instance.LoadWithInitPos(UtilBattle.GetEffectPath(id), Owner.Position, ResourceRefType.Effect, (effect, _) =>
    {
        mStateEffects[id] = effect;
        effect.SetParent(Owner, keepWorld: true);
        effect.Active = id == mStateEffect;
        PlaceStateEffect(effect, id);
    }, () => !IsGone && !mStateEffects.ContainsKey(id));

    void PlaceStateEffect(SceneObject effect, int id)
    {
        var point = (eHangingPoint)(ConfigMgr.GetEffectConfig().GetItem(id)?.point ?? 0);
        effect.Position = Stage.Current.Point(ComAttribute, point);
        effect.LocalEuler = ViewEuler();
    }

    void ClearStateEffects()
    {
        foreach (var effect in mStateEffects.Values)
        {
            if (effect.IsAlive())
                ModelPoolMgr.Instance.UnLoad(effect);
        }

        mStateEffects.Clear();
    }
}
