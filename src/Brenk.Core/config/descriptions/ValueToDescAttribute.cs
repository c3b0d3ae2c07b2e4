namespace Brenk;

/// <summary>Marks a number of the tables so that a designer's tool can show what it means.</summary>
public abstract class ValueToDescAttribute : Attribute
{
    public abstract string? GetDesc(object obj);
}

/// <summary>The kind of a skill, as a value or a plain int.</summary>
public sealed class SkillTypeAttribute : ValueToDescAttribute
{
    public override string GetDesc(object obj) => ((eSkill)obj).ToString();
}

/// <summary>The same from whatever a table holds.</summary>
public sealed class BattlePVPSkillAttribute : ValueToDescAttribute
{
    public override string GetDesc(object obj) => ((eSkill)UtilObject.ToInt(obj)).ToString();
}

public sealed class CastTypeAttribute : ValueToDescAttribute
{
    public override string GetDesc(object obj) => ((eCastType)obj).ToString();
}

public sealed class NTriggerAttribute : ValueToDescAttribute
{
    public override string GetDesc(object obj) => ((eAttackCountTrigger)obj).ToString();
}

/// <summary>An attribute of units, by the name that players read.</summary>
public sealed class BattleAttributeTypeAttribute : ValueToDescAttribute
{
    public override string GetDesc(object obj) => UtilBattle.GetAttributeNameByType(UtilObject.ToInt(obj));
}

public sealed class EnumAttribute(Type mType) : ValueToDescAttribute
{
    public Type Kinds => mType;

    public override string? GetDesc(object obj) => Enum.GetName(mType, obj);
}
