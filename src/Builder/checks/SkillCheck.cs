/*
 * Looks for values in the skill table that the game cannot use, and tells which fields a skill
 * needs to have any effect. All reports to the Output: Row looks at each skill by itself, Area at
 * the bullets of those kinds that work on an area. NeedsByNight and NeedsInContest are apart from
 * that: they report nothing and only return names of fields, both by way of Fields, but with the
 * needs of different tables of kinds.
 */
using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>The rules of a row of CfgSkill: what holds for all of them, and what a cast cannot do without.</summary>
sealed class SkillCheck(Tables tables, Output into)
{
    static readonly string File = GameTable.FileOf("CfgSkill");

    /// <summary>Fields that give every cast some work, whatever its kind. A skill with one of them lacks nothing.</summary>
    static readonly string[] Others =
        ["allyBuff", "buffBefore", "bomb", "changeShape", "triggerEffect", "triggetEffectIDList", "atkCountType", "CheckAddBullet", "timeChangeFactor", "passiveSkillGroup"];

    public void All()
    {
        foreach (var (id, row) in tables.Rows("CfgSkill"))
        {
            Row(id, row);
            foreach (var bullet in SkillKinds.Needs(TypeOf(row)).HasFlag(SkillNeeds.Area) ? BulletsOf(row) : [])
                Area(bullet);
        }
    }

    void Row(string id, JsonElement row)
    {
        var (type, probability) = (TypeOf(row), Tables.Number(row, "probability"));
        // A type of 0 or below is let through here, and so is PVPSkillKinds.Usual, which needs no
        // place in eSkill.
        if (type > 0 && type != PVPSkillKinds.Usual && !Enum.IsDefined((eSkill)type))
            into.Problem(File, id, $"type: there is no kind of skill {type}, see eSkill");
        if (!Enum.IsDefined((eCastType)(int)Tables.Number(row, "castType")))
            into.Problem(File, id, $"castType: there is no way of aiming {Tables.Number(row, "castType")}, see eCastType");
        if (probability > 100)
            into.Problem(File, id, $"probability: {probability} of a hundred is more than always");
        if (Tables.Number(row, "count") > SkillBase.MostAtOnce && type != (int)eSkill.PassiveGetAttack)      // there it says how often it works
            into.Problem(File, id, $"count: nobody shoots {Tables.Number(row, "count")} times, {SkillBase.MostAtOnce} is the most");
        // Only a remark, as the skill still works: 51 to 99 get it, while 50 and 100 do not.
        if (Tables.Number(row, "skillTriggerType") == (int)eSkillTriggerType.ProbabilitySkill && probability is > 50 and < 100)
            into.Remark($"{File}: {id}: above 50, a higher probability makes the skill come less often: the usual attack takes its turns back");
        if (Tables.Number(row, "waitTime") < 0)
            into.Problem(File, id, "waitTime: no time and no price is below 0");
        // [[1, 3]] passes and [1, 3] does not, since its entries are numbers; an empty list
        // passes, too.
        if (row.TryGetProperty("triggerEffect", out var all) && all.ValueKind == JsonValueKind.Array && all.EnumerateArray().Any(one => one.ValueKind != JsonValueKind.Array))
            into.Problem(File, id, "triggerEffect: each stands in a list of its own, [[1, 3]]");
    }

    void Area(int id)
    {
        const int IsArea = 1;

        // All of this has to come together: the bullet works on an area, has no kind of range, and
        // its explodeTarget picks by attack range. A bullet or target without a row ends the test
        // without a word.
        if (tables.Row("CfgBullet", id) is { ValueKind: JsonValueKind.Object } bullet && Tables.Number(bullet, "isAOE") == IsArea && Tables.Number(bullet, "aoeRangeType") == 0 &&
            tables.Row("CfgTarget", (int)Tables.Number(bullet, "explodeTarget")) is { ValueKind: JsonValueKind.Object } whom &&
            Tables.Listed(whom, "conTypes").Contains((int)eTargetConType.eConAttackRange))
            into.Problem(GameTable.FileOf("CfgBullet"), $"{id}", "aoeRangeType: without one, its area reaches nobody, see eRangeType");
    }

    static int TypeOf(JsonElement row) => (int)Tables.Number(row, "type");

    public static IEnumerable<int> BulletsOf(JsonElement row) => Tables.Numbers(row, "buttleId").Concat(Tables.Numbers(row, "bulletList"));

    public static bool IsTrick(JsonElement row) => Tables.Number(row, "skillTriggerType") == (int)eSkillTriggerType.Active;

    /// <summary>The fields without which it would do nothing on the night watch.</summary>
    public static string[] NeedsByNight(JsonElement row)
    {
        // Matters only to kinds with TargetUnlessAimed: a trick that is aimed gets along without
        // the field "target", one with ReselectTarget does not.
        var isAimed = IsTrick(row) && Tables.Number(row, "castType") != (int)eCastType.ReselectTarget;
        return Fields(row, SkillKinds.Needs(TypeOf(row)), isAimed);
    }

    /// <summary>The same for the contest, where nobody aims.</summary>
    public static string[] NeedsInContest(JsonElement row) => Fields(row, PVPSkillKinds.Needs(TypeOf(row)), isAimed: false);

    /// <summary>
    /// The result is what the kind calls for, not what is missing: "target" and "summonId" are
    /// named even when the row has them.
    /// </summary>
    static string[] Fields(JsonElement row, SkillNeeds needs, bool isAimed)
    {
        if (Others.Any(field => Tables.Has(row, field)))
            return [];

        var fields = new List<string>();
        // A bulletList replaces buttleId only for kinds that also have the flag Bullets; for one
        // with Bullet alone, buttleId is still named.
        if (needs.HasFlag(SkillNeeds.Bullet) && !(needs.HasFlag(SkillNeeds.Bullets) && Tables.Has(row, "bulletList")))
            fields.Add("buttleId");
        // The "&&" binds first: Target asks for the field even when the skill is aimed, and
        // isAimed lifts only TargetUnlessAimed.
        if (needs.HasFlag(SkillNeeds.Target) || needs.HasFlag(SkillNeeds.TargetUnlessAimed) && !isAimed)
            fields.Add("target");
        if (needs.HasFlag(SkillNeeds.Summon))
            fields.Add("summonId");
        return [.. fields];
    }
}
