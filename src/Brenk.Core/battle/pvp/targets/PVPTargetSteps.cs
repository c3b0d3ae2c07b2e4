/*
 * Holds the single conditions from which a target search is built. PVPTargetMgr gets a step by its
 * id and runs it on the list found so far, so the order in the row decides the result: some steps
 * add entities, some filter or shorten, some sort. Rows lists them all, and Make lays them into an
 * array indexed by the condition's number. Filters go through Keep and most orders through Sort,
 * both of which change the list in place; Sort uses the shared list mKeys, so one sort must not
 * start within another.
 */
namespace Brenk;

/// <summary>Who chooses, and by which row of CfgTarget.</summary>
readonly record struct PVPTargetSearch(PVPEntity Seeker, PVPDatas Datas, int ConfigId)
{
    /// <summary>
    /// Read from the seeker at each use, not stored: it is whatever the caller put into TargetData
    /// before the search.
    /// </summary>
    public int Number => Seeker.TargetData?.number ?? 0;
    public Vector3 Position => Seeker.BaseData.Position;
    public List<int>? NeedData => ConfigMgr.GetTargetConfig().GetItem(ConfigId)?.targetNeedData;

    // What a single condition compares with.
    public Vector3 Place { get; init; }
    /// <summary>
    /// A step sets this or Place on a copy of the search before it calls Keep, so that the test can
    /// be static and capture nothing.
    /// </summary>
    public int Value { get; init; }
}

/// <summary>One condition: it changes the list of those found so far.</summary>
delegate void PVPTargetStep(List<PVPEntity> found, in PVPTargetSearch search);

/// <summary>The conditions by which targets are chosen in the contest.</summary>
static class PVPTargetSteps
{
    /// <summary>
    /// It has to be the lowest condition that Rows lists, since it is subtracted from each to get
    /// an index; a lower one would fall before the start of the array.
    /// </summary>
    const int First = (int)ePVPTargetCondition.NotSide;

    static readonly PVPTargetStep[] All = Make();

    // Of the sort in progress.
    static readonly List<double> mKeys = [];

    delegate bool Test(PVPEntity one, in PVPTargetSearch search);
    delegate double Key(PVPEntity one, in PVPTargetSearch search);

    /// <summary>Null: there is no such condition, and the next one goes on.</summary>
    public static PVPTargetStep? Get(int id) => (uint)(id - First) < All.Length ? All[id - First] : null;

    static PVPTargetStep[] Make()
    {
        // Enum.GetValues is sorted, so its last entry sets the size: were the conditions to run
        // from 1 to 30, there would be 30 places. Numbers without a row stay null, and the search
        // passes over them.
        var all = new PVPTargetStep[(int)Enum.GetValues<ePVPTargetCondition>()[^1] - First + 1];
        foreach (var (condition, step) in Rows())
            all[(int)condition - First] = step;
        return all;
    }

