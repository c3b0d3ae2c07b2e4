/*
 * Holds the table of steps by which NewTargetMgr fills and narrows a list of targets, indexed by
 * the number of their eTargetConType. Each step gets the list that the step before gave back, and
 * either changes it in place or fills its own and returns that, so the order of the steps decides
 * the result. Steps that add work on the given list, while those that filter or sort write into
 * their own. Append makes the first in a list the one to face; Sort and ChooseOwner set that one
 * by hand.
 */
namespace Brenk;

/// <summary>One step of a choice. It takes what the step before has left and gives back that list, changed or not, or its own.</summary>
delegate TargetResult TargetStep(TargetSearch search, TargetResult given, TargetResult own);

/// <summary>The conditions by which targets are chosen on the night watch.</summary>
static class TargetSteps
{
    delegate bool Check(TargetSearch search, AttributeEntity target);

    public static readonly TargetStep[] All = Make();

    static TargetStep[] Make()
    {
        // The condition's number is the index, so the numbers must run from 0 without gaps: with
        // five names, a condition numbered 5 would fall outside the array.
        var all = new TargetStep[Enum.GetValues<eTargetConType>().Length];
        foreach (var (condition, step) in Rows())
            all[(int)condition] = step;
        return all;
    }

    /// <summary>
    /// Read once, by Make, so the delegates that Keep and Sort build here serve all searches.
    /// </summary>
    static IEnumerable<(eTargetConType, TargetStep)> Rows() =>
    [
        (eTargetConType.eConAttackRange, Keep(TargetRange.IsInRange)),
        (eTargetConType.eConIsAttackAndDead, Keep((search, target) => NewTargetMgr.CanSelect(target) && UtilBattle.IsCanAttack(search.Owner, target) && !target.IsDead)),
        (eTargetConType.eConLast, Sort((_, a, b) => ComForward.CompareWay(a, b))),
        (eTargetConType.eConUnSameSide, AddOtherSide),
        (eTargetConType.eConUnDead, Keep((_, target) => !target.IsDead)),
        (eTargetConType.eConFireTarget, ChooseMarked),
        (eTargetConType.eConSelf, AddOwner),
        (eTargetConType.eConNearest, Sort((owner, a, b) => Distance(owner, a).CompareTo(Distance(owner, b)))),
        (eTargetConType.eConNumber, KeepFirst),
        (eTargetConType.eComIsExclude, DropDefenseTypes),
        (eTargetConType.eConInRangeRandom, PickRandom),
        (eTargetConType.eConReturnSelf, ChooseOwner),
        (eTargetConType.eConSelectUnAttacked, DropAlreadyHit),
        (eTargetConType.eConSelectAffect, AddAffects),
        (eTargetConType.eConSelectMonsterType, Keep((search, target) => NewTargetMgr.CanSelect(target) && target is AttributeEnemy enemy && search.MonsterTypes?.Contains((int)enemy.MonsterType) == true)),
        (eTargetConType.eConSelectSameSize, AddOwnSide),
        (eTargetConType.eConIsDead, Keep((_, target) => !target.IsDead)),
        (eTargetConType.eConTower, (search, given, _) => AddAll(search, given, search.Datas.Towers, (_, _) => true)),
        (eTargetConType.eExcludeSelf, DropOwner),
        (eTargetConType.eNumberRandom, ChangeNumber),
        (eTargetConType.eAttackRangeFromFirstDamage, KeepAroundFirstHit),
        (eTargetConType.eConIsNotBox, Keep((_, target) => NewTargetMgr.CanSelect(target) && target is not AttributeBox)),
        (eTargetConType.eConSortByMonsterType, Sort((_, a, b) => Rank(a).CompareTo(Rank(b)))),
        (eTargetConType.eConResurectable, Keep((_, target) => target.IsResurrectable())),
        (eTargetConType.eConExcludeStaticMonster, Keep((_, target) => target.Category != eEntityCategory.StaticMonster)),
    ];

    // What adds.

    static TargetResult AddAll<T>(TargetSearch search, TargetResult list, PVEAttributes<T> all, Check check) where T : AttributeEntity
    {
        // Within one list of the battle nobody stands twice, so only those from earlier steps are looked through.
        var earlier = list.Count;
        // With 3 from earlier steps and 40 in the battle's list, each of the 40 is compared with
        // those 3 only.
        for (var i = 0; i < all.Count; i++)
        {
            var entity = all.GetIndex(i);
            if (check(search, entity) && list.Results.IndexOf(entity, 0, earlier) < 0)
                list.Append(entity);
        }

        return list;
    }

