namespace Brenk;

/// <summary>A tower that does not turn.</summary>
public sealed class AttributeSimpleTower : AttributeTower
{
    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.SimpleTower;
    }
}
