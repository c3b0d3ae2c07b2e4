/*
 * Lays up to a fixed number of cells, CELL_WIDTH apart, after a delay. SpawnGrids covers the
 * stretch from the owner to the next lane point, and LayAlongLane spends what is left on the
 * stretches behind it. The owner is looked up again after the delay, so the trail starts where he
 * is then, and nothing is laid if he is gone.
 */
namespace Brenk;

/// <summary>Lays a trail of places ahead on its owner's lane, one beside the other.</summary>
public sealed class SkillSpawnAffectOnGrid(int id) : SkillWithoutTarget(id)
{
    const float CELL_WIDTH = 3;
    const int FadeFrames = 13;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        UtilEffect.CreateAttackEffect(owner, null, this);
        var caster = new EntityRef<AttributeEntity>(owner);
        BattleController.Instance.RunFrame(UtilBattle.GetFrameByTime(Config?.delayTime ?? 0), _ =>
        {
            if (caster.Value is { } late)
                SpawnGrids(late);
        });
        return true;
    }

    void SpawnGrids(AttributeEntity owner)
    {
        if (owner.GetComp<ComForward>() is not { HasLine: true } way)
            return;

        var (place, next, total) = (owner.PosCurrent, way.NextPos, Math.Min(Config?.cellCount ?? 0, MostAtOnce));
        var step = Vec.Normalize(next - place) * CELL_WIDTH;
        // At a distance of 10 this is Ceiling(8.5 / 3) = 3. Taking off half a cell keeps a cell
        // from lying closer to the owner than that.
        var count = (int)MathF.Ceiling((Vec.Distance(next, place) - CELL_WIDTH / 2) / CELL_WIDTH);
        // The trail ends before the next point, so it is laid forwards from the owner's own place.
        if (count >= total)
        {
            for (var i = 0; i < total; i++)
                CreateCell(owner, place + step * i);
            return;
        }

        // Laid backwards from the next point, so that a cell lies right on the corner: for a
        // distance of 10, the cells are 10, 7 and 4 away from the owner.
        for (var i = 0; i < count; i++)
            CreateCell(owner, next - step * i);
        LayAlongLane(owner, way, total - count);
    }

    void LayAlongLane(AttributeEntity owner, ComForward way, int rest)
    {
        for (var index = way.NextAttackPathIndex; rest > 0 && index < way.AttackPaths.Count - 1; index++)
        {
            var (from, to) = (way.GetPoint(index), way.GetPoint(index + 1));
            var step = Vec.Normalize(to - from) * CELL_WIDTH;
            // A stretch of 7 takes 3 cells, at 3, 6 and 9, so the last may reach a little past its
            // end. If the lane ends first, the remaining cells are not laid.
            var count = (int)MathF.Ceiling(Vec.Distance(from, to) / CELL_WIDTH);
            for (var i = 1; i <= count && rest > 0; i++, rest--)
                CreateCell(owner, from + step * i);
        }
    }

    void CreateCell(AttributeEntity owner, Vector3 pos)
    {
        if (UtilAffect.CreateAffectByAffectId(this, owner, null, pos, Config!.cellAffec) is not { } cell)
            return;

        cell.fadeInFrame = FadeFrames;
        cell.fadeOutFrame = FadeFrames;
    }
}
