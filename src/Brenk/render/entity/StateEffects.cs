/*
 * Shows the effect that belongs to the entity's animation state. OnFrame compares its id with
 * mCurrent, hides the last effect, shows or loads the next, and moves it to its point in each
 * frame. Loaded effects stay in mEffects by id until Clear unloads them to the pool.
 */
namespace Brenk;

/// <summary>Each state of an entity may have an effect at a point of its model. It is loaded once and then comes and goes with its state.</summary>
public sealed class StateEffects(AttributeBase entity, SceneObject node, RenderCompBattlePoint points, Func<Vector3> facing) : RenderComp
{
    readonly Dictionary<int, SceneObject> mEffects = [];
    int mCurrent;
    bool mIsGone;

    public override void OnFrame()
    {
        if (entity.GetComp<ComRenderAnimEffect>() is not { } effects)
            return;

        var id = effects.GetData(entity.AnimationState);
        if (id != mCurrent)
        {
            if (mEffects.GetValueOrDefault(mCurrent) is { } last)
                last.Active = false;
            mCurrent = id;
            if (mEffects.GetValueOrDefault(id) is { } next)
                next.Active = true;
            else if (id != 0)
                Load(id);
        }

        if (mEffects.GetValueOrDefault(id) is { } shown)
            Place(shown, id);
    }

    void Load(int id) => ModelPoolMgr.Instance.LoadWithInitPos(UtilBattle.GetEffectPath(id), node.Position, ResourceRefType.Effect, (effect, _) =>
    {
        mEffects[id] = effect;
        effect.SetParent(node, keepWorld: true);
        // The state may have changed during the load, so the effect stays hidden unless its id is
        // still the current one.
        effect.Active = id == mCurrent;
        Light(effect);
        Place(effect, id);
    }, () => !mIsGone && !mEffects.ContainsKey(id));

    void Place(SceneObject effect, int id)
    {
        // Without a row the point is 0, which RenderCompBattlePoint never fills, so the effect
        // sits at the node itself.
        var point = (eHangingPoint)(ConfigMgr.GetEffectConfig().GetItem(id)?.point ?? 0);
        effect.Position = (points[point] ?? node).Position;
        effect.Euler = facing();
    }

    public override void SetLit(bool isLit)
    {
        base.SetLit(isLit);
        foreach (var effect in mEffects.Values)
            Light(effect);
    }

    public override void Clear()
    {
        mIsGone = true;
        foreach (var effect in mEffects.Values)
        {
            if (effect.IsAlive())
                ModelPoolMgr.Instance.UnLoad(effect);
        }

        mEffects.Clear();
    }
}
