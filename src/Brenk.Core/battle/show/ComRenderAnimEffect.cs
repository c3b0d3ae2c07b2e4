namespace Brenk;

/// <summary>Which effect an entity has about it in which animation state.</summary>
public sealed class ComRenderAnimEffect : ICom
{
    readonly Dictionary<eAnimationState, int> mEffects = [];

    public void AddData(eAnimationState state, int effectId) => mEffects[state] = effectId;

    /// <summary>The effect's id, or 0.</summary>
    public int GetData(eAnimationState state) => mEffects.GetValueOrDefault(state);

    protected override void OnDispose() => mEffects.Clear();
}
