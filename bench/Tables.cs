using System.Diagnostics;
using System.Text.Json;
using System.Text.RegularExpressions;
using Brenk;

namespace Bench;

/// <summary>Reading a large table, and finding its rows, beside what the platform offers.</summary>
static class Tables
{
    const int Rows = 10_000;

    public static void Run()
    {
        Row.Title($"Tables: {Rows} skills with all {typeof(ConfigItemCfgSkill).GetProperties().Length} fields");
        var json = $"{{{string.Join(",\n", Enumerable.Range(1, Rows).Select(id => $"{id}:{{{Fields(id)}}}"))}}}";
        var quoted = Regex.Replace(json, @"(?<=^\{?)\d+(?=:)", "\"$0\"", RegexOptions.Multiline);

        var theirs = Row.Run("System.Text.Json", () => JsonSerializer.Deserialize<Dictionary<int, ConfigItemCfgSkill>>(quoted), times: 4, after: GC.Collect);
        var table = new ConfigCfgSkill();
        var ours = Row.Run("the table", () => table.LoadObjectByText(json), times: 4, after: GC.Collect);
        Row.Print("", $"{ours / theirs:0.0} times", "at most 3 times as long");
        Row.Print("longest standstill of the main thread meanwhile", Row.Time(Enumerable.Range(0, 9).Select(_ => Standstill(json)).Order().ElementAt(4)));

        ConfigMgr.Add(table);
        var rows = new Dictionary<int, ConfigItemCfgSkill>(table.m_mapDic);
        var sum = 0;
        var bare = Row.Run("1,000 rows from a dictionary", () =>
        {
            for (var id = 1; id <= 1000; id++)
                sum += rows[id].count;
        }, times: 5000);
        var found = Row.Run("1,000 rows from the table", () =>
        {
            for (var id = 1; id <= 1000; id++)
                sum += ConfigMgr.GetSkillConfig().GetItem(id)!.count;
        }, times: 5000);
        Row.Print("", $"{found / bare:0.0} times", "at most 2 times as long");
    }

    // The worker does the reading, but when memory is cleared all threads wait.
    static double Standstill(string json)
    {
        var worker = Task.Run(() => new ConfigCfgSkill().LoadObjectByText(json));
        var longest = TimeSpan.Zero;
        for (var last = Stopwatch.GetTimestamp(); !worker.IsCompleted; last = Stopwatch.GetTimestamp())
        {
            Thread.Yield();
            longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, Stopwatch.GetElapsedTime(last).Ticks));
        }

        return longest.TotalSeconds;
    }

    static string Fields(int id) =>
        string.Join(",", typeof(ConfigItemCfgSkill).GetProperties().Select(field => $"\"{field.Name}\":{Value(field.PropertyType, id)}"));

    static string Value(Type type, int id) =>
        type == typeof(int) ? $"{id * 7 % 1000}" :
        type == typeof(float) ? $"{id % 100}.25" :
        type == typeof(string) ? "\"attack_01\"" :
        type == typeof(List<int>) ? "[501,502]" :
        type == typeof(List<float>) ? "[1.0,0.5]" :
        "[[1,2,0.5]]";
}
