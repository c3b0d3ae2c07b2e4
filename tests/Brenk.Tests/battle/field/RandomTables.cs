/*
 * Writes random config tables as the text a SmallBattle reads. ToString lists the tables, Table
 * numbers their rows, and Row goes through the properties of the row class by reflection, so a new
 * property gets a value without a change here. For each field Row takes the first that applies: a
 * fixed kind, a slip, a usual value, or whatever Value makes of the property's type.
 */
using System.Globalization;
using System.Reflection;

namespace Brenk.Tests;

/// <summary>
/// Tables that nobody would write: skills of every type, buffs of every kind, and each field something that it may be, or
/// may be by mistake. What names another row mostly finds one.
/// </summary>
public sealed class RandomTables(int seed, bool hasSlips = false)
{
    /// <summary>
    /// Ids run from 1 to this number, both for the rows written and for the references to them;
    /// RandomBattle draws its ids from the same range.
    /// </summary>
    public const int Rows = 40;

    // Two guests who keep calling each other back to life would never be gone.
    static readonly int[] BuffTypes = [.. typeof(eAttribute).GetFields().Select(field => (int)field.GetRawConstantValue()!).Except([eAttribute.ReBornOnBuff])];

    /// <summary>Fields that are not just any number: the largest value that makes sense.</summary>
    static readonly Dictionary<string, int> Highest = new()
    {
        ["point"] = 6, ["mathType"] = 5, ["overlayType"] = 5, ["targetSelect"] = 8, ["isAOE"] = 3, ["aoeRangeType"] = 6,
        ["castType"] = 9, ["cdType"] = 2, ["skillType"] = 10, ["formulatype"] = 12, ["atkCountType"] = 11, ["damageType"] = 2,
        ["count"] = 6, ["cellCount"] = 6, ["brushNum"] = 3, ["conTypes"] = 24, ["triggetEffectType"] = 15, ["triggetTimeType"] = 6,
        ["mapPath"] = 2, ["mapPoint"] = 2, ["movePoint"] = 2, ["cdPoint"] = 2, ["knockCount"] = 2, ["line"] = 2, ["gotoPos"] = 2, ["gateFromPos"] = 2, ["gateToPos"] = 2, ["path"] = 2,
        ["probability"] = 100, ["knockProbability"] = 100, ["state"] = 3, ["buffType"] = 3, ["buffExecuteType"] = 4,
    };

    /// <summary>What a sensible row has, so that most skills meet somebody.</summary>
    static readonly Dictionary<string, string[]> Usual = new()
    {
        ["conTypes"] = ["[3,1,0,2,8]", "[3,1,0]", "[3,1,0,7,8]", "[3,1,12,0,7]", "[17,0,7,8]", "[15,18,0]", "[6]"],
        ["num"] = ["1", "3", "-1"],
        ["probability"] = ["100"],
        ["totalTime"] = ["0.5"],
        ["cdType"] = ["0"],
        ["limitOfReleaseTimes"] = ["0"],
        ["ringRange"] = ["0.0"],
        ["skillstartTime"] = ["0.0"],
        ["storageTime"] = ["0.0", "0.4"],
        ["aoeRangeType"] = ["1"],
        ["attackRange"] = ["5.0", "12.0", "60.0"],
        ["implementTime"] = ["0.3", "0.6"],
        ["waitTime"] = ["0.3", "1.0", "3.0"],
        ["skillDamage"] = ["[1.0]", "[0.5,2.0]"],
        ["moveSpeed"] = ["10.0", "30.0"],
        ["firstHurtRate"] = ["1.0"],
        ["aoeRangeWidth"] = ["3", "6"],
        ["duration"] = ["1.0", "4.0"],
    };

    /// <summary>
    /// Moves on while the text is built. The same seed gives the same text from a new instance, but
    /// a second ToString on one instance gives another.
    /// </summary>
    readonly Rng mRng = new(seed);

    /// <summary>
    /// Types are spread by id rather than drawn, so that none is missed: 2 + id % 37 takes 40
    /// skills through 2 to 38, and id % 3 shares out three triggers. Skill 4, for example, gets
    /// type 6 and trigger 0. Buffs draw theirs, as BuffTypes is a list of constants and not a plain
    /// range.
    /// </summary>
    public override string ToString() => string.Join("\n",
        Table<ConfigItemCfgSkill>("CfgSkill", id => (2 + id % 37, id % 3 == 0 ? 7 : id % 3 == 1 ? 0 : 1)),
        Table<ConfigItemCfgBuff>("CfgBuff", _ => (BuffTypes[mRng.Int(0, BuffTypes.Length)], null)),
        Table<ConfigItemCfgBuffRule>("CfgBuffRule", id => (id % 6 + 1, null)),
        Table<ConfigItemCfgBullet>("CfgBullet"),
        Table<ConfigItemCfgTarget>("CfgTarget"),
        Table<ConfigItemCfgTriggerEffect>("CfgTriggerEffect"),
        Table<ConfigItemCfgDamage>("CfgDamage"),
        Table<ConfigItemCfgKnock>("CfgKnock", id => (id % 5 + 1, null)),
        Table<ConfigItemCfgAffect>("CfgAffect"),
        Table<ConfigItemCfgBossSummonMonster>("CfgBossSummonMonster"),
        Table<ConfigItemCfgGate>("CfgGate"),
        Table<ConfigItemCfgMonsterGoTo>("CfgMonsterGoTo"),
        Table<ConfigItemCfgObstacle>("CfgObstacle"),
        Table<ConfigItemCfgShapeShift>("CfgShapeShift"),
        Table<ConfigItemCfgSummon>("CfgSummon", id => (id % 5, null)),
        Table<ConfigItemCfgSummonAffect>("CfgSummonAffect"),
        Table<ConfigItemCfgSummonAlly>("CfgSummonAlly"),
        Table<ConfigItemCfgEffect>("CfgEffect", id => (id % 8, null)),
        Table<ConfigItemCfgCameraShake>("CfgCameraShake"),
        Table<ConfigItemCfgHitMark>("CfgHitMark"));

