namespace Brenk;

/// <summary>Something to be smashed.</summary>
public sealed class AttributeBox : AttributeStanding
{
    public const int NoBox = -1;

    /// <summary>The number that the scripts know it by.</summary>
    public int BoxID { get; set; } = NoBox;

    protected override void InitMonster() { }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.Box;
        SetAI(AIKinds.Box);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        BoxID = NoBox;
    }
}
