namespace Brenk;

/// <summary>The will of an entity.</summary>
public interface IAI
{
    void Update(AttributeEntity attributeBase, BattleDatas datas);

    /// <summary>Forgets what it was about, without ending it.</summary>
    void ClearState();
}
