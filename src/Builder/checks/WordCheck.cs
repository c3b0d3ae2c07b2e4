using System.Text.Json;

namespace Builder;

/// <summary>Looks for words in the tables that players read and that are no text's key. They are shown as they stand there, in every language.</summary>
static class WordCheck
{
    public static void All(Tables tables, HashSet<string>? texts, Output into)
    {
        Look("CfgSkill", "name", SkillCheck.IsTrick);
        Look("CfgBuff", "tip", _ => true);

        void Look(string table, string field, Func<JsonElement, bool> isShown)
        {
            var lacking = tables.Rows(table).Select(row => row.Value).Where(isShown)
                .Select(row => row.TryGetProperty(field, out var word) && word.ValueKind == JsonValueKind.String ? word.GetString()! : "")
                .Where(word => word != "" && texts?.Contains(word) == false).Distinct().Order(StringComparer.Ordinal).ToList();
            into.Remark($"{GameTable.FileOf(table)}: no language has a text for the {field} of {lacking.Count} rows, so all see", lacking);
        }
    }
}
