namespace Brenk;

/// <summary>Chooses targets by the steps that a row of the table names.</summary>
public sealed class NewTargetMgr : QSingleton<NewTargetMgr>
{
    readonly TargetResult mResult = new();

    // Each step writes into its own list, so one that stands twice in a row finds what it has just emptied.
    readonly TargetResult[] mLists = [.. TargetSteps.All.Select(_ => new TargetResult())];

    // Nobody looks for targets while somebody does, so one record serves all.
    readonly TargetSearch mSearch = new();

    /// <summary>The result is good until the next choice. With number −1, there is no limit.</summary>
    public TargetResult GetTargets(
        AttributeEntity owner, BattleDatas data, int targetConfigId, int number,
        float rangeWdith, float rangeHeight, eRangeType rangeType, Vector3 pos, bool excludeStealthMode)
    {
        mResult.Clear();
        if (ConfigMgr.GetTargetConfig().GetItem(targetConfigId) is not { conTypes: { } steps } row)
            return mResult;

        var range = owner.CheckAndAddComp<ComTarget>();
        range.number = number;
        range.Pos = pos;
        range.SetMonsterTypes(row.monsterTypes);
        range.SetRange(rangeType, rangeWdith, rangeHeight);
        range.ExcludeTargetType = row.targetTypes;
        range.ExcludeStealthMode = excludeStealthMode;

        (mSearch.Owner, mSearch.Datas, mSearch.Range, mSearch.MonsterTypes) = (owner, data, range, row.monsterTypes);
        var result = mResult;
        foreach (var step in steps)
        {
            if ((uint)step < mLists.Length)
                result = TargetSteps.All[step](mSearch, result, mLists[step]);
            else
                Logger.LogErrorOnce($"CfgTarget {targetConfigId}: there is no condition {step}.");
        }

        range.ExcludeStealthMode = false;
        return result;
    }

    /// <summary>Whether a target stands on the ground.</summary>
    public static bool CanSelect(AttributeEntity target) => target.GetFallingHeight() <= 0;
}
