using Bench;

// Each measures one part and prints a line per path. Without a name all run.
var parts = new Dictionary<string, Action>
{
    ["objects"] = Objects.Run,
    ["pictures"] = Pictures.Run,
};

foreach (var (name, run) in parts)
    if (args.Length == 0 || args.Contains(name))
        run();
