/*
 * Starts the game with damaged or missing files, odd arguments or an output that takes nothing,
 * and checks whether it comes up and what it logs. A test makes a Start, swaps files with With
 * where it needs to, and only then calls Run, which returns whether the game started, together
 * with the log. The log test launches Start.Program through a shell instead, because it has to set
 * up the output streams itself.
 */
using System.Diagnostics;

namespace Brenk.Tests;

/// <summary>Whatever is missing or broken: the game starts without it, or says what keeps it from starting.</summary>
public class StartTests
{
    /// <summary>
    /// Goes in front of script names for With; the log leaves it out, so Scripts +
    /// "Game/Notify.lua" is reported as Game/Notify.lua.
    /// </summary>
    const string Scripts = "Lua/Lua/";

    [Fact]
    public void StartsWithoutWhatItCanSpare()
    {
        (string File, string? Text, string Logged)[] spared =
        [
            ("Server/test.json", "<html>404</html>", "Server/test.json is missing or damaged"),
            ("Config/ConfigOther.txt", null, "ConfigOther"),
            ("Config/Json/ModuleConfig.txt", "{ no table", "ModuleConfig"),
            ("Config/Json/Gen/CfgSkill.txt", "{ 1: { \"type\": 2 ", "CfgSkill"),
            ("Config/ConfigSkillRender.asset", null, "Config/ConfigSkillRender.asset is missing or damaged"),
            ("atlas/hills.png", "no picture", "atlas/hills.png"),
            (Scripts + "Game/Notify.lua", "error('broken')", "Game/Notify.lua:1: broken"),
        ];
        // All of them go into one start, so each has to be survived while the others are broken
        // too.
        using var start = new Start();
        foreach (var (file, text, _) in spared)
            start.With(file, text);

        // Nothing can be kept there, either.
        var (hasStarted, log) = start.Run(data: "/dev/null/user");

        Assert.True(hasStarted, log);
        Assert.All(spared, file => Assert.Contains(file.Logged, log));
    }

    [Theory]
    [InlineData("> /dev/full 2>&1")]
    [InlineData("> /dev/full 2< /dev/null")]        // nobody can write there at all
    public void ALogThatTakesNoLinesStopsNobody(string log)
    {
        // The exec puts the game in the shell's place, so ExitCode is the game's own. Writes to
        // /dev/full fail for want of space.
        using var game = Process.Start("sh", ["-c", $"exec \"$0\" --headless {log}", Start.Program]);
        game.WaitForExit();
        Assert.Equal(0, game.ExitCode);
    }

    [Theory]
    [InlineData("--hashs")]
    [InlineData("hashes")]
    [InlineData("--server")]        // which one?
    public void RefusesWordsThatItDoesNotUnderstand(string word)
    {
        using var start = new Start();
        var (hasStarted, log) = start.Run(more: word);
        Assert.False(hasStarted);
        Assert.Contains($"\"{word}\"", log);
    }

    [Fact]
    public void ScriptsCannotStartItForEver()
    {
        using var start = new Start().With(Scripts + "Game/Starter.lua", "Starter = { Init = function() Brenk.UtilLua.PlatformRestart(0) end }");
        // Init asks for a restart at every start, so only the limit ends this run.
        var (_, log) = start.Run();
        Assert.Contains("asked 6 times within a minute to start again", log);
    }

    /// <summary>What comes after it fails because of it, and would send its author to another file.</summary>
    [Fact]
    public void SaysWhichScriptFailedFirst()
    {
        using var start = new Start().With(Scripts + "Game/Sound.lua", "local rising = nothing.here");
        var (hasStarted, log) = start.Run();
        Assert.False(hasStarted);
        // Compares last mentions: the script that failed first must be named after the error that
        // follows from it. If Sound.lua is not named at all, LastIndexOf gives -1 and the check
        // fails.
        Assert.True(log.LastIndexOf("Game/Sound.lua:1: ") > log.LastIndexOf("Game/Starter.lua:"), log);
    }

    /// <summary>
    /// A null text stands for a file that is not there. The cases go from missing files through a
    /// script that does not parse to an Init that is absent or fails as it runs.
    /// </summary>
    [Theory]
    [InlineData("Scene/start.motor", null, "Scene/start.motor")]
    [InlineData(Scripts + "Libs/Lua/routines.lua", null, "there is no script 'Libs/Lua/routines'")]
    [InlineData(Scripts + "Game/StarterLoad.lua", null, "there is no script 'Game/StarterLoad'")]
    [InlineData(Scripts + "Game/StarterLoad.lua", "if", "Game/StarterLoad.lua:1: ")]
    [InlineData(Scripts + "Game/Starter.lua", "Starter = {}", "Game/Starter.lua has no function Starter.Init")]
    [InlineData(Scripts + "Game/Starter.lua", "Starter = { Init = function() Main.Open() end }", "Game/Starter.lua:1: attempt to index global 'Main'")]
    public void SaysWhyItCannotStart(string file, string? text, string reason)
    {
        using var start = new Start().With(file, text);
        var (hasStarted, log) = start.Run();
        Assert.False(hasStarted);
        Assert.Contains(reason, log);
    }
}
