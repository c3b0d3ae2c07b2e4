namespace Brenk;

/// <summary>Destroys its object after a while and holds a resource until then.</summary>
public sealed class DelayDestroyObject : SBehaviour
{
    Resource? resReferrence;

    public void InitRef(Resource resRef, float delayTime)
    {
        resRef.Retain();
        resReferrence?.Release();
        resReferrence = resRef;
        CancelCalls();
        CallLater(Owner.Destroy, delayTime);
    }

    protected override void InitMono() { }

    // What hangs on a model that is given back would come again with it.
    protected override void OnDisable() => Owner.Destroy();

    protected override void DestroyMono()
    {
        resReferrence?.Release();
        resReferrence = null;
    }
}
