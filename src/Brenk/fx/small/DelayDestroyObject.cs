namespace Brenk;

/// <summary>Destroys its object after a while and holds a resource until then.</summary>
public sealed class DelayDestroyObject : SBehaviour
{
    Resource? mResReferrence;

    public void InitRef(Resource resRef, float delayTime)
    {
        resRef.Retain();
        mResReferrence?.Release();
        mResReferrence = resRef;
        CancelCalls();
        CallLater(Owner.Destroy, delayTime);
    }

    protected override void InitMono() { }

    // What hangs on a model that is given back would come again with it.
    protected override void OnDisable() => Owner.Destroy();

    protected override void DestroyMono()
    {
        mResReferrence?.Release();
        mResReferrence = null;
    }
}
