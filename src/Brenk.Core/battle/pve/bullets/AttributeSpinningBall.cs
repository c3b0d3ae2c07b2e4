namespace Brenk;

/// <summary>Circles its owner on its way out and back.</summary>
public sealed class AttributeSpinningBall : AttributeBoomerang
{
    /// <summary>Degrees in each frame.</summary>
    public float Angle { get; set; } = 1;

    /// <summary>Frames that it stays at its farthest.</summary>
    public int SpinningStayFrame { get; set; }
    public bool IsStayAtFarthest { get; set; }

    protected override void LoadConfig(ConfigItemCfgBullet row)
    {
        base.LoadConfig(row);
        Angle = row.spinningBallAngle;
        SpinningStayFrame = UtilBattle.GetFrameByTime(row.boomerangtime);
    }

    public override void InitAI(eEntityState explodeWay) => SetAI(AIKinds.SpinningBall);

    protected override void OnDispose()
    {
        base.OnDispose();
        Angle = 1;
        SpinningStayFrame = 0;
        IsStayAtFarthest = false;
    }
}
