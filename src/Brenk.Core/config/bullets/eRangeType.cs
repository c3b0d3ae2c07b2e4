namespace Brenk;

/// <summary>The shape of an area.</summary>
public enum eRangeType
{
    Circle = 1,
    Rect = 2,
    Fan = 3,
    RectByTarget = 4,
    RectByScrape = 5,
    Ring = 6,
}
