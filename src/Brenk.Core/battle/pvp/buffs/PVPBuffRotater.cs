namespace Brenk;

/// <summary>The buff effects at one point of a model. They are seen in turn.</summary>
public sealed class PVPBuffRotater
{
    public void AddBuffEffect(int effectId, PVPEntity? attacker, PVPEntity? defense, PVPSkillBase? sourceSkill) { }
    public void MinusEffectCount(int effectId) { }
    public void UpdateBuffEffect(PVPDatas datas) { }
    public void ForceClearBuffEffect() { }
}
