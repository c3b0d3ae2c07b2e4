namespace Brenk;

/// <summary>Something that stands in the guests' way.</summary>
public sealed class AttributeObstacle : AttributeEntity
{
    public eRangeType RangeType { get; set; } = eRangeType.Circle;
    public float RangeWidth { get; set; }
    public float RangeHeight { get; set; }

    public override bool IsAngleOkNow() => true;

    /// <summary>Whether it holds this one.</summary>
    public bool IsTarget(AttributeEntity target) => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        RangeType = eRangeType.Circle;
        RangeWidth = 0;
        RangeHeight = 0;
    }
}
