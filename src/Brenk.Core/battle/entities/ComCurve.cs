namespace Brenk;

/// <summary>A flight in a curve.</summary>
public class ComCurve : ICom
{
    static readonly Curve Straight = [];        // nobody adds to it

    public int StartFrame { get; set; }

    /// <summary>How many frames it takes; 0: it is over.</summary>
    public int TotalFrame { get; set; }

    /// <summary>The height above the straight way, over time from 0 to 1.</summary>
    public Curve Curve { get; set; } = Straight;
    public Vector3 StartPos { get; set; }
    public Vector3 EndPos { get; set; }

    public float High => MathF.Max(0, Curve.Highest);
    public float Distance => Vec.Distance(StartPos, EndPos);

    /// <summary>From how far it goes, in a straight line, and how fast.</summary>
    public void CalcTotalTime(float a, float speed)
    {
        if (Curve.Count > 0)
            a = UtilBattle.GetEllipseC(a, High);
        TotalFrame = (int)(a / speed);
    }

    protected override void OnDispose()
    {
        StartFrame = 0;
        TotalFrame = 0;
        Curve = Straight;
        StartPos = default;
        EndPos = default;
    }
}
