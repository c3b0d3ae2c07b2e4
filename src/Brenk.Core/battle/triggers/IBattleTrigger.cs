namespace Brenk;

/// <summary>Answers an event at an entity. One object serves all entities of both battles.</summary>
public interface IBattleTrigger
{
    void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas);
}
