namespace Brenk;

/// <summary>Keeps the one area that shows where a skill will land which belongs to no tower.</summary>
public sealed class CastAreaMgr : QSingleton<CastAreaMgr>
{
    CastAreaItem? mComp;

    CastAreaItem Comp => mComp ??= UIPoolableFactory.Get<CastAreaItem, CastAreaData>(default);

    public void Init() => Comp.SetActive(false, eRangeType.Circle);

    /// <summary>The battle takes the area back.</summary>
    public void Clear() => mComp = null;

    public void Drag(Vector3 point, float scaleX, float scaleY, Color color) =>
        Comp.Set(new CastAreaData(point + Const.vEFFECT_OFFSET, new Vector3(scaleX, 0, scaleY), color));

    public void Active(bool isActive, eRangeType rangeType) => Comp.SetActive(isActive, rangeType);
}