    /// <summary>
    /// The tower orders work with PosIndex. For the low places, 2, 3 and 5 get the keys -1000002,
    /// -1000003 and -5, so the order is 3, 2, 5: the wanted group comes first, but the others stay
    /// in the list behind it. The front line is the highest X for the attacking side and the lowest
    /// for the other.
    /// </summary>
    static IEnumerable<(ePVPTargetCondition, PVPTargetStep)> Rows() =>
    [
        // Who comes into question.
        (ePVPTargetCondition.NotSide, AddEnemies),
        (ePVPTargetCondition.AllSameSide, (found, in search) => AddAll(found, search.Datas.GetGenerals(search.Seeker.Side), static one => one.IsRun)),
        (ePVPTargetCondition.AllRole, AddEverybody),
        (ePVPTargetCondition.AllDead, (found, in search) => found.AddRange(search.Datas.DeadRoleList)),
        (ePVPTargetCondition.Self, AddSelf),
        (ePVPTargetCondition.SelfOnly, (found, in search) => Only(found, search.Seeker)),
        (ePVPTargetCondition.NormalSkillTargetOnly, (found, in search) => Only(found, search.Datas.Get(search.Seeker.TargetData?.MoveTargetId ?? 0))),
        (ePVPTargetCondition.SelectNearSearchEnemy, AddNearestEnemy),

        // Who stays.
        (ePVPTargetCondition.Number, (found, in search) => Cut(found, search.Number)),
        (ePVPTargetCondition.Random, KeepRandom),
        (ePVPTargetCondition.RemoveSelf, (found, in search) => found.Remove(search.Seeker)),
        (ePVPTargetCondition.InRange, (found, in search) => Keep(found, search with { Place = search.Seeker.BaseData.TargetPosition }, IsInRange)),
        (ePVPTargetCondition.InRangeByPos, (found, in search) => Keep(found, search with { Place = search.Position }, IsInRange)),
        (ePVPTargetCondition.LowestMagDef, KeepLowestMagicDefense),
        (ePVPTargetCondition.NeedGeneralId, KeepNeeded),
        Keep(ePVPTargetCondition.NotFullHp, (one, in _) => one.Hp < one.MaxHp),
        Keep(ePVPTargetCondition.SameSide, (one, in search) => one.Side == search.Seeker.Side),
        Keep(ePVPTargetCondition.RemoveDead, (one, in _) => !one.IsDead),
        Keep(ePVPTargetCondition.PhyAttacker, (one, in _) => one.DamageType == eAttackDamageType.PhysicalAttack),
        Keep(ePVPTargetCondition.MagAttacker, (one, in _) => one.DamageType == eAttackDamageType.MagicAttack),
        Keep(ePVPTargetCondition.Carrer, (one, in search) => search.NeedData?.Contains((int)one.Career) == true),
        Keep(ePVPTargetCondition.TargetPartnerID, (one, in search) => search.NeedData is [var id, ..] && one.ConfigId == id),

        // Who comes first: the lowest value.
        Sort(ePVPTargetCondition.Nearest, (one, in search) => Vec.DistanceSquared(one.BaseData.Position, search.Position)),
        Sort(ePVPTargetCondition.SortByFar, (one, in search) => -Vec.DistanceSquared(one.BaseData.Position, search.Position)),
        Sort(ePVPTargetCondition.SortByFrontLine, (one, in search) => one.BaseData.Position.X * (search.Seeker.Side == eBattleSide.Attack ? -1 : 1)),
        Sort(ePVPTargetCondition.LowestHp, (one, in _) => one.Hp),
        Sort(ePVPTargetCondition.HighestAtk, (one, in _) => -one.PhysicalAttack),
        (ePVPTargetCondition.MostAttack, SortByAttack),
        Sort(ePVPTargetCondition.TowerIndexLow, (one, in _) => ByPlace(one, one.PosIndex < 4)),
        Sort(ePVPTargetCondition.TowerIndexMid, (one, in _) => ByPlace(one, one.PosIndex is >= 4 and <= 6)),
        Sort(ePVPTargetCondition.TowerIndexHigh, (one, in _) => ByPlace(one, one.PosIndex > 6)),
        (ePVPTargetCondition.SortByHasStickyBullet, PutStickyFirst),
    ];

    static (ePVPTargetCondition, PVPTargetStep) Keep(ePVPTargetCondition condition, Test test) => (condition, (found, in search) => Keep(found, search, test));
    static (ePVPTargetCondition, PVPTargetStep) Sort(ePVPTargetCondition condition, Key key) => (condition, (found, in search) => Sort(found, search, key));

    static void Keep(List<PVPEntity> found, in PVPTargetSearch search, Test test)
    {
        // Those who pass move up and keep their order: if B fails in A, B, C, the list becomes A,
        // C, C and is cut to two.
        var kept = 0;
        for (var i = 0; i < found.Count; i++)
        {
            if (test(found[i], search))
                found[kept++] = found[i];
        }

        // The least number is 0 here, since with the default of 1 a test that nobody passes would
        // leave the whole list standing.
        Cut(found, kept, 0);
    }

