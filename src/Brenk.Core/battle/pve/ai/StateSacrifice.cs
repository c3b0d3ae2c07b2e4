/*
 * Leads an enemy through its sacrifice by the frames since SacrificeData.startFrame: 45 to rise
 * from startPos to endPos, 30 to hover, then a flight that gets faster until it reaches the
 * target. There the target gains a share of the enemy's health and the enemy gives up. All
 * progress is kept in SacrificeData, which End clears on arrival, on loss of the target and on
 * leaving the state.
 */
namespace Brenk;

/// <summary>Rises, hovers, and flies into another guest to give it its health.</summary>
public sealed class StateSacrifice() : State(new ActionIdle())
{
    const int FLOAT_UP_FRAMES = 45;
    const int FLOATING_FRAMES = 30;
    const int FlyEffect = 122402;
    const int HealEffect = 60103;
    const float Haste = 10;
    const float Arrived = 0.01f;             // squared

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => ((AttributeEnemy)attributeBase).SacrificeData.IsPromised;

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Execute(attributeBase, datas);
        var enemy = (AttributeEnemy)attributeBase;
        var gift = enemy.SacrificeData;
        // Looked up anew each frame. If the target is gone, the enemy gives up all the same, and
        // nobody is healed.
        if (datas.GetEntity(gift.targetId) is not { } target)
        {
            End(enemy, datas);
            return;
        }

        var time = datas.FrameCount - gift.startFrame;
        // After 9 frames the share is 9 / 45 = 0.2. The last step is 44 / 45, just short of
        // endPos.
        if (time < FLOAT_UP_FRAMES)
            datas.MoveTo(enemy, Vec.Lerp(gift.startPos, gift.endPos, (float)time / FLOAT_UP_FRAMES));
        else if (time == FLOAT_UP_FRAMES + FLOATING_FRAMES && gift.FlyFxId == 0)
            TakeOff(enemy, datas);
        else if (time > FLOAT_UP_FRAMES + FLOATING_FRAMES)
            Fly(enemy, target, datas);
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);

        // He may have been called back already, in the very frame of his end.
        if (Check(attributeBase, datas))
            End((AttributeEnemy)attributeBase, datas);
    }

    static void TakeOff(AttributeEnemy enemy, BattleDatas datas)
    {
        LetGo(enemy.SacrificeData.FloatFxId, datas);
        // Zero means no effect to LetGo, so End does not let go of this one again.
        enemy.SacrificeData.FloatFxId = 0;
        if (UtilEffect.CreateEffectForAttr(FlyEffect, enemy) is { } effect)
        {
            effect.SetAsNotDisapear();
            enemy.SacrificeData.FlyFxId = effect.ID;
        }

        // Read before HideView, to keep whether the enemy was to be seen until now.
        enemy.SacrificeData.IsSwallowed = enemy.mVisible;
        enemy.HideView();
    }

    static void Fly(AttributeEnemy enemy, AttributeEntity target, BattleDatas datas)
    {
        var gift = enemy.SacrificeData;
        var seconds = 1f / ConstApp.BattleFrame;
        // With 20 battle frames a second, each step adds 0.5 to the speed; from a speed of 0 the
        // first step covers 0.5 / 20 = 0.025.
        gift.speed += seconds * Haste;
        datas.MoveTo(enemy, Vec.MoveTowards(enemy.PosCurrent, target.PosCurrent, gift.speed * seconds));
        if (Vec.DistanceSquared(enemy.PosCurrent, target.PosCurrent) > Arrived)
            return;

        UtilEffect.CreateEffectForAttr(HealEffect, target);
        // Needs the enemy's health and the share, so it comes before End. The cast cuts off
        // fractions: 0.5 of 33 gives 16.
        target.AddHp((long)(gift.hpPercernt * enemy.Hp), null, false);
        End(enemy, datas);
    }

    static void End(AttributeEnemy enemy, BattleDatas datas)
    {
        var gift = enemy.SacrificeData;
        enemy.GiveUp(null);
        // Needs the effect ids, so it comes before the gift is cleared.
        ClearEffects(gift, datas);
        gift.ClearState();
    }

    /// <summary>Whatever has ended it, nothing is left to be seen.</summary>
    public static void ClearEffects(SacrificeStatus gift, BattleDatas datas)
    {
        LetGo(gift.FlyFxId, datas);
        LetGo(gift.FloatFxId, datas);
        (gift.FlyFxId, gift.FloatFxId) = (0, 0);
    }

    static void LetGo(int effect, BattleDatas datas)
    {
        if (effect <= 0)
            return;

        // It may not even have begun.
        var shown = datas.GetEntityByEffect(effect) ?? datas.OtherQueue.GetEntityById(effect) as AttributeEntity;
        shown?.ClearDisappearTime();
    }
}
