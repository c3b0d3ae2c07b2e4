namespace Brenk;

/// <summary>An effect that hangs on an entity for some seconds, and may hide its body meanwhile.</summary>
public sealed class PVEEffect : SBehaviour
{
    EntityRef<AttributeEntity> mEntity;
    SceneObject? mHidden;
    Resource? mRes;
    bool mIsHanging;

    public int EffectId { get; private set; }
    public float FinishTime { get; private set; } = 2;
    public bool IsHide { get; private set; }

    public static PVEEffect AddEffectId(int effectId, AttributeEntity entity, float time, bool IsHideSelf)
    {
        var effect = new SceneObject("PVEEffect", SceneRoot.Instance.GetRoot(RootTag.Effect)).Add<PVEEffect>();
        (effect.EffectId, effect.FinishTime, effect.IsHide) = (effectId, time, IsHideSelf);
        effect.mEntity = new EntityRef<AttributeEntity>(entity);
        return effect;
    }

    protected override void InitMono() { }

    // It waits for the model of its entity, but not for one that is gone.
    protected override void Update(float seconds)
    {
        if (mEntity.Value is not { IsDeleteFun: false } entity)
            Owner.Destroy();
        else if (!mIsHanging && entity.IsFinishRender)
            Hang(entity);
    }

    void Hang(AttributeEntity entity)
    {
        if (ConfigMgr.GetEffectConfig().GetItem(EffectId) is not { } row)
        {
            Owner.Destroy();
            return;
        }

        // Nor does it hang on what cannot be seen yet.
        if (PveStage.Views.GetPointTransform((eHangingPoint)row.point, entity) is not { ActiveInHierarchy: true } point)
            return;

        mIsHanging = true;
        Owner.SetParent(point, keepWorld: false);
        GameMgr.Loader.LoadAsyncAsset(UtilBattle.GetEffectPath(EffectId), (res, _) => Show(res));
        if (IsHide && PveStage.Views.GetPointTransform(eHangingPoint.Turn, entity) is { } body)
        {
            mHidden = body;
            body.Active = false;
        }

        CallLater(Owner.Destroy, FinishTime);
    }

    void Show(Resource res)
    {
        if (IsDestroyed || res.Prefab is not { } template)
            return;

        mRes = res;
        res.Retain();
        UtilGameObject.Clone(template, null, Owner);
    }

    // The model may have gone back to its pool: the next one to use it wants it whole.
    protected override void OnDisable() => Owner.Destroy();

    protected override void DestroyMono()
    {
        if (mHidden.IsAlive())
            mHidden.Active = true;
        mRes?.Release();
    }
}
