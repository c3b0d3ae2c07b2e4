using System.Diagnostics;
using Bench;

if (args is [Starts.BareArgument])
    return Starts.OpenWindow();
if (args is [Nights.WorkerArgument, var worker])
    return Nights.Work(int.Parse(worker));
if (args is [RealWindow.Argument])
    return RealWindow.Play();

// Each measures one part and prints a line per path. Without names all run.
var parts = new Dictionary<string, Action>
{
    ["battle"] = Battle.Run,
    ["book"] = Book.Run,
    ["contest"] = Contest.Run,
    ["duel"] = Duel.Run,
    ["core"] = CoreBench.Run,
    ["films"] = Films.Run,
    ["leftovers"] = Leftovers.Run,
    ["lists"] = Lists.Run,
    ["lua"] = LuaBench.Run,
    ["moving"] = Moving.Run,
    ["night"] = Night.Run,
    ["nights"] = Nights.Run,
    ["objects"] = Objects.Run,
    ["pictures"] = Pictures.Run,
    ["rules"] = Rules.Run,
    ["screens"] = Screens.Run,
    ["skip"] = Skip.Run,
    ["starts"] = Starts.Run,
    ["tables"] = Tables.Run,
    ["talk"] = Talk.Run,
    ["texts"] = Texts.Run,
    ["trays"] = Trays.Run,
    ["updates"] = Updates.Run,
    ["widgets"] = Widgets.Run,
    ["window"] = RealWindow.Run,
};

if (args is [var name])
{
    parts[name]();
    return 0;
}

// One after the other, each in a process of its own, because some start the whole game.
foreach (var part in args.Length == 0 ? parts.Keys.ToArray() : args)
{
    using var process = Process.Start(Environment.ProcessPath!, part);
    process.WaitForExit();
    if (process.ExitCode != 0)
        return process.ExitCode;
}

return 0;
