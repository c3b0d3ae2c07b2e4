using System.Reflection;

namespace Brenk;

/// <summary>Says what a condition does when targets are chosen.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class BattleTargetSelectAttribute(string desc) : Attribute
{
    public string GetDesc() => desc;
}

/// <summary>Marks the id of a row of targets so that a designer's tool can show how they are chosen.</summary>
public sealed class SkillConfigShowAttribute : Attribute
{
    /// <summary>A line for each condition of the row.</summary>
    public string GetTargetsConTypeDesc(int targetConfigId) =>
        string.Join('\n', (ConfigMgr.GetTargetConfig().GetItem(targetConfigId)?.conTypes ?? []).Select(Describe));

    static string Describe(int condition) =>
        string.Concat(typeof(eTargetConType).GetField(((eTargetConType)condition).ToString())?
            .GetCustomAttributes<BattleTargetSelectAttribute>().Select(select => select.GetDesc()) ?? []);
}
