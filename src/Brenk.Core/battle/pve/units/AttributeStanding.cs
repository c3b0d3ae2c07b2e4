namespace Brenk;

/// <summary>What stands where a script has put it, turned as that wants it.</summary>
public abstract class AttributeStanding : AttributeEnemy
{
    public Vector3 InitedEulerAngles { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        InitedEulerAngles = default;
    }
}
