using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Brenk.Tests;

/// <summary>Both battles stand on the same ground. It knows neither of them, and they do not know each other.</summary>
public sealed partial class GroundTests
{
    static readonly string Root = Path.GetFullPath("../../../src/Brenk.Core/battle", Here());

    // What a battle shows goes through these.
    static readonly string[] Doors = ["Stage.cs", "ModelPoints.cs"];

    [Theory]
    [InlineData("", "pve")]
    [InlineData("", "pvp")]
    [InlineData("pve", "pvp")]
    [InlineData("pvp", "pve")]
    public void NoFolderNamesWhatBelongsToABattleThatIsNotItsOwn(string folder, string other)
    {
        // A class of the ground may have a part in either battle.
        var own = FilesOf(folder).Concat(FilesOf("")).SelectMany(TypesOf).ToHashSet();
        var foreign = FilesOf(other).SelectMany(TypesOf).Where(type => !own.Contains(type)).ToHashSet();
        var found = from file in FilesOf(folder)
            where !Doors.Contains(Path.GetFileName(file))
            let text = File.ReadAllText(file)
            let members = Members().Matches(text).Select(member => member.Groups[1].Value).ToHashSet()
            from Match word in Words().Matches(text)
            where foreign.Contains(word.Value) && !members.Contains(word.Value)
            select $"{Path.GetRelativePath(Root, file)} names {word.Value}";
        Assert.Empty(found.Distinct());
    }

    /// <summary>A listener's mistake would end the rule that tells him of something, unless it is announced.</summary>
    [Fact]
    public void RulesAnnounceWhatTheyTell() =>
        Assert.Empty(from file in Directory.EnumerateFiles(Root, "*.cs", SearchOption.AllDirectories)
            where Dispatches().IsMatch(File.ReadAllText(file))
            select Path.GetRelativePath(Root, file));

    /// <summary>The ground is everything beside the folders of the battles.</summary>
    static IEnumerable<string> FilesOf(string folder) =>
        from file in Directory.EnumerateFiles(Root, "*.cs", SearchOption.AllDirectories)
        let first = Path.GetRelativePath(Root, file).Split('/', '\\')[0]
        where first is "pve" or "pvp" ? first == folder : folder == ""
        select file;

    static IEnumerable<string> TypesOf(string file) => Types().Matches(File.ReadAllText(file)).Select(type => type.Groups[1].Value);

    [GeneratedRegex(@"^[a-z][\w ]* (?:class|struct|enum|interface|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Types();

    // A property may be called like a type of the other battle.
    [GeneratedRegex(@"\w (\w+) (?:=>|\{ get)")]
    private static partial Regex Members();

    // Not in comments and texts, and no members: what follows a dot, or is set.
    [GeneratedRegex("""//.*|"[^"\n]*"|(?<![\w.])[A-Za-z]\w*\b(?!\s*(?:!?=|:|\{ get))""")]
    private static partial Regex Words();

    // Controllers also have a Command and a View of their own, which do the same.
    [GeneratedRegex(@"Channel\.Dispatch|Facade\.(?:Command|View)\b|\b(?:Command|View)(?:<[^>]+>)?\(")]
    private static partial Regex Dispatches();

    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
