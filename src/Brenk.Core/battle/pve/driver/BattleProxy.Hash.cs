namespace Brenk;

// Hunting the frame in which two battles part.
public sealed partial class BattleProxy
{
    /// <summary>Where the battle stands. From the same seed and the same commands it is the same in each frame.</summary>
    public long GetStateHash()
    {
        var hash = new StateHash();
        hash.Add(Now, Datas.BattleSpeed);
        hash.Add(mPauseCount, DontNeedKillCount);
        hash.Add(ComRandom.Rng.State);
        PVPRndUtil.AddTo(ref hash);

        Datas.AddTo(ref hash);
        return hash.Value;
    }
}
