/*
 * Places an entity on its ComCurve by the frames passed since StartFrame, not by adding up steps.
 */
namespace Brenk;

/// <summary>Flies in a curve.</summary>
public class ActionChaseCurve : ActionChaseBase
{
    protected override Vector3 GetPos(AttributeEntity entity, BattleDatas datas)
    {
        if (entity.GetComp<ComCurve>() is not { } flight)
            return default;
        // Must come before At, which divides by TotalFrame.
        if (flight.TotalFrame == 0)
            return flight.EndPos;

        var passed = datas.FrameCount - flight.StartFrame;
        if (entity is AttributeBullet bullet)
            bullet.PosNext = At(flight, passed + 1);
        return At(flight, passed);
    }

    static Vector3 At(ComCurve flight, int passed)
    {
        // With StartFrame 100 and TotalFrame 20, frame 105 gives t = 0.25, and PosNext is taken at
        // 0.3.
        var t = (float)passed / flight.TotalFrame;
        return Vec.Lerp(flight.StartPos, flight.EndPos, t) + new Vector3(0, flight.Curve.At(t), 0);
    }
}
