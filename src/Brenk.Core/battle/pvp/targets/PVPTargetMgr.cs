/*
 * Turns a row of target conditions into a list of entities. GetTargetWithList stores the row's
 * number in the seeker's TargetData and calls _getTargets, which clears the list, runs the steps
 * of PVPTargetSteps in the row's order, and at last puts a taunting enemy in front. The shortcuts
 * for a single entity go the same way with fixed conditions and a number of 1. Callers who pass no
 * list share mCache, so each such search overwrites the one before.
 */
namespace Brenk;

/// <summary>Chooses whom skills, buffs and generals mean. The list it answers is its own: copy the ids before anybody else asks.</summary>
public sealed class PVPTargetMgr : QSingleton<PVPTargetMgr>
{
    const int NoRow = -1;

    static readonly List<int> mNoConditions = [];
    /// <summary>
    /// The order matters: gather, sort, then cut. Cutting before the sort would keep whoever
    /// happened to stand first.
    /// </summary>
    static readonly List<int> mWeakestAlly = [(int)ePVPTargetCondition.AllSameSide, (int)ePVPTargetCondition.LowestHp, (int)ePVPTargetCondition.Number];
    static readonly List<int> mWeakestEnemy = [(int)ePVPTargetCondition.NotSide, (int)ePVPTargetCondition.LowestHp, (int)ePVPTargetCondition.Number];
    static readonly List<int> mNeededAlly = [(int)ePVPTargetCondition.AllSameSide, (int)ePVPTargetCondition.NeedGeneralId];

    readonly List<PVPEntity> mCache = [];

    public List<PVPEntity> GetTargets(PVPEntity en, int configId, PVPDatas datas, bool isIgnoreRange) =>
        GetTargetWithList(en, configId, datas, mCache, isIgnoreRange);

    /// <summary>Without a row, which is logged, nobody is meant.</summary>
    public List<PVPEntity> GetTargetWithList(PVPEntity en, int configId, PVPDatas datas, List<PVPEntity>? tmpList, bool isIgnoreRange)
    {
        var row = ConfigMgr.GetTargetConfig().GetItem(configId);
        // It has to be set before the search, because the steps and the taunt read it from the
        // seeker. Without a row it is 0, which Number takes as no limit.
        en.TargetData?.number = row?.num ?? 0;
        var found = _getTargets(en, row?.conTypes ?? mNoConditions, datas, tmpList, configId, isIgnoreRange);
        UtilBattle.Debug($"[target] GetTargetWithList frame  {datas.Now} {en.ID} {en} target {configId} search {string.Join(' ', found.ConvertAll(static one => one.ID))} conList {string.Join(' ', row?.conTypes ?? mNoConditions)} {ListGenerals(datas)}");
        return found;
    }

    // For those who read the log.
    internal static string ListGenerals(PVPDatas datas) => $"AttackGenerals {ListIds(datas.AttackGenerals)} DefenseGenerals {ListIds(datas.DefenseGenerals)}";

    static string ListIds(SlotMap<PVPEntity> generals)
    {
        var text = "";
        foreach (var general in generals)
            text += general.ID;
        return text;
    }

    static string ListKinds(List<PVPEntity> found) => string.Join(' ', found.ConvertAll(static one => one.GetType().Name));

    /// <summary>Runs conditions of <see cref="ePVPTargetCondition"/>, one after the other. The first has to bring somebody.</summary>
    public List<PVPEntity> _getTargets(PVPEntity en, List<int> conList, PVPDatas datas, List<PVPEntity>? list, int configId, bool isIgnoreRange)
    {
        list ??= mCache;
        list.Clear();
        var search = new PVPTargetSearch(en, datas, configId);
        foreach (var id in conList)
        {
            // Only InRange can be ignored; InRangeByPos still applies. An id without a step is
            // skipped.
            if (id != (int)ePVPTargetCondition.InRange || !isIgnoreRange)
                PVPTargetSteps.Get(id)?.Invoke(list, search);
        }

        UtilBattle.Debug($"[_getTargets] {ListKinds(list)}");
        AddTauntTarget(en, list, datas);
        UtilBattle.Debug($"[_addTauntTargets] {ListKinds(list)}");
        return list;
    }

    /// <summary>He comes first, even among those who are to be healed.</summary>
    void AddTauntTarget(PVPEntity en, List<PVPEntity> list, PVPDatas datas)
    {
        if (GetTauntTarget(en, datas) is not { } taunter)
            return;

        // Taking him out first keeps him from standing in the list twice. With a limit of 2 and A,
        // B found, taunter T gives T, A, B, and the cut leaves T, A. A limit of 0 cuts nobody.
        list.Remove(taunter);
        list.Insert(0, taunter);
        if (en.TargetData is { number: >= 1 and var most } && list.Count > most)
            list.RemoveRange(most, list.Count - most);
    }

    /// <summary>The enemy who draws all attacks of this one to himself.</summary>
    public PVPEntity? GetTauntTarget(PVPEntity en, PVPDatas datas)
    {
        // If several taunt, the first in the order of the opponents wins; distance plays no part.
        foreach (var enemy in datas.GetOpponents(en))
        {
            if (enemy.IsRun && enemy.GetBuff()?.HasBuffByType(eAttribute.Taunt) == true)
                return enemy;
        }

        return null;
    }

    public PVPEntity? GetLowestSameSideEntity(PVPEntity en, PVPDatas datas) => GetOne(en, mWeakestAlly, datas);
    public PVPEntity? GetLowestOtherSideEntity(PVPEntity en, PVPDatas datas) => GetOne(en, mWeakestEnemy, datas);

    /// <summary>The one whom its <see cref="ComNeedIdTarget"/> asks for.</summary>
    public PVPEntity? GetSameSideNeedEntity(PVPEntity en, PVPDatas datas) => GetOne(en, mNeededAlly, datas);

    /// <summary>
    /// The 1 stays in the seeker's TargetData after the search. NoRow is enough as the row id,
    /// since none of these fixed conditions reads data from the row.
    /// </summary>
    PVPEntity? GetOne(PVPEntity en, List<int> conditions, PVPDatas datas)
    {
        en.TargetData?.number = 1;
        return _getTargets(en, conditions, datas, mCache, NoRow, false) is [var first, ..] ? first : null;
    }

    public static bool IsCanBeSelectAsTarget(PVPEntity entity)
    {
        UtilBattle.Debug($"IsCanBeSelectAsTarget {entity.ID} {entity.GetType().Name} {entity.IsDead} {entity.IsRun} {entity.IsNotSelectable()}");
        return entity.IsRun && !entity.IsDead && !entity.IsNotSelectable();
    }
}