    /// <summary>Of equal ones, the higher id stands first.</summary>
    static void Sort(List<PVPEntity> found, in PVPTargetSearch search, Key getKey)
    {
        // An insertion sort that moves mKeys along with the list, so that each key is worked out
        // once. Keys 5, 3, 5 with ids 1, 2, 3 end as ids 2, 3, 1. Ties go by id and not by the
        // former order, so after two sorts in a row only the last one shows.
        mKeys.Clear();
        for (var i = 0; i < found.Count; i++)
        {
            var (one, key, place) = (found[i], getKey(found[i], search), i);
            mKeys.Add(key);
            for (; place > 0 && (key < mKeys[place - 1] || key == mKeys[place - 1] && one.ID > found[place - 1].ID); place--)
                (found[place], mKeys[place]) = (found[place - 1], mKeys[place - 1]);
            (found[place], mKeys[place]) = (one, key);
        }
    }

    /// <summary>
    /// The same order as HighestAtk, with a line in the log besides.
    /// </summary>
    static void SortByAttack(List<PVPEntity> found, in PVPTargetSearch search)
    {
        Sort(found, search, static (one, in _) => -one.PhysicalAttack);
        UtilBattle.Debug($"[target PVPCondMostAttack]{string.Concat(found.ConvertAll(static one => one.ID))}");
    }

    /// <summary>Those of some places first, and the higher place before the lower.</summary>
    static double ByPlace(PVPEntity one, bool isFirst) => (isFirst ? -1_000_000 : 0) - one.PosIndex;

    /// <summary>Keeps so many; below the least number, all of them.</summary>
    static void Cut(List<PVPEntity> found, int count, int least = 1)
    {
        // With the default least, a count of 0 means no limit: five found stay five, while a count
        // of 2 leaves the first two.
        if (count >= least && found.Count > count)
            found.RemoveRange(count, found.Count - count);
    }

    /// <summary>
    /// Replaces whatever was found before; with null the list ends up empty.
    /// </summary>
    static void Only(List<PVPEntity> found, PVPEntity? one)
    {
        found.Clear();
        if (one != null)
            found.Add(one);
    }

    /// <summary>
    /// It appends and does not look for those already in the list, so two steps that add the same
    /// general put him in twice.
    /// </summary>
    static void AddAll(List<PVPEntity> found, SlotMap<PVPEntity> generals, Predicate<PVPEntity> isWanted)
    {
        foreach (var general in generals)
        {
            if (isWanted(general))
                found.Add(general);
        }
    }

    /// <summary>What a charmed general sends turns against his own.</summary>
    static void AddEnemies(List<PVPEntity> found, in PVPTargetSearch search)
    {
        // The charm is read from the seeker's Source, and no source counts as not charmed. An
        // attacker gives true == false, so the defense is meant; charmed, true == true, so his own
        // side is. For a defender it is the other way round.
        var isAgainstAttack = search.Seeker.Side == eBattleSide.Attack == (search.Seeker.Source?.IsCharmed == true);
        AddAll(found, search.Datas.GetGenerals(isAgainstAttack ? eBattleSide.Attack : eBattleSide.Defense), PVPTargetMgr.IsCanBeSelectAsTarget);
    }

    /// <summary>
    /// Unlike the other steps that gather, it drops what was found before. The sort puts the
    /// highest id first, so the order does not depend on how the sides are stored.
    /// </summary>
    static void AddEverybody(List<PVPEntity> found, in PVPTargetSearch search)
    {
        found.Clear();
        AddAll(found, search.Datas.AttackGenerals, PVPTargetMgr.IsCanBeSelectAsTarget);
        AddAll(found, search.Datas.DefenseGenerals, PVPTargetMgr.IsCanBeSelectAsTarget);
        Sort(found, search, static (one, in _) => -one.ID);
    }

    static void AddSelf(List<PVPEntity> found, in PVPTargetSearch search)
    {
        if (!found.Contains(search.Seeker))
            found.Add(search.Seeker);
    }

