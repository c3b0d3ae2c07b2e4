namespace Brenk;

/// <summary>
/// Draws that come the same from the same seed: from one table, by two cursors that do not move each other. Buffs with
/// a chance and skills with a probability draw here in both kinds of battle.
/// </summary>
public static class PVPRndUtil
{
    static int mIndex;
    static int mDamgeIndex;

    public static void InitSeed(int seedIndex) => mIndex = mDamgeIndex = Math.Clamp(seedIndex, 0, PVPRnd.Count - 1);

    /// <summary>Whoever only wants to know what would happen puts them back afterwards.</summary>
    public static (int General, int Damage) Cursors
    {
        get => (mIndex, mDamgeIndex);
        set => (mIndex, mDamgeIndex) = value;
    }

    public static void AddTo(ref StateHash hash) => hash.Add(mIndex, mDamgeIndex);

    /// <summary>1 to 10,000.</summary>
    public static int GetRawNum()
    {
        var value = Draw(ref mIndex);
        UtilBattle.Debug($"[DoDamage] GetRawNum: value:{value}, index:{mIndex}");
        return value;
    }

    /// <summary>0 to 100.</summary>
    public static int GetNumber()
    {
        UtilBattle.Debug($"[DoDamage] GetNumber ");
        return (int)(GetRawNum() / 100f);
    }

    /// <summary>Above 0, up to 1.</summary>
    public static float Value
    {
        get
        {
            UtilBattle.Debug($"[DoDamage] Value ");
            return GetRawNum() / 10_000f;
        }
    }

    /// <summary>0 to max. Takes two draws.</summary>
    public static int Range(int max)
    {
        UtilBattle.Debug($"[DoDamage] Range ");
        return GetRawNum() * GetRawNum() % (max + 1);
    }

    /// <summary>From start to end, both included.</summary>
    public static int RangeIncludeEnd(int start, int end)
    {
        UtilBattle.Debug($"[DoDamage] RangeIncludeEnd ");
        return (int)Numbers.Lerp(start, end + 1, (GetRawNum() - 1) / 10_000f);
    }

    /// <summary>1 to 10,000, for hits. The frame is only for whoever reads the log.</summary>
    public static int GetRawNumByNow(int now)
    {
        var value = Draw(ref mDamgeIndex);
        UtilBattle.Debug($"[DoDamage] GetRawNumByNow {value} {now}");
        return value;
    }

    /// <summary>0 to 100, for hits.</summary>
    public static int GetDamageNumber()
    {
        UtilBattle.Debug($"[DoDamage] GetDamageNumber ");
        return (int)(GetRawNumByNow(BattleModel.Instance.Now) / 100f);
    }

    static int Draw(ref int index)
    {
        index = (index + 1) % PVPRnd.Count;
        return PVPRnd.RndNums[index];
    }
}
