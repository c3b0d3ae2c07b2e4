namespace Brenk;

/// <summary>Somebody is thrown back.</summary>
public sealed class PVPComKnock : ICom
{
    public Curve? KnockCurve { get; set; }

    /// <summary>How much of it is left.</summary>
    public int KnockFrames { get; set; }
    public int KnockTotalFrames { get; set; }
    public Vector3 KnockStartPos { get; set; }
    public Vector3 KnockEndPos { get; set; }

    /// <summary>Throws the target away from the attacker, unless it is too heavy or already flies.</summary>
    public void SetKnockCfgID(int id, PVPEntity atk, PVPEntity target)
    {
        var weight = (int)target.GetBasicAddBuffData(eAttribute.KnockWeight);
        if (KnockFrames >= 1 || ConfigMgr.GetKnock().GetItem(id) is not { } row || weight > row.weight)
            return;

        KnockStartPos = target.BaseData.Position;
        KnockEndPos = KnockStartPos - Vec.Normalize(atk.BaseData.Position - KnockStartPos) * row.distance;
        KnockFrames = KnockTotalFrames = UtilBattle.GetFrameByTime(row.totalTime);
        KnockCurve = UtilBattle.CreateCurveFromConfig(row.motionCurve);
    }

    protected override void OnDispose()
    {
        KnockCurve = null;
        KnockFrames = KnockTotalFrames = 0;
        KnockStartPos = KnockEndPos = default;
    }
}
