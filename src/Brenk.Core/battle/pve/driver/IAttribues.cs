namespace Brenk;

/// <summary>A list of entities of the battle against guests.</summary>
public interface IAttribues
{
    /// <summary>One step for each.</summary>
    void Execute(BattleDatas datas);

    /// <summary>Shows those that have changed.</summary>
    void Render(BattleDatas datas);

    bool ContainsKey(int id);
    bool Contains(AttributeEntity entity);
    void Remove(AttributeEntity entity);
    void Rename(AttributeEntity entity, int id);
    void Clear();
    void AddTo(ref StateHash hash);
}