    /// <summary>
    /// An owner on the attacking side gets all of Defense unfiltered. Any other gets those of
    /// Attacks that are not destroyed, stand on the ground and are of a wanted type.
    /// </summary>
    static TargetResult AddOtherSide(TargetSearch search, TargetResult given, TargetResult own) => search.Owner.Side == eBattleSide.Attack
        ? AddAll(search, given, search.Datas.Defense, (_, _) => true)
        : AddAll(search, given, search.Datas.Attacks, (search, target) => !target.IsDestory && IsWantedGuest(search, target));

    static TargetResult AddOwnSide(TargetSearch search, TargetResult given, TargetResult own) => search.Owner.Side == eBattleSide.Defense
        ? AddAll(search, given, search.Datas.Defense, (_, _) => true)
        : AddAll(search, given, search.Datas.Attacks, IsWantedFriend);

    /// <summary>
    /// Static monsters are left out among friends, though AddOtherSide does offer them as foes.
    /// </summary>
    static bool IsWantedFriend(TargetSearch search, AttributeEntity target) =>
        target.Category != eEntityCategory.StaticMonster && IsWantedGuest(search, target);

    static bool IsWantedGuest(TargetSearch search, AttributeEntity target) => NewTargetMgr.CanSelect(target) && IsWantedType(search, target);

    /// <summary>
    /// The types bind only guests: with the list {3}, an enemy of type 2 is out, while a target
    /// that is no AttributeEnemy passes. A missing or empty list lets everybody pass.
    /// </summary>
    static bool IsWantedType(TargetSearch search, AttributeEntity target) =>
        search.MonsterTypes is not { Count: > 0 } types ||
        target.Category is not (eEntityCategory.Enemy or eEntityCategory.StaticMonster) ||
        target is not AttributeEnemy enemy || types.Contains((int)enemy.MonsterType);

    static TargetResult AddAffects(TargetSearch search, TargetResult given, TargetResult own) =>
        AddAll(search, given, search.Datas.Affects, (search, target) => target is AttributeAffect affect && affect.IsCanAttacked() && affect.Side != search.Owner.Side);

    static TargetResult AddOwner(TargetSearch search, TargetResult given, TargetResult own)
    {
        given.Add(search.Owner);
        return given;
    }

    // What puts somebody else in their place.

    static TargetResult ChooseMarked(TargetSearch search, TargetResult given, TargetResult own)
    {
        // Nothing changes unless the marked one is alive, wanted and in range. Then he replaces
        // everybody, even if no step before has found him.
        var marked = search.Datas.GetFireEntity();
        if (marked == null || marked.IsDead || !IsWantedType(search, marked) ||
            !search.Range.IsInRange(marked.PosCurrent, search.Owner.PosCurrent, marked.HitRadius))
        {
            return given;
        }

        own.Clear();
        own.Append(marked);
        return own;
    }

    static TargetResult ChooseOwner(TargetSearch search, TargetResult given, TargetResult own)
    {
        // Read before Clear, because given is this step's own list when the step stands twice in a
        // row.
        var faced = given.Count > 0 ? given[0] : null;
        own.Clear();
        if (faced == null)
            return own;

        // Append makes the owner the one to face, so the faced target must be set after it. The
        // owner is chosen only when the steps before have found somebody.
        own.Append(search.Owner);
        own.OrientationResult = faced;
        return own;
    }

    // What drops.

    static TargetStep Keep(Check check) => (search, given, own) => Keep(search, given, own, check);

    /// <summary>
    /// The order stays, so the first to pass becomes the one to face. Append is enough, since given
    /// holds nobody twice.
    /// </summary>
    static TargetResult Keep(TargetSearch search, TargetResult given, TargetResult own, Check check)
    {
        own.Clear();
        foreach (var target in given)
        {
            if (check(search, target))
                own.Append(target);
        }

        return own;
    }

    /// <summary>
    /// With no types to exclude, the given list goes on as it is and own stays unused.
    /// </summary>
    static TargetResult DropDefenseTypes(TargetSearch search, TargetResult given, TargetResult own) => search.Range.ExcludeTargetType is { Count: > 0 }
        ? Keep(search, given, own, (search, target) => !search.Range.ExcludeTargetType!.Contains(target.DefenseType))
        : given;

