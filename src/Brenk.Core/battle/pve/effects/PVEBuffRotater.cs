/*
 * Takes turns showing the buff effects on one entity, so that one at a time is visible.
 * AddBuffEffect and RemoveBuffEffect count the users of each effect id, and UpdateBuffEffect,
 * called again and again, drops what is no longer used and moves to the next. The dictionary holds
 * the effects and their counts, while the list holds the order of turns. Whenever mCurrentEffectId
 * is not 0, it is the first entry of that list.
 */
namespace Brenk;

/// <summary>Shows the effects of several buffs one after the other, not on top of each other.</summary>
public sealed class PVEBuffRotater
{
    const int FramesEach = 30;

    /// <summary>An effect outlives its last buff by so much: often the next one follows at once.</summary>
    const int FramesToKeep = 3;

    sealed class Shown
    {
        public EntityRef<AttributeEffect> Effect;
        public int Users;
        public int LeftAt = InUse;
    }

    const int InUse = -1;

    readonly Dictionary<int, Shown> mEffects = [];

    // The first one can be seen.
    readonly List<int> mOrder = [];
    /// <summary>
    /// 0 means that nothing is chosen yet; AddBuffEffect turns away id 0, so it cannot clash with
    /// an effect.
    /// </summary>
    int mCurrentEffectId;
    int mLastFxFrame;

    static int Now => BattleModel.Instance.Now;

    public void AddBuffEffect(int effectId, AttributeEntity? attacker, AttributeEntity? defense)
    {
        if (effectId == 0 || defense == null)
            return;

        if (!mEffects.TryGetValue(effectId, out var shown))
            mEffects[effectId] = shown = new Shown();
        shown.Users++;
        shown.LeftAt = InUse;
        // An effect still alive from an earlier buff is kept and its ending called off. If it is
        // gone, or could not be made before, a new one is tried.
        if (shown.Effect.Value is { } effect)
        {
            effect.SetAsNotDisapear();
        }
        else
        {
            shown.Effect = new(UtilEffect.CreateBuffEffect(effectId, attacker, defense));
            // Makes the next update choose at once instead of waiting out the turn, so the new
            // effect is hidden if it is not first in line.
            mCurrentEffectId = 0;
        }

        if (!mOrder.Contains(effectId))
            mOrder.Add(effectId);
    }

    /// <summary>For whoever hunts a fault.</summary>
    public string BuffEffectStr() => "buff 特效" + string.Concat(mEffects.Keys.Select(id => $"ID {id}  "));

    public void RemoveBuffEffect(int effectId)
    {
        if (effectId == 0)
            return;

        // Removing more often than adding is logged, and the count does not fall below 0.
        if (!mEffects.TryGetValue(effectId, out var shown) || shown.Users == 0)
            Logger.LogError($"特效不存在{effectId}");
        else if (--shown.Users == 0)
            shown.LeftAt = Now;
    }

    public void UpdateBuffEffect()
    {
        DropOne();
        // A turn ends when more than 30 frames have passed: begun at frame 100, it gives way at
        // 131.
        if (mOrder.Count == 0 || mCurrentEffectId != 0 && Now - mLastFxFrame <= FramesEach)
            return;

        if (mCurrentEffectId != 0)
        {
            // Moves the first to the back: [7, 9] with 7 showing becomes [9, 7], and 9 is next. A
            // lone effect simply gets another turn.
            mOrder.RemoveAt(0);
            mOrder.Add(mCurrentEffectId);
        }

        mLastFxFrame = Now;
        mCurrentEffectId = mOrder[0];
        foreach (var (id, shown) in mEffects)
        {
            if (shown.Effect.Value is { IsDeleteFun: false } effect)
                effect.SetVisible(id == mCurrentEffectId);
        }
    }

    void DropOne()
    {
        foreach (var (id, shown) in mEffects)
        {
            // Left at frame 100, an effect is dropped at 104 at the earliest; a buff added before
            // then sets LeftAt back to InUse and saves it.
            if (shown.LeftAt == InUse || Now - shown.LeftAt <= FramesToKeep)
                continue;

            shown.Effect.Value?.ClearDisappearTime();
            mEffects.Remove(id);
            mOrder.Remove(id);
            if (mCurrentEffectId == id)
                mCurrentEffectId = 0;
            // One per call: the loop stops here, right after changing the dictionary it walks.
            // Others that are due wait for later updates.
            return;
        }
    }

    public void ForceClearBuffEffect()
    {
        foreach (var shown in mEffects.Values)
            shown.Effect.Value?.ClearDisappearTime();
        mEffects.Clear();
        mOrder.Clear();
        mCurrentEffectId = 0;
    }
}
