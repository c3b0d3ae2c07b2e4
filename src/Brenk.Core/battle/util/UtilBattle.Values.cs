/*
 * Turns loose values into typed ones and types or objects into text, mostly by reflection.
 * ChangeType tries its cases from the most special to the general Convert.ChangeType and calls
 * itself for the argument of a generic type. The enumeration helpers all rest on GetNamesArr.
 * Numbers are read and written in the invariant culture where one is named, so a decimal point
 * means the same on every machine.
 */
using System.Globalization;
using System.Reflection;

namespace Brenk;

public static partial class UtilBattle
{
    static readonly Dictionary<int, string> AttributeNames = new()
    {
        [eAttribute.HP] = "血 量",
        [eAttribute.MaxHp] = "最大血量",
        [eAttribute.MoveSpeed] = "移动速度",
        [eAttribute.PhysicalAttack] = "物理攻击",
        [eAttribute.PhysicalDefense] = "物理防御",
        [eAttribute.MagicAttack] = "魔法攻击",
        [eAttribute.MagicDefense] = "魔法防御",
        [eAttribute.AttackStateAttribute] = "攻击状态",
        [eAttribute.DefenseStateAttribute] = "防御状态",
        [eAttribute.Scale] = "缩 放",
        [eAttribute.Height] = "高 度",
        [eAttribute.DamagePer] = "伤害百分比",
        [eAttribute.MagicShield] = "魔法盾",
        [eAttribute.IsCastSkill] = "释放技能状态",
        [eAttribute.Frozen] = "冰 冻",
        [eAttribute.FrozenTouch] = "冰冻点击",
        [eAttribute.AttackSpeed] = "攻 速",
    };

    /// <summary>What designers call an attribute; otherwise its name in the code, or its number.</summary>
    public static string GetAttributeNameByType(int type) =>
        AttributeNames.GetValueOrDefault(type) ??
        typeof(eAttribute).GetFields().FirstOrDefault(field => field.GetRawConstantValue() is int value && value == type)?.Name ??
        type.ToString(CultureInfo.InvariantCulture);

    /// <summary>Turns a loose value into one of this type, if there is a way.</summary>
    public static object? ChangeType(object? value, Type type)
    {
        // For null, List<int> gives an empty list, while int, string and int? all give null.
        if (value == null)
            return type.IsGenericType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(value))
            return value;
        // This must come before Convert.ChangeType, which cannot make an enumeration from a
        // number. Text has to match a member's name in case too, or Enum.Parse throws; a number is
        // taken even if no member has it.
        if (type.IsEnum)
            return value is string name ? Enum.Parse(type, name) : Enum.ToObject(type, value);
        // Convert.ChangeType does not know int? either, so the text "12" first becomes the int 12
        // through the inner call and then goes to the constructor with one argument.
        if (type is { IsGenericType: true, IsInterface: false })
            return Activator.CreateInstance(type, ChangeType(value, type.GetGenericArguments()[0]));
        // Text is IConvertible, but Convert has no way from it to a Guid or a Version, so both are
        // built here before the last line would throw.
        if (value is string text && type == typeof(Guid))
            return new Guid(text);
        if (value is string version && type == typeof(Version))
            return new Version(version);
        // A value that is not IConvertible comes back unchanged, so the result need not be of the
        // wanted type.
        return value is IConvertible ? Convert.ChangeType(value, type, CultureInfo.InvariantCulture) : value;
    }

    /// <summary>The members of an enumeration with their numbers.</summary>
    public static Dictionary<string, int> GetEnumDic(Type type) => GetNamesArr(type).ToDictionary(name => name, name => Convert.ToInt32(Enum.Parse(type, name)));
    public static Dictionary<string, int> GetEnumDic<T>() where T : struct, Enum => GetEnumDic(typeof(T));
    /// <summary>
    /// Only static fields are members; the instance field that holds an enumeration's number is
    /// left out this way.
    /// </summary>
    public static string[] GetNamesArr(Type t) => [.. t.GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.Name)];
    public static string[] GetNamesArr<T>() where T : struct, Enum => GetNamesArr(typeof(T));

    /// <summary>The fields of an object as text, ten in a line, those that nobody else sees first.</summary>
    public static string GetProperties(object? t)
    {
        // Reflection does not return private fields of base classes here. The second call adds the
        // public fields, static ones included; null gives no fields and so an empty text.
        var fields = t?.GetType().GetFields(BindingFlags.NonPublic | BindingFlags.Instance).Concat(t.GetType().GetFields()) ?? [];
        // 23 fields make three lines, of 10, 10 and 3.
        var lines = fields.Select(field => $"{field.Name}:{field.GetValue(t)},   ").Chunk(10).Select(line => string.Concat(line));
        return string.Join(Environment.NewLine, lines);
    }

    /// <summary>Reads a number, also one like "1.2E3", to four places.</summary>
    public static decimal ChangeToDecimal(string strData) => Math.Round(decimal.Parse(strData, NumberStyles.Float, CultureInfo.InvariantCulture), 4);
}
