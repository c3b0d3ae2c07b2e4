/*
 * Lets an NPC fall once at each listed place. IsFallen counts falldown and starts the next fall,
 * while Execute only spends fallMoveFrames on the slide, so the NPC may lie still before its time
 * is up.
 */
namespace Brenk;

/// <summary>Stumbles at certain places, slides on a little and lies there for a while.</summary>
public sealed class ActionNpcFallDown : PVE_ActionBase
{
    /// <summary>Counts the time on the ground, and finds the next place to fall at.</summary>
    public static bool IsFallen(AttributeEntity entity, BattleDatas datas)
    {
        // With FallDownFrames 3, the call that starts the fall and the next two return true; the
        // third after it reaches 0 and returns false, without looking for a new place yet.
        var npc = (AttributeNpc)entity;
        if (npc.falldown >= 1)
            npc.falldown--;
        else if (npc.GetComp<ComFallDown>() is { } places)
            FallAtNewPlace(npc, places.GetFallDownPoints());
        return npc.falldown > 0;
    }

    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Other);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var npc = (AttributeNpc)entity;
        if (npc.fallMoveFrames < 1)
            return;

        datas.WalkTo(npc, npc.TargetPt, npc.MoveSpeed);
        npc.fallMoveFrames--;
    }

    static void FallAtNewPlace(AttributeNpc npc, List<NpcFallDownPoint> places)
    {
        for (var i = 0; i < places.Count; i++)
        {
            var place = places[i];
            if (npc.IsFalledOnIndex(i) || Vec.DistanceSquared(npc.PosCurrent, place.pos) >= 1)
                continue;

            npc.falldown = place.FallDownFrames;
            npc.fallMoveFrames = place.FallDownMoveFrames;
            npc.OtherAnimationName = place.FallDownAnim;
            npc.SetMoveAnim(place.StandUpAnim, place.AnimSpeedRatio);
            // Taken from the initial speed, so the ratios of several falls don't multiply.
            npc.SetMoveSpeed(npc.GetInitMoveSpeed() * place.SpeedRatio);
            // Places are remembered by index, so the list must keep its order.
            npc.SetAsFalled(i);
            return;
        }
    }
}
