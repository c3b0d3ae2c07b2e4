namespace Brenk;

/// <summary>Chooses targets by the steps that a row of the table names.</summary>
public sealed class NewTargetMgr : QSingleton<NewTargetMgr>
{
    /// <summary>The result is good until the next choice. With number −1, there is no limit.</summary>
    public TargetResult GetTargets(
        AttributeEntity owner, BattleDatas data, int targetConfigId, int number,
        float rangeWdith, float rangeHeight, eRangeType rangeType, Vector3 pos, bool excludeStealthMode) => throw new NotImplementedException();

    /// <summary>Whether a target stands on the ground.</summary>
    public static bool CanSelect(AttributeEntity target) => target.GetFallingHeight() <= 0;
}
