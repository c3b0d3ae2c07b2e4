using System.Reflection;
using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>Looks whether the kinds exist that rows choose by number, and whether every buff is good for something.</summary>
sealed class KindCheck(Tables tables, Output into)
{
    static readonly Type[] WithKinds =
    [
        typeof(ConfigItemCfgSkill), typeof(ConfigItemCfgBullet), typeof(ConfigItemCfgEffect), typeof(ConfigItemCfgKnock), typeof(ConfigItemCfgBuff),
        typeof(ConfigItemCfgBuffRule), typeof(ConfigItemCfgTriggerEffect), typeof(ConfigItemCfgPVPCondition),
    ];

    // Fields in which any number is right: scripts may have kinds of their own there.
    static readonly HashSet<string> Free = [nameof(ConfigItemCfgSkill.skillType), nameof(ConfigItemCfgBullet.bulletType)];

    static readonly HashSet<int> Attributes = [.. typeof(eAttribute).GetFields().Select(field => (int)field.GetRawConstantValue()!)];

    /// <summary>These buffs take others away or keep them off, and need no rule for that.</summary>
    static readonly HashSet<int> Clearing = [Buff.ClearsDebuffs, Buff.ClearsPositive, Buff.Suppresses, Buff.ClearsAll, Buff.KeepsDebuffsOff];

    /// <summary>What a buff may be for besides its kind.</summary>
    static readonly string[] OfBuffs = ["debuff", "debuffHP", "effect", "enterFx", "exitFx", "effectColor", "state", "animName", "Icon", "tip", "scale", "height", "listActionID", "listActionIDExit", "controllBuff"];

    /// <summary>Buffs that a condition asks for: it is enough that somebody has them.</summary>
    readonly HashSet<string> mMarks = [.. tables.Rows("CfgPVPCondition").SelectMany(row => Tables.Listed(row.Value, "valueList")).Select(number => $"{number}")];

    public void All()
    {
        foreach (var type in WithKinds)
            Kinds(type.Name["ConfigItem".Length..], type);
        Each("CfgTarget", TargetRow);
        Each("CfgBuff", BuffRow);
        Each("CfgPVPCondition", ConditionRow);
        if (tables.Rows("CfgBuff").Any(buff => Tables.Number(buff.Value, "overlayType") == 0) && tables.Row("CfgBuffRule", 0) == null)
            Tell("CfgBuffRule", "0", "there is no such row, and all buffs without an overlayType go by it: they drive each other out");
    }

    void Each(string table, Action<string, JsonElement> check)
    {
        foreach (var (id, row) in tables.Rows(table))
            check(id, row);
    }

    void Tell(string table, string id, string what) => into.Problem(GameTable.FileOf(table), id, what);

    void Kinds(string table, Type type)
    {
        foreach (var field in type.GetProperties().Where(field => !Free.Contains(field.Name)))
        {
            var kinds = field.GetCustomAttribute<EnumAttribute>()?.Kinds ?? (field.IsDefined(typeof(NTriggerAttribute)) ? typeof(eAttackCountTrigger) : null);
            if (kinds == null && !field.IsDefined(typeof(BattleAttributeTypeAttribute)))
                continue;

            // 0 is none, whether it has a name or not.
            foreach (var (id, row) in tables.Rows(table))
            {
                var number = (int)Tables.Number(row, field.Name);
                if (number != 0 && !(kinds == null ? Attributes.Contains(number) : Enum.IsDefined(kinds, number)))
                    Tell(table, id, $"{field.Name}: there is no {number}, see {(kinds ?? typeof(eAttribute)).Name}");
            }
        }
    }

    void TargetRow(string id, JsonElement row)
    {
        foreach (var number in Tables.Listed(row, "conTypes").Where(number => !Enum.IsDefined((eTargetConType)number) && !Enum.IsDefined((ePVPTargetCondition)number)))
            Tell("CfgTarget", id, $"conTypes: there is no {number}, see eTargetConType and, for the contest, ePVPTargetCondition");
    }

    void ConditionRow(string id, JsonElement row)
    {
        if (!PVPCondMgr.IsKind((int)Tables.Number(row, "type")))
            Tell("CfgPVPCondition", id, $"type: there is no kind of condition {Tables.Number(row, "type")}");
    }

    void BuffRow(string id, JsonElement row)
    {
        var group = (int)Tables.Number(row, "overlayType");
        if (group > 0 && !Clearing.Contains(group) && tables.Row("CfgBuffRule", group) == null)
            Tell("CfgBuff", id, $"overlayType: there is no row {group} in CfgBuffRule");

        // A mark works by being there, and so does one that takes others away. A value from the row that it was copied from does no harm.
        if (Tables.Number(row, "type") != 0 || mMarks.Contains(id) || Clearing.Contains(group))
            return;

        if (group == 0 && !OfBuffs.Any(field => Tables.Has(row, field)))
            Tell("CfgBuff", id, "type: without one, it does nothing");
        else if (Tables.Has(row, "value"))
            Tell("CfgBuff", id, "type: without one, its value changes nothing");
    }
}