    /// <summary>
    /// Gives text such as CfgGate {1:{...},2:{...}} up to row 40. Without a kind function the pair
    /// is null, and a field named type is filled like any other.
    /// </summary>
    string Table<T>(string name, Func<int, (int Type, int? Trigger)>? kind = null) =>
        $"{name} {{{string.Join(",", Enumerable.Range(1, Rows).Select(id => $"{id}:{{{Row(typeof(T), kind?.Invoke(id))}}}"))}}}";

    /// <summary>
    /// The first matching arm wins, so fixed kinds are never hit by a slip. A slip comes once in 40
    /// fields, and if Slip has none for the type, its null lets the field pass to the arms below.
    /// Usual values are taken four times in five. Without hasSlips no draw is made for them, so the
    /// same seed gives quite different tables with and without. A kind for rows with
    /// skillTriggerType must bring a Trigger, since null is written as nothing.
    /// </summary>
    string Row(Type row, (int Type, int? Trigger)? kind) => string.Join(",", row.GetProperties().Select(field => $"\"{field.Name}\":" + field.Name switch
    {
        "type" when kind != null => $"{kind.Value.Type}",
        "skillTriggerType" when kind != null => $"{kind.Value.Trigger}",
        "targetType" when row == typeof(ConfigItemCfgBuff) => "-1",
        _ when hasSlips && HasSlips.Contains(row) && mRng.Int(0, 40) == 0 && Slip(field) is { } slip => slip,
        _ when Usual.TryGetValue(field.Name, out var values) && mRng.Int(0, 5) > 0 => values[mRng.Int(0, values.Length)],
        _ => Value(field),
    }));

    /// <summary>Where a slip may hold up a battle.</summary>
    static readonly Type[] HasSlips =
    [
        typeof(ConfigItemCfgSkill), typeof(ConfigItemCfgBullet), typeof(ConfigItemCfgBuff), typeof(ConfigItemCfgSummon),
        typeof(ConfigItemCfgBossSummonMonster), typeof(ConfigItemCfgSummonAffect),
    ];

    string? Slip(PropertyInfo field)
    {
        // The first and third are the limits of int, where one more or one less overflows. The
        // others are far too large for a sensible row, yet leave room for sums.
        string[] numbers = ["2147483647", "999999", "-2147483648", "-999999"];
        var number = numbers[mRng.Int(0, numbers.Length)];
        return field.PropertyType == typeof(int) ? number
            : field.PropertyType == typeof(float) ? number + ".0"
            : field.PropertyType == typeof(List<int>) ? $"[{number},{number}]"
            : field.PropertyType == typeof(List<float>) ? $"[{number}.0,{number}.0]"
            : null;
    }

    /// <summary>
    /// Chooses by the type of the property. What is neither a number nor a list of numbers becomes
    /// null, except curves, which get three fixed keys.
    /// </summary>
    string Value(PropertyInfo field)
    {
        if (field.PropertyType == typeof(int))
            return Whole(field.Name);
        if (field.PropertyType == typeof(float))
            return Broken();
        if (field.PropertyType == typeof(List<int>))
            return List(() => Whole(field.Name));
        if (field.PropertyType == typeof(List<float>))
            return List(Broken);
        return field.Name.EndsWith("Curve") ? "[[0.0,0.0,0.0,4.0],[0.5,2.0,0.0,0.0],[1.0,0.0,-4.0,0.0]]" : "null";
    }

    // Without a highest value, it is the id of another row.
    string Whole(string name) =>
        Highest.TryGetValue(name, out var highest) ? $"{mRng.Int(0, highest + 1)}" :
        mRng.Int(0, 6) == 0 ? $"{mRng.Int(-1, 1)}" : $"{mRng.Int(1, Rows + 1)}";

    string Broken()
    {
        // 0 and 1 stand twice and so come up twice as often as the others.
        float[] values = [0, 0, 0.1f, 0.5f, 1, 1, 2, 5, 20, -1];
        // The format keeps one decimal at least, so 5 becomes 5.0. The invariant culture keeps the
        // point, where a local comma would split the value in two.
        return values[mRng.Int(0, values.Length)].ToString("0.0##", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Has 0 to 3 entries, so empty lists occur too. The function is called once per entry, so
    /// entries may differ.
    /// </summary>
    string List(Func<string> value) => $"[{string.Join(",", Enumerable.Range(0, mRng.Int(0, 4)).Select(_ => value()))}]";
}
