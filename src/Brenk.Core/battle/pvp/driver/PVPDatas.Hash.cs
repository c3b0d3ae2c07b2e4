namespace Brenk;

// Hunting the frame in which two battles part.
public sealed partial class PVPDatas
{
    /// <summary>Where the battle stands. Effects do not count: a skipped battle has none.</summary>
    public long GetStateHash()
    {
        var hash = new StateHash();
        hash.Add(Now, BattleModel.Instance.UINow);
        hash.Add(EnergyForAtkSide, EnergyForDefSide);
        hash.Add(AtkEnergyTickCount, DefEnergyTickCount);
        PVPRndUtil.AddTo(ref hash);
        foreach (var general in AttackGenerals)
            general.AddTo(ref hash);
        foreach (var general in DefenseGenerals)
            general.AddTo(ref hash);
        return hash.Value;
    }
}