    /// <summary>It looks only along the way from side to side.</summary>
    static void AddNearestEnemy(List<PVPEntity> found, in PVPTargetSearch search)
    {
        // The range limits only the difference in X, and strictly: with a range of 10, an enemy 10
        // away in X is out. Among those within it, the flat distance decides, and of equal ones
        // the first met stays. The winner is added to the list, which is not cleared.
        var (seeker, place, range) = (search.Seeker, search.Position, search.Seeker.SearchTargetRange);
        var (nearest, best) = ((PVPEntity?)null, float.MaxValue);
        foreach (var enemy in search.Datas.GetOpponents(seeker))
        {
            var other = enemy.BaseData.Position;
            if (!enemy.IsDead && range > MathF.Abs(place.X - other.X) && Vec.FlatDistance(place, other) is var distance && distance < best)
                (nearest, best) = (enemy, distance);
        }

        if (nearest != null)
            found.Add(nearest);
    }

    static void KeepRandom(List<PVPEntity> found, in PVPTargetSearch search)
    {
        // It removes one at random until the number is reached, and those left keep their order.
        // Here a number of 0 empties the list, whereas the condition Number would keep everyone.
        while (found.Count > Math.Max(0, search.Number))
            found.RemoveAt(PVPRndUtil.RangeIncludeEnd(0, found.Count - 1));
    }

    /// <summary>
    /// A seeker without TargetData has no range, so nobody passes. Shapes other than a fan are
    /// measured from Place, which is the target position or the seeker's own, depending on the
    /// condition.
    /// </summary>
    static bool IsInRange(PVPEntity one, in PVPTargetSearch search)
    {
        if (search.Seeker.TargetData is not { } range)
            return false;
        if (range.RangeType != eRangeType.Fan)
            return range.IsInRange(search.Place, one.BaseData.Position, 0);

        // It opens from whoever attacks towards the place.
        if (search.Datas.Get(search.Seeker.GetComp<PVPComAttack>()?.AttackId ?? 0) is not { } attacker)
            return false;

        var origin = attacker.BaseData.Position;
        // The origin takes the height of the place, so the direction stays level: from (0, 3, 0)
        // to (4, 1, 3) the difference is (4, 0, 3), or (0.8, 0, 0.6) at length one.
        return ComTarget.IsInFan(origin, Vec.Normalize(search.Place - origin with { Y = search.Place.Y }), one.BaseData.Position, range.Width, range.Height, 0);
    }

    /// <summary>
    /// Two passes: one finds the lowest value, the other keeps all who have it. Of 30, 20, 20 both
    /// with 20 stay, so a limit of one needs Number after it.
    /// </summary>
    static void KeepLowestMagicDefense(List<PVPEntity> found, in PVPTargetSearch search)
    {
        var lowest = int.MaxValue;
        foreach (var one in found)
            lowest = Math.Min(lowest, one.MagicDefense);
        Keep(found, search with { Value = lowest }, static (one, in search) => one.MagicDefense <= search.Value);
    }

    static void KeepNeeded(List<PVPEntity> found, in PVPTargetSearch search)
    {
        var need = search.Seeker.GetComp<ComNeedIdTarget>();
        Keep(found, search with { Value = need?.needGeneralId ?? ComNeedIdTarget.Nobody }, static (one, in search) => one.ConfigId == search.Value);
        // The request is used up even if nobody matched, so whoever wants another try has to set
        // it again. Without a request the value is Nobody, and the filter looks for a ConfigId of
        // -1.
        need?.needGeneralId = ComNeedIdTarget.Nobody;
    }

    /// <summary>
    /// Moves those with a sticky bullet to the front, and both groups keep their order: of A, B, C,
    /// D with bullets on B and D it makes B, D, A, C. Removing and inserting shifts only places up
    /// to i, which have been visited already, so the loop misses nobody.
    /// </summary>
    static void PutStickyFirst(List<PVPEntity> found, in PVPTargetSearch search)
    {
        var place = 0;
        for (var i = 0; i < found.Count; i++)
        {
            if (found[i] is not { HasStickyBullet: true } one)
                continue;

            found.RemoveAt(i);
            found.Insert(place++, one);
        }
    }
}
