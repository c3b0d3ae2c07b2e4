/*
 * Keeps the data of a sheep state and switches an entity into it and back. InitSheepData has to
 * come first, since TurnSheep and RestoreShape read the effect ids that it stores. Nothing here
 * compares the end frame or the hit count: the state lasts until RestoreShape is called.
 */
namespace Brenk;

/// <summary>Turns somebody into a sheep for a while.</summary>
public sealed class ComSheep : ICom
{
    public int StateEndFrame { get; set; }
    public int ModelId { get; private set; }
    public int SheepScale { get; private set; }

    /// <summary>A hit turns it back.</summary>
    public bool IsHitTurnBack { get; private set; }
    public int HitCount { get; set; }

    int mTurnSheepFx;
    int mTurnBackFx;

    public void InitSheepData(int resId, float duration, bool checkHit, int turnSheepFx, int turnBackFx, int scale)
    {
        ModelId = resId;
        // A frame of the battle, not a length: begun at frame 100 for 30 frames, it is 130.
        StateEndFrame = BattleModel.Instance.Now + UtilBattle.GetFrameByTime(duration);
        IsHitTurnBack = checkHit;
        mTurnSheepFx = turnSheepFx;
        mTurnBackFx = turnBackFx;
        SheepScale = scale;
        HitCount = 0;
    }

    public void TurnSheep(AttributeEntity entity)
    {
        // Set before the trigger goes out, so its listeners already find the new state.
        entity.IsInSheepState = true;
        entity.SendTrigger<TriggerChangeShape>();
        if (mTurnSheepFx != 0)
            UtilEffect.CreateEffectForAttr(mTurnSheepFx, entity);
    }

    public void RestoreShape(AttributeEntity entity)
    {
        entity.IsInSheepState = false;          // the own model comes back in its own size
        entity.SendTrigger<TriggerShapeChangeBack>();
        if (mTurnBackFx != 0)
            UtilEffect.CreateEffectForAttr(mTurnBackFx, entity);
    }

    protected override void OnDispose()
    {
        StateEndFrame = 0;
        ModelId = 0;
        SheepScale = 0;
        IsHitTurnBack = false;
        HitCount = 0;
        mTurnSheepFx = 0;
        mTurnBackFx = 0;
    }
}
