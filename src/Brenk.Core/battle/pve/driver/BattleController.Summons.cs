/*
 * Gives called guests their start, lane and time, then queues them. SetAttackPathInSummonAngle
 * checks through Has that there is data for this guest, and config.type decides whether Throw or
 * SendToLane prepares it. Both set DelayFrame, which AddDelayEntity reads at the end, so queueing
 * must stay last.
 */
namespace Brenk;

// Guests whom a skill has called come to the field in one of three ways.
public sealed partial class BattleController
{
    /// <summary>
    /// Values of config.type. With another value a guest keeps the place, lane and delay it came
    /// with and is still queued.
    /// </summary>
    const int Thrown = 2;
    const int FromBirthPoint = 3;
    const int ToNearestPoint = 4;

    const float SecondsBeforeThrow = 0.7f;

    /// <summary>Puts one of them, counted from 1, to its place and lets it wait for its time.</summary>
    public void SetAttackPathInSummonAngle(AttributeEntity? attr, ComSummon summon, int index)
    {
        if (attr is not { IsDestory: false } || attr.GetComp<ComForward>() is not { } way || summon.Config is not { } config)
            return;

        // Lists count from 0: guest 1 reads entry 0.
        index--;
        // A guest without a place is logged and never queued; reading on would run past the lists.
        if (!Has(summon, config, index))
        {
            Logger.LogErrorOnce($"CfgSummon, skill {summon.SkillId}: there is no place for guest {index + 1}.");
            return;
        }

        switch (config.type)
        {
            case Thrown:
                Throw(attr, way, summon, config, index);
                break;

            case FromBirthPoint:
                // Map points are counted from 1 too: an entry of 3 asks for birth point 2.
                var birthPoint = Proxy.Map.GetBirthPoint(config.mapPoint![index] - 1);
                SendToLane(attr, way, config, index, birthPoint, Proxy.Map.GetNearPoint(config.mapPath![index], birthPoint));
                break;

            case ToNearestPoint:
                SendToLane(attr, way, config, index, summon.SummonPos, Proxy.Map.GetClosestPoint(config.mapPath![index], summon.SummonPos));
                break;
        }

        way.BornFrames = UtilBattle.GetFrameByTime(summon.BornTime);
        way.BornToMoveFrames = UtilBattle.GetFrameByTime(summon.BornToMoveTime);
        AddDelayEntity(attr);
    }

    /// <summary>
    /// Comparing with the count of a missing list gives false, so no list means no place.
    /// </summary>
    static bool Has(ComSummon summon, ConfigItemCfgSummon config, int index) => config.type switch
    {
        Thrown => index < summon.CurPos.Count && summon.AttackPaths != null,
        FromBirthPoint => index < config.mapPoint?.Count && HasLane(config, index),
        ToNearestPoint => HasLane(config, index),
        _ => true,
    };

    static bool HasLane(ConfigItemCfgSummon config, int index) =>
        index < config.mapPath?.Count && index < config.summonTime?.Count && Proxy.Map.Paths.ContainsKey(config.mapPath[index]);

    /// <summary>
    /// The guest starts at from, heads for the joint on the lane and goes on with the point
    /// NextIndex. The effect appears at once, while the guest still waits for its summonTime.
    /// </summary>
    void SendToLane(AttributeEntity attr, ComForward way, ConfigItemCfgSummon config, int index, Vector3 from, ComForwardData joint)
    {
        SetWay(attr, Proxy.Map.GetPath(config.mapPath![index]), joint.NextIndex);
        way.NextPos = joint.Pos;
        attr.PosCurrent = from;
        attr.DelayFrame = UtilBattle.GetFrameByTime(config.summonTime![index]);
        if (config.effect > 0)
            UtilEffect.CreateEffectAtPos(config.effect, from);
    }

    /// <summary>Flies out of its owner and goes on along his lane.</summary>
    void Throw(AttributeEntity attr, ComForward way, ComSummon summon, ConfigItemCfgSummon config, int index)
    {
        SetWay(attr, summon.AttackPaths, summon.NextIndex[index]);
        way.NextPos = summon.EndPos[index];
        if (attr is AttributeEnemy enemy)
            enemy.IsLimit = false;

        // Without an owner the flight starts where the summon was made.
        attr.PosCurrent = summon.Owner?.PosCurrent ?? summon.SummonPos;
        attr.DelayFrame = UtilBattle.GetFrameByTime(SecondsBeforeThrow);
        // Needs PosCurrent and DelayFrame set above. The flight starts when the wait ends: called
        // at frame 100 with a delay of 21 frames, it begins at 121.
        StateKnock.SetKnock(
            attr, attr.PosCurrent, summon.CurPos[index], UtilBattle.GetFrameByTime(config.totalTime), config.motionCurve, Proxy.Now + attr.DelayFrame);
        if (config.effect > 0)
            Stage.Current.Cover(attr, config.effect, config.totalTime);
    }
}
