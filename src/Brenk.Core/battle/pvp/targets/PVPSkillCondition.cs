namespace Brenk;

/// <summary>Whether a skill, a buff or a trigger may work. Made from a row of CfgPVPCondition, or joined from others.</summary>
public delegate bool PVPSkillCondition(AttributeBase en, IBattleData datas, SkillBase? skill);
