namespace Brenk;

/// <summary>The states that entities can be in, one object each.</summary>
public static class States
{
    static readonly Dictionary<eEntityState, IState> All = [];

    /// <summary>Null: nobody can be in this state.</summary>
    public static IState? Get(eEntityState state) => All.GetValueOrDefault(state);
}
