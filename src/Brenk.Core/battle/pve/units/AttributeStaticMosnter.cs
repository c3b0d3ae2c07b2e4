namespace Brenk;

/// <summary>Somebody who stands where he is.</summary>
public sealed class AttributeStaticMosnter : AttributeEnemy
{
    public const int NoBox = -1;

    public Vector3 InitedEulerAngles { get; set; }

    /// <summary>The number that the scripts know it by.</summary>
    public int BoxID { get; set; } = NoBox;

    public override bool IsMidSide => true;
    public override Vector3 GetNextForwardPos() => PosCurrent;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.StaticMonster;
        SetAI(AIKinds.StaticMonster);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        InitedEulerAngles = default;
        BoxID = NoBox;
    }
}
