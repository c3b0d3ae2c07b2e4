namespace Brenk;

/// <summary>A bullet that hits everybody around the place where it lands.</summary>
[Lua]
public class AttributeAOEBullet : AttributeBullet
{
    public eRangeType RangeType { get; set; } = eRangeType.Circle;
    public float RangeWidth { get; set; }
    public float RangeHeight { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        RangeType = eRangeType.Circle;
        RangeWidth = 0;
        RangeHeight = 0;
    }
}
