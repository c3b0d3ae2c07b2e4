namespace Brenk;

/// <summary>One move of the camera while a trick is shown.</summary>
public sealed class CamEventConfig : JsonRecord
{
    public int Type { get; set; }
    public float Duration { get; set; }
    public float FOV { get; set; }
    public float Interval { get; set; }
    public int TargetType { get; set; }
    public List<CurveKeyFrame> ListCurve { get; set; } = [];

    protected override string[] Members => [nameof(Type), nameof(Duration), nameof(FOV), nameof(Interval), nameof(TargetType), nameof(ListCurve)];
}
