/*
 * Answers for one target at a time whether the current search may take it; TargetSteps builds two
 * of its steps on these checks. IsInRange first rules out whoever cannot be chosen, then measures
 * by the shape in the search's ComTarget. IsAroundFirstHit measures from a bouncing bullet's first
 * explosion instead.
 */
namespace Brenk;

/// <summary>Who is in the range of whoever looks for targets.</summary>
static class TargetRange
{
    public static bool IsInRange(TargetSearch search, AttributeEntity target)
    {
        var (owner, range) = (search.Owner, search.Range);
        if (target.IsCanNotAttacked || range.ExcludeStealthMode && IsHidden(target) || !NewTargetMgr.CanSelect(target) || IsTooNear(owner, target))
            return false;

        // What a bullet sweeps begins at whoever has fired it.
        var start = (owner.Source ?? owner).PosCurrent;
        // For a bullet with a Source, start is the shooter and place the bullet, and the two give
        // RectByTarget and Fan their direction. RectByScrape begins at the owner itself and runs
        // towards PosDst.
        var place = owner.PosCurrent;
        return range.RangeType switch
        {
            eRangeType.RectByTarget => IsInRect(start, place, range, target),
            eRangeType.RectByScrape => IsInRect(place, owner.PosDst, range, target),
            eRangeType.Fan => ComTarget.IsInFan(
                start, Vec.Normalize(place - start with { Y = place.Y }), target.PosCurrent, range.Width, range.Height, target.HitRadius),
            _ => range.IsInRange(place, target.PosCurrent, target.HitRadius),
        };
    }

    static bool IsHidden(AttributeEntity target) => target is AttributeEnemy enemy && (enemy.IsInStealthMode() || enemy.IsMidSide || enemy.IsInvisible);

    /// <summary>
    /// With a ring of 2, a target 1.5 from the shooter is out and one at exactly 2 stays. HitRadius
    /// does not count here.
    /// </summary>
    static bool IsTooNear(AttributeEntity owner, AttributeEntity target) =>
        owner is AttributeBullet { SourceSkill: { AttackRing: > 0 } skill, Source: { } source } &&
        Vec.FlatDistance(target.PosCurrent, source.PosCurrent) < skill.AttackRing;

    /// <summary>Whether a target touches the rectangle that begins at one point and runs towards another.</summary>
    static bool IsInRect(Vector3 from, Vector3 to, ComTarget range, AttributeEntity target)
    {
        // Only the direction of the second point counts, as range.Height sets the length. From the
        // origin towards +Z with width 2 and height 5, side is (1, 0, 0) and the corners are (1,
        // 0), (−1, 0), (−1, 5), (1, 5), in order around the edge.
        var forward = Vec.Normalize(to - from);
        var side = Vec.Normalize(new Vector3(forward.Z, 0, -forward.X)) * (range.Width * 0.5f);
        var length = forward * range.Height;
        return ComTarget.RectCircleIntersect(
            [Flat(from + side), Flat(from - side), Flat(from - side + length), Flat(from + side + length)], Flat(target.PosCurrent), target.HitRadius);
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    /// <summary>Whether a target stands around the place where a bouncing bullet has hit first.</summary>
    public static bool IsAroundFirstHit(TargetSearch search, AttributeEntity target)
    {
        // The cast holds because KeepAroundFirstHit turns away other owners first.
        var bullet = (AttributeBounceBullet)search.Owner;
        var first = bullet.FirstExplodeTargetList;
        if (!NewTargetMgr.CanSelect(target) || bullet.UseFirstExplodeTargetList && first.Count > 0 && !first.Contains(target.ID))
            return false;

        // The centre takes the target's own height, so only the flat distance counts.
        return search.Range.IsInRange(bullet.firstExplodePos with { Y = target.PosCurrent.Y }, target.PosCurrent, target.HitRadius);
    }
}
