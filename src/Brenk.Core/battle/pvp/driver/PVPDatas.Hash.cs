namespace Brenk;

// Hunting the frame in which two battles part.
public sealed partial class PVPDatas
{
    /// <summary>Where the battle stands. Nothing counts that only views have, so a battle that is skipped has the same.</summary>
    public long GetStateHash()
    {
        var hash = new StateHash();
        hash.Add(Now, BattleModel.Instance.UINow);
        hash.Add((int)Status, (int)Result);
        hash.Add(EnergyForAtkSide, EnergyForDefSide);
        hash.Add(AtkEnergyTickCount, DefEnergyTickCount);
        PVPRndUtil.AddTo(ref hash);
        PVPHalfPauseMgr.AddTo(ref hash);
        foreach (var general in AttackGenerals)
            general.AddTo(ref hash);
        foreach (var general in DefenseGenerals)
            general.AddTo(ref hash);
        for (var i = 0; i < Others.Count; i++)
            AddTo(ref hash, Others.GetIndex(i));
        foreach (var artifact in mArtifactSkillDic)
            artifact.AddTo(ref hash);
        foreach (var elf in _dictElf)
            elf.AddTo(ref hash);
        PVPGod?.AddTo(ref hash);
        AddTo(ref hash, HeroDelayList);
        AddTo(ref hash, OtherDelayList);
        foreach (var cell in mMap.GetData())
            hash.Add(cell?.ID ?? PVPMapItem.NullId);
        return hash.Value;
    }

    static void AddTo(ref StateHash hash, EntityQueue queue)
    {
        var waiting = queue.GetList();
        for (var i = 0; i < waiting.Count; i++)
            AddTo(ref hash, (PVPEntity)waiting[i]);
    }

    static void AddTo(ref StateHash hash, PVPEntity entity)
    {
        if (entity is not PVPEntityEffect)
            entity.AddTo(ref hash);
    }

    /// <summary>Effects and some bullets share a count, so their ids depend on who looks.</summary>
    internal static int Stable(int id) => id > (int)eAutoIdKey.Effect ? (int)eAutoIdKey.Effect : id;
}