    static TargetResult DropAlreadyHit(TargetSearch search, TargetResult given, TargetResult own) => search.Owner is AttributeBounceBullet
        ? Keep(search, given, own, (search, target) => !((AttributeBounceBullet)search.Owner).AttackedEntities.Contains(target.ID))
        : given;

    static TargetResult KeepAroundFirstHit(TargetSearch search, TargetResult given, TargetResult own)
    {
        // IsAroundFirstHit casts the owner to a bouncing bullet, so any other must be stopped
        // here. He gets an empty list, not the given one.
        if (search.Owner is not AttributeBounceBullet bullet)
        {
            Logger.LogErrorOnce("从初始爆炸点选择目标暂时只能是弹射子弹");
            own.Clear();
            return own;
        }

        // This only logs. The step goes on, and since an empty list excludes nobody, standing on
        // the ground and the distance decide.
        if (bullet is { UseFirstExplodeTargetList: true, FirstExplodeTargetList.Count: 0 })
            Logger.LogErrorOnce("从初始爆炸点选择目标暂时只能第一次爆炸之后用，目标类型20");
        return Keep(search, given, own, TargetRange.IsAroundFirstHit);
    }

    static TargetResult DropOwner(TargetSearch search, TargetResult given, TargetResult own)
    {
        given.Results.Remove(search.Owner);
        return given;
    }

    // What cuts.

    static bool IsWithinNumber(TargetSearch search, TargetResult list) => search.Range.number == -1 || list.Count < search.Range.number;

    static TargetResult KeepFirst(TargetSearch search, TargetResult given, TargetResult own)
    {
        // A list exactly as long as the number does not return here: with number 2 and two targets
        // both stay, but a preferred one still moves to the front.
        if (IsWithinNumber(search, given))
            return given;

        own.Clear();
        // Whoever triggers FirstSelectTarget gets the first seat: from A, B, C with number 2 and C
        // preferred come C and A.
        var first = given.Results.FindIndex(target => target.IsCanTrriger(eAttribute.FirstSelectTarget));
        if (first >= 0)
            own.Append(given[first]);
        for (var i = 0; i < given.Count && own.Count < search.Range.number; i++)
        {
            if (i != first)
                own.Append(given[i]);
        }

        return own;
    }

    static TargetResult PickRandom(TargetSearch search, TargetResult given, TargetResult own)
    {
        if (IsWithinNumber(search, given))
            return given;

        own.Clear();
        // Whoever is drawn leaves the given list, so nobody is drawn twice. From A, B, C with
        // number 2, index 1 gives B, and the next draw is between A and C.
        while (own.Count < search.Range.number && given.Count > 0)
        {
            var index = UtilBattle.Random.PVERange(0, given.Count);
            own.Append(given[index]);
            given.RemoveAt(index);
        }

        return own;
    }

    /// <summary>
    /// The upper bound of PVERange is left out, so 3 becomes 1, 2 or 3. Only steps after this one
    /// see the new number, and GetTargets sets it afresh for the next choice.
    /// </summary>
    static TargetResult ChangeNumber(TargetSearch search, TargetResult given, TargetResult own)
    {
        // Without a limit there is nothing to draw from.
        if (search.Range.number >= 1)
            search.Range.number = UtilBattle.Random.PVERange(1, search.Range.number + 1);
        return given;
    }

    // What sorts.

    static TargetStep Sort(Func<AttributeEntity, AttributeEntity, AttributeEntity, int> compare)
    {
        // One comparison for all searches, so that none has to be made for each.
        AttributeEntity? owner = null;
        Comparison<AttributeEntity> diff = (a, b) => compare(owner!, a, b);
        return (search, given, own) =>
        {
            // The comparison reads this captured variable, so it must be set before the sorting
            // starts.
            owner = search.Owner;
            own.Clear();
            UtilBattle.SortList(given.Results, own.Results, diff);
            // SortList fills the list without Append, so the one to face has to be set here.
            own.OrientationResult = own.Count > 0 ? own[0] : null;
            return own;
        };
    }

    static float Distance(AttributeEntity a, AttributeEntity b) => Vec.Distance(a.PosCurrent, b.PosCurrent);

    /// <summary>
    /// Whoever is no guest ranks as 0.
    /// </summary>
    static int Rank(AttributeEntity entity) => entity is AttributeEnemy enemy ? (int)enemy.MonsterType : 0;
}
