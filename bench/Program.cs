using Bench;

if (args is [Starts.BareArgument])
    return Starts.OpenWindow();

// Each measures one part and prints a line per path. Without a name all run.
var parts = new Dictionary<string, Action>
{
    ["battle"] = Battle.Run,
    ["core"] = CoreBench.Run,
    ["lists"] = Lists.Run,
    ["night"] = Night.Run,
    ["objects"] = Objects.Run,
    ["pictures"] = Pictures.Run,
    ["rules"] = Rules.Run,
    ["screens"] = Screens.Run,
    ["starts"] = Starts.Run,
    ["tables"] = Tables.Run,
    ["texts"] = Texts.Run,
    ["updates"] = Updates.Run,
    ["widgets"] = Widgets.Run,
};

foreach (var (name, run) in parts)
    if (args.Length == 0 || args.Contains(name))
        run();
return 0;
