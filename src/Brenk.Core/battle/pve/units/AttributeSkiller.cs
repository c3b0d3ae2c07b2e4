namespace Brenk;

/// <summary>A unit that has skills.</summary>
[Lua]
public abstract class AttributeSkiller : AttributeEntity
{
    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        AddComp<ComPVESkills>();
    }
}
