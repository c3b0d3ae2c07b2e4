namespace Brenk;

/// <summary>A push that an entity cannot resist.</summary>
public sealed class CommonComKnock : ComCurve
{
    public bool IsKnock { get; set; }
    public eKnockType CurKnockType { get; set; }
    public float KnockDist { get; set; }

    /// <summary>The curve as the table has it, for the next one.</summary>
    public List<object>? MotionCurve { get; set; }

    /// <summary>How many more come after this one.</summary>
    public int KnockCount { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        IsKnock = false;
        CurKnockType = 0;
        KnockDist = 0;
        MotionCurve = null;
        KnockCount = 0;
    }
}
