using System.Reflection;
using System.Text.RegularExpressions;

namespace Brenk.Tests;

/// <summary>
/// Lets tables of tests say names where the game's own have numbers, "type":AddHpByMaxHp in place of "type":105. Which names a
/// column knows, its mark in the row's class tells.
/// </summary>
static partial class TableNames
{
    static readonly Dictionary<Type, Type[]> Marks = new()
    {
        [typeof(BattleAttributeTypeAttribute)] = [typeof(eAttribute)],
        [typeof(SkillTypeAttribute)] = [typeof(eSkill)],
        [typeof(CastTypeAttribute)] = [typeof(eCastType)],
        [typeof(NTriggerAttribute)] = [typeof(eAttackCountTrigger)],
    };

    // The conditions of both battles share a column, which is a list.
    static readonly Type[] Conditions = [typeof(eTargetConType), typeof(ePVPTargetCondition)];

    /// <summary>The same table, all in numbers.</summary>
    public static string ToNumbers(string table, Type row) =>
        Column().Replace(table, column => Word().Replace(column.Value, word => Number(row, column.Groups[1].Value, word.Value)));

    static string Number(Type row, string column, string name) =>
        Kinds(row.GetProperty(column)).Select(kinds => kinds.GetField(name)?.GetRawConstantValue()).FirstOrDefault(number => number != null)?.ToString()
        ?? throw new ArgumentException($"{row.Name}.{column} knows no {name}.");

    static IEnumerable<Type> Kinds(PropertyInfo? column) => column?.Name == nameof(ConfigItemCfgTarget.conTypes)
        ? Conditions
        : (column?.CustomAttributes ?? []).SelectMany(mark => mark.AttributeType == typeof(EnumAttribute)
            ? [(Type)mark.ConstructorArguments[0].Value!]
            : Marks.GetValueOrDefault(mark.AttributeType, []));

    [GeneratedRegex("""
        (?<="(\w+)":)[^"{}]+
        """)]
    private static partial Regex Column();

    // No part of a number, such as the e of 7e0.
    [GeneratedRegex(@"(?<![\w.])(?!(true|false|null)\b)[a-zA-Z]\w*")]
    private static partial Regex Word();
}
