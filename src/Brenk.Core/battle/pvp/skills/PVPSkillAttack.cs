namespace Brenk;

/// <summary>The usual skill: a bullet for each target.</summary>
public class PVPSkillAttack(int configId) : PVPSkillBase(configId);
