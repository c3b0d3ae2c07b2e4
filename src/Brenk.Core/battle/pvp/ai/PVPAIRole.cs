/*
 * Brings a general's state up to date, first his target and then his sheep shape, before the base
 * class walks the nodes that judge by it.
 */
namespace Brenk;

/// <summary>What generals do.</summary>
public sealed class PVPAIRole(params PVPAINode[] nodes) : PVPAI(nodes)
{
    public override int Run(PVPEntity entity, PVPDatas datas)
    {
        CheckClearDeadMoveTarget(entity, datas);
        if (entity.SheepStateCount > 0 && entity.SheepData is { } sheep && sheep.StateEndFrame < entity.Now)
            sheep.RestoreShape(entity);
        return base.Run(entity, datas);
    }

    /// <summary>Nobody goes on after one who is dead or gone.</summary>
    static void CheckClearDeadMoveTarget(PVPEntity entity, PVPDatas datas)
    {
        // An id that is no longer found yields null, which fails the pattern just as a dead one
        // does; 0 means no target.
        if (entity.TargetData is { MoveTargetId: not 0 } aim && datas.Get(aim.MoveTargetId) is not { IsDead: false })
            aim.MoveTargetId = 0;
    }
}
