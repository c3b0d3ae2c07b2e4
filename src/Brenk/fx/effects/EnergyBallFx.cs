namespace Brenk;

/// <summary>
/// Carries the energy of a kill to the tower that earned it: first along an arc away from the fallen guest, then home.
/// All speeds count by the frame.
/// </summary>
public sealed class EnergyBallFx : Behaviour
{
    EntityRef<AttributeTower> mTargetTower;
    Vector3 mTargetPos, mCircleInitPos, mCurDir;
    float mCurSpeed, mDistance, mMaxCircleAngle, mAngleLerp;
    bool mMovingCircle = true;
    bool mIsFlying;

    [TemplateField] public float speed { get; set; } = 1.3f;
    [TemplateField] public float addSpeed { get; set; } = 0.1f;
    [TemplateField] public float radius { get; set; } = 5;
    [TemplateField] public Vector3 direction { get; set; } = -Vector3.UnitX;

    /// <summary>How much more it turns home in each frame.</summary>
    [TemplateField] public float angelLerpSpeed { get; set; } = 0.08f;

    public int EnergyCount { get; private set; }

    public void Fly(Vector3 from, AttributeTower to, int energy)
    {
        (mCircleInitPos, mTargetPos, EnergyCount) = (from, to.PosCurrent, energy);
        mTargetTower = new EntityRef<AttributeTower>(to);
        Owner.SetLayers(ConstLayer.FxLayer);        // each time: it waits in its pool as its template is
        ResetFx();
    }

    /// <summary>Half of them take a new arc. The others have run through theirs and head straight home.</summary>
    public void ResetFx()
    {
        var dice = Rng.Shared;
        if (dice.Float() > 0.5f)
        {
            var way = dice.Direction() with { Y = 0 };
            direction = way == Vector3.Zero ? Vector3.UnitX : Vec.Normalize(way);
            radius = dice.Int(3, 7);
            mMaxCircleAngle = dice.Float(0.2f, 2) * MathF.PI;
            (mDistance, mAngleLerp) = (0, 0);
        }

        (mMovingCircle, mCurSpeed, mIsFlying) = (true, speed, true);
    }

    protected override void Update(float seconds)
    {
        if (!mIsFlying)
            return;

        mCurSpeed += addSpeed;
        if (mMovingCircle)
            MoveOnCircle();
        else if (Vector3.Distance(Owner.Position, mTargetPos) > mCurSpeed)
            MoveHome();
        else
            Arrive();
    }

    void MoveOnCircle()
    {
        mDistance += mCurSpeed;
        var angle = mDistance / radius;
        if (angle > mMaxCircleAngle)
            (mMovingCircle, angle) = (false, mMaxCircleAngle);

        var (sin, cos) = MathF.SinCos(angle);
        var next = mCircleInitPos + direction * (radius * sin) + Vector3.UnitY * (radius - radius * cos);
        mCurDir = Vec.Normalize(next - Owner.Position);
        Owner.Position = next;
    }

    void MoveHome()
    {
        mAngleLerp += angelLerpSpeed;
        var home = Vec.Normalize(mTargetPos - Owner.Position);
        Owner.Position += Vec.Normalize(Vec.Lerp(mCurDir, home, mAngleLerp)) * mCurSpeed;
    }

    void Arrive()
    {
        mIsFlying = false;
        if (mTargetTower.Value is { IsDestory: false } tower)
            tower.AddEnergy(EnergyCount);
        ModelPoolMgr.Instance.UnLoad(Owner);
    }
}
