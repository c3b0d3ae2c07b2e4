using System.Text.Json;

namespace Builder;

/// <summary>Looks whether the rows of Numbers/ can be played: whether their fields fit together, and their ids follow each other.</summary>
static class NumberCheck
{
    // Players go from one map and from one rival to the next. What comes behind a gap would never come.
    // At least there are a map, and a rival beside the player's own tray.
    static readonly Dictionary<string, (int First, int Least)> Ids = new() { ["maps"] = (1, 1), ["trays"] = (Tray.Own, 2) };

    public static void All(string content, Output into)
    {
        Rows<Tower>(content, "towers", into, tower => tower.Faults());
        Rows<Guest>(content, "enemies", into, guest => guest.Faults());
        Rows<Map>(content, "maps", into, map => map.Faults());
        Rows<Spirit>(content, "spirits", into, spirit => spirit.Faults());
        Rows<Tray>(content, "trays", into, tray => tray.Faults());

        foreach (var (name, file) in NumberTables.Files(content))
        {
            var ids = NumberTables.RowsOf(file).ConvertAll(row => $"{row.GetProperty("id")}");
            foreach (var id in ids.CountBy(id => id).Where(id => id.Value > 1))
                into.Problem($"Numbers/{name}.json", id.Key, "is there twice");
            if (Ids.TryGetValue(name, out var needed))
                LookForGap(name, needed.First, needed.Least, [.. ids], into);
        }
    }

    static void Rows<T>(string content, string name, Output into, Func<T, IEnumerable<string>> faults) where T : class
    {
        var file = $"Numbers/{name}.json";
        if (File.Exists(Path.Combine(content, file)))
            RowFile.Read(content, file, "id", into, faults);
    }

    static void LookForGap(string name, int first, int least, HashSet<string> ids, Output into)
    {
        for (var id = first; id < first + Math.Max(least, ids.Count); id++)
        {
            if (!ids.Contains($"{id}"))
                into.Problem($"Numbers/{name}.json", $"{id}", $"there is no such row; ids go from {first} on without a gap");
        }
    }
}
