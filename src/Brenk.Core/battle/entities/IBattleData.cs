namespace Brenk;

/// <summary>The running battle as shared rules see it.</summary>
public interface IBattleData
{
    AttributeBase? GetEntity(int id);
}
