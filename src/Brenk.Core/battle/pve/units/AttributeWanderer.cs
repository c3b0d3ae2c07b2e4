namespace Brenk;

/// <summary>Somebody who wanders about until he is hurt.</summary>
public sealed class AttributeWanderer : AttributeEnemy
{
    bool mIsAggresive;

    public override bool IsMidSide => true;
    public override Vector3 GetNextForwardPos() => PosDst;
    public bool IsAggressive() => mIsAggresive;

    /// <summary>Its bad mood can be seen by now.</summary>
    public bool IsChanged { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        mIsAggresive = false;
        IsChanged = false;
    }
}
