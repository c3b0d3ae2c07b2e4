namespace Brenk;

/// <summary>Something that falls out of a guest, bounces and stays.</summary>
public sealed class DropItemEffect : Behaviour
{
    const float Gravity = -9.81f;

    /// <summary>Slower than that, it no longer bounces.</summary>
    const float LeastBounce = 1;

    Vector3 mVelocity;
    bool mIsMoving;
    bool mIsPooled;

    [TemplateField] public Vector3 initPos { get; set; } = new(0, 2, 0);
    [TemplateField] public float deadHeight { get; set; }
    [TemplateField] public float bounceFactor { get; set; } = 0.7f;

    /// <summary>How fast it may set out.</summary>
    [TemplateField] public Vector3 randomVec { get; set; } = new(3, 0, 3);

    /// <summary>One that came from the pool of models goes back there when it rests.</summary>
    public void InitDrop(Resource? res, Vector3 startPos)
    {
        var dice = Rng.Shared;
        Drop(startPos, new Vector3(dice.Float(-randomVec.X, randomVec.X), dice.Float(0, randomVec.Y), dice.Float(-randomVec.Z, randomVec.Z)));
        mIsPooled = res != null;
    }

    internal void Drop(Vector3 startPos, Vector3 velocity)
    {
        Owner.Position = startPos with { Y = initPos.Y };
        (mVelocity, mIsMoving) = (velocity, true);
    }

    protected override void Update(float seconds)
    {
        if (!mIsMoving)
            return;

        mVelocity.Y += Gravity * seconds;
        Owner.Position += mVelocity * seconds;
        if (mVelocity.Y <= 0 && Owner.Position.Y <= deadHeight)
            Land();
    }

    void Land()
    {
        var speed = -mVelocity.Y * bounceFactor;
        if (speed > LeastBounce)
        {
            mVelocity = new Vector3(0, speed, 0);
            return;
        }

        Owner.Position = Owner.Position with { Y = deadHeight };
        mIsMoving = false;
        if (mIsPooled)
            ModelPoolMgr.Instance.UnLoad(Owner);
        mIsPooled = false;
    }
}
