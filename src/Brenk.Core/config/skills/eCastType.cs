namespace Brenk;

/// <summary>How a trick is aimed.</summary>
public enum eCastType
{
    ReselectTarget,
    CurSelectPos,
    CurSelectedTarget,
    OnlySelf,
    SelfAOE,
    ScrapeByDirection,
    HorizontalScrape,
    EightDirByPoint,
    SelectTower,
    FanSplit,
}
