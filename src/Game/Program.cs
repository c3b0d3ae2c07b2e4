/*
 * Reads the command line, runs the game in the way it asks for and returns the exit code.
 * Arguments are checked against the help text first, then turned into options and settings, and
 * Run picks a contest record, a trial without a window or the game in its window. Afterwards the
 * program may start itself anew. An IOException or FormatException on the way ends it with the
 * message and 1.
 */
using Brenk;

const string Title = "一壶守山 Teapot Watch";
const int Width = 1136, Height = 640;

const string Help = """
    Game                  plays
    Game --check <file>   plays for a moment, writes the picture to a file and ends: 0 when there was something to see
    Game --first-picture  ends after the first picture, to see how long that takes
    Game --started        ends when the scripts have taken over
    Game --headless       the same without a window; what is logged tells how it went
    Game --contest <text> plays this record of a tea contest without a window, and logs where it stands every hundred frames

    With each of them:
    --hashes              logs where a tea contest stands every hundred frames
    --trace               writes every hit, heal and draw of a tea contest into a file, in the folder Log/PVP of its data
    --bundles             reads the content from bundles, which can be updated, not from loose files
    --server <host>       asks this update server, "localhost:8000"; without one the game asks nobody
    --content <folder>    takes the built content from there
    --data <folder>       keeps progress there; without it, trials and --contest keep nothing, not even a trace
    """;

if (args is [SpeechReader.Argument, var model])
    return SpeechReader.Run(model);

if (args.Contains("--help"))
{
    Console.WriteLine(Help);
    return 0;
}

if (FindMistake() is { } mistake)
{
    Console.Error.WriteLine($"{mistake}. Game --help tells what can be said.");
    return 1;
}

try
{
    var isTrial = args.Any(arg => arg is "--check" or "--first-picture" or "--started" or "--headless" or "--contest");
    // A folder that is named wins; without one a trial gets an empty path and ordinary play the
    // user's folder.
    var options = Setup.Options(ValueOf("--data") ?? (isTrial ? "" : Setup.UserFolder), ValueOf("--content") ?? "", args.Contains("--bundles"));
    GameSettings.otherHost = GameSettings.IOSHost = Setup.Host(ValueOf("--server") ?? "");
    if (args.Contains("--hashes"))
        ContestTrial.LogHashes();
    ConstPVP.LOGBattleDebug = args.Contains("--trace");
    var code = Run(options);
    // The 1 comes only when a new start was asked for and refused; otherwise the code from Run
    // stands.
    return PlatformDesktop.Again is { } pause && !Restart.Begin(args, pause) ? 1 : code;
}
catch (Exception e) when (e is IOException or FormatException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

int Run(EngineOptions options)
{
    if (ValueOf("--contest") is { } record)
        return ContestTrial.Play(options, record);
    if (args.Contains("--headless"))
        return Trial.WithoutWindow(options);

    var trial = new Trial(ValueOf("--check"));
    var code = Desktop.Run(options, Title, Width, Height, () =>
    {
        Setup.CheckFirstScene();
        if (args.Contains("--first-picture"))
            Engine.Quit();
        else if (args.Contains("--started") || args.Contains("--check"))
            trial.Begin();
    });
    // Begin is not called for ordinary play or --first-picture, so Result is still 0 there and a
    // clean end gives 0.
    return code != 0 ? code : trial.Result;
}

// What the help names is known, and has a value if one stands behind it there.
string? FindMistake()
{
    for (var i = 0; i < args.Length; i++)
    {
        var word = args[i];
        // The space keeps a mere beginning such as "--hash" from passing for "--hashes".
        if (!word.StartsWith("--") || !Help.Contains(word + " "))
            return $"The game does not know \"{word}\"";
        // An option with " <" behind it in the help needs a value, and ++i steps over that value.
        // So "--check a.png --hashes" passes, while "--check --hashes" is a mistake.
        if (Help.Contains(word + " <") && (++i == args.Length || args[i].StartsWith("--")))
            return $"Something has to follow \"{word}\"";
    }

    return null;
}

string? ValueOf(string name)
{
    var at = Array.IndexOf(args, name);
    return at >= 0 && at + 1 < args.Length ? args[at + 1] : null;
}
