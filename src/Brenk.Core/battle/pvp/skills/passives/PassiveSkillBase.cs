namespace Brenk;

/// <summary>A skill that its owner does not cast: something sets it off.</summary>
public abstract class PassiveSkillBase(int configId) : PVPSkillBase(configId)
{
    public abstract void InitPassiveSkill(PVPEntity en);
}
