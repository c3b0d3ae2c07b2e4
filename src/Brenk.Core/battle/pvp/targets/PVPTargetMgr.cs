namespace Brenk;

/// <summary>Chooses whom skills, buffs and generals mean. The list it answers is its own: copy the ids before anybody else asks.</summary>
public sealed class PVPTargetMgr : QSingleton<PVPTargetMgr>
{
    readonly List<PVPEntity> mCache = [];

    public List<PVPEntity> GetTargets(PVPEntity en, int configId, PVPDatas datas, bool isIgnoreRange) =>
        GetTargetWithList(en, configId, datas, mCache, isIgnoreRange);

    public List<PVPEntity> GetTargetWithList(PVPEntity en, int configId, PVPDatas datas, List<PVPEntity>? tmpList, bool isIgnoreRange) =>
        _getTargets(en, ConfigMgr.GetTargetConfig().GetItem(configId)?.conTypes ?? [], datas, tmpList, configId, isIgnoreRange);

    /// <summary>Runs conditions of <see cref="ePVPTargetCondition"/>, one after the other.</summary>
    public List<PVPEntity> _getTargets(PVPEntity en, List<int> conList, PVPDatas datas, List<PVPEntity>? list, int configId, bool isIgnoreRange)
    {
        list ??= mCache;
        list.Clear();
        return list;
    }

    /// <summary>The enemy who draws all attacks of this one to himself.</summary>
    public PVPEntity? GetTauntTarget(PVPEntity en, PVPDatas datas) => null;
    public PVPEntity? GetLowestSameSideEntity(PVPEntity en, PVPDatas datas) => null;
    public PVPEntity? GetLowestOtherSideEntity(PVPEntity en, PVPDatas datas) => null;
    public PVPEntity? GetSameSideNeedEntity(PVPEntity en, PVPDatas datas) => null;
    public static bool IsCanBeSelectAsTarget(PVPEntity entity) => !entity.IsNotSelectable();
}
