namespace Brenk;

/// <summary>Shows the effects of several buffs one after the other, not on top of each other.</summary>
public sealed class PVEBuffRotater
{
    public void AddBuffEffect(int effectId, AttributeEntity? attacker, AttributeEntity? defense) => throw new NotImplementedException();
    public void RemoveBuffEffect(int effectId) => throw new NotImplementedException();
    public void UpdateBuffEffect() => throw new NotImplementedException();
    public void ForceClearBuffEffect() => throw new NotImplementedException();
}
