namespace Brenk;

/// <summary>What a kind of entity can be about: the first state that applies, from the top. Before that, some do a little work in every frame.</summary>
public sealed class AIKind(Action<AttributeEntity>? eachFrame, params eEntityState[] states)
{
    public AIKind(params eEntityState[] states) : this(null, states) { }

    public IReadOnlyList<eEntityState> Names => states;

    /// <summary>Move ways without a state of their own leave a gap.</summary>
    public IState[] States => field ??= [.. states.Select(Brenk.States.Get).OfType<IState>()];

    public void EachFrame(AttributeEntity entity) => eachFrame?.Invoke(entity);
}
