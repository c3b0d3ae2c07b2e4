namespace Brenk;

// The player's tricks.
public static partial class UtilLua
{
    /// <summary>Drops the trick that is being aimed.</summary>
    public static void CastRangeOnClickCancelRect() => CastRangeMgr.Instance.OnClickCancelRect();
}
