/*
 * Steers a missile through three phases, kept in its mState: level flight, half a circle upwards,
 * then the hunt. Each call of GetPos moves on the counters of the running phase, so it must run
 * once a frame. A change of phase takes effect in the next call. Each phase also leaves MoveDir
 * and a PosNext for the missile.
 */
namespace Brenk;

/// <summary>Flies ahead, rises in half a loop, and turns to its target more and more.</summary>
public sealed class ActionChaseLikeMissile : ActionChaseBase
{
    protected override Vector3 GetPos(AttributeEntity entity, BattleDatas datas)
    {
        var missile = (AttributeMissileBullet)entity;
        return missile.mState switch
        {
            eMissilePhase.MoveForward => FlyAhead(missile),
            eMissilePhase.MoveOnCircle => Loop(missile),
            _ => Hunt(missile),
        };
    }

    static Vector3 FlyAhead(AttributeMissileBullet missile)
    {
        missile.MoveDir = Vec.Normalize((missile.TargetStartPos - missile.PosCurrent) with { Y = 0 });
        var next = missile.PosCurrent + missile.MoveDir * missile.MoveSpeed;
        missile.PosNext = next + missile.MoveDir;
        missile.mCurForwardTime++;
        if (missile.mCurForwardTime >= missile.ForwardTime)
        {
            missile.mState = eMissilePhase.MoveOnCircle;
            // The centre lies one Radius above this step's end, so the circle begins at its lowest
            // point, just where the missile is.
            missile.OriginPos = next + new Vector3(0, missile.Radius, 0);
        }

        return next;
    }

    static Vector3 Loop(AttributeMissileBullet missile)
    {
        missile.distance += missile.MoveSpeed;
        var ahead = Vec.Normalize((missile.TargetStartPos - missile.OriginPos) with { Y = 0 });
        // Half the arc's angle: with Radius 2 and distance 6.28 it is 1.57 radians, or 90 degrees.
        // The half loop thus ends after a distance of a full circumference.
        var degrees = missile.distance * 0.5f / missile.Radius * (180 / MathF.PI);

        // From the lowest point of the circle, ahead and up.
        var spoke = Vec.TurnY(new Vector3(0, 0, missile.Radius), degrees);
        var next = missile.OriginPos - new Vector3(0, spoke.Z, 0) + ahead * spoke.X;
        var spread = next - missile.OriginPos;
        // On the way up this double cross product points back along the circle, so PosNext
        // subtracts it to lie ahead.
        missile.MoveDir = Vec.Cross(Vec.Cross(Vector3.UnitY, spread), Vec.Normalize(spread));
        missile.PosNext = next - missile.MoveDir;
        if (degrees >= 180)
            missile.mState = eMissilePhase.ChaseTarget;
        return next;
    }

    static Vector3 Hunt(AttributeMissileBullet missile)
    {
        var way = Vec.Normalize(missile.PosDst - missile.PosCurrent);
        // The turn starts from the direction of the last frame, and its share grows by lerpSpeed
        // each time, so the missile bends ever harder towards PosDst.
        missile.MoveDir = Vec.Normalize(Vec.Slerp(Vec.Normalize(missile.MoveDir), way, missile.lerpProgress));
        missile.lerpProgress += missile.lerpSpeed;

        // A whole step would carry a fast one past its target, and it would circle round it.
        var next = Vec.Distance(missile.PosCurrent, missile.PosDst) <= missile.MoveSpeed ? missile.PosDst : missile.PosCurrent + missile.MoveDir * missile.MoveSpeed;
        missile.PosNext = next + missile.MoveDir;
        return next;
    }
}
