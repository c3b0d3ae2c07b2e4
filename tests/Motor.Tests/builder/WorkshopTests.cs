/*
 * Runs small builds with Workshop and checks which steps it carries out, which files it leaves and
 * what it reports. Copy and Join make steps that note their names in made, so a test can tell a
 * step that ran from one that was skipped. Workshop takes two lists of steps: the files of the
 * first are in place when the second runs, which Join relies on. The test runner creates the class
 * anew for each test, so every test has its own folder.
 */
using Builder;

namespace Motor.Tests;

public sealed class WorkshopTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("workshop").FullName;
    readonly List<string> made = [];

    string Source => Path.Combine(folder, "source.txt");
    string Output => Path.Combine(folder, "out");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    Step Copy(string name, string file) => new(name, [Source], into =>
    {
        // A List does not bear writing from several threads, and in TwoBuildersTakeTurns four
        // builders share this one.
        lock (made)
            made.Add(name);
        into.Write(file, File.ReadAllText(Source));
    });

    /// <summary>
    /// Join names no sources (null). It runs when another step has made something and rests when
    /// none has, as MakesOnlyWhatIsOutOfDate shows.
    /// </summary>
    Step Join(string name) => new(name, null, into =>
    {
        lock (made)
            made.Add(name);
        into.Write("all.txt", string.Concat(Directory.GetFiles(Output, "*.txt").Order().Select(File.ReadAllText)));
    });

    /// <summary>
    /// The last step given becomes the second list, so there must be at least one. The names come
    /// back sorted, as the order within a list is left open.
    /// </summary>
    string[] Run(params Step[] steps)
    {
        made.Clear();
        var problems = new Workshop(Output).Run(steps[..^1], steps[^1..]);
        Assert.Empty(problems.Lines);
        return [.. made.Order()];
    }

    [Fact]
    public void MakesOnlyWhatIsOutOfDate()
    {
        File.WriteAllText(Source, "one");
        Step[] steps = [Copy("a", "a.txt"), Copy("b", "b.txt"), Join("join")];
        Assert.Equal(["a", "b", "join"], Run(steps));
        Assert.Empty(Run(steps));

        File.Delete(Path.Combine(Output, "b.txt"));
        Assert.Equal(["b", "join"], Run(steps));

        File.WriteAllText(Source, "three");
        Assert.Equal(["a", "b", "join"], Run(steps));
    }

    [Fact]
    public void TwoBuildersTakeTurns()
    {
        File.WriteAllText(Source, "one");
        Step[] steps = [Copy("a", "a.txt"), Copy("b", "b.txt")];
        // Four builders want the same output at once. Each name is in made a single time, so one
        // of them did the work and the others found it done.
        Parallel.For(0, 4, _ => Assert.Empty(new Workshop(Output).Run(steps, [Join("join")]).Lines));

        Assert.Equal(["a", "b", "join"], made.Order());
        Assert.Equal("oneone", File.ReadAllText(Path.Combine(Output, "all.txt")));
    }

    [Fact]
    public void TakesAwayWhatNobodyMakesAnyMore()
    {
        File.WriteAllText(Source, "one");
        Run(Copy("a", "a.txt"), Copy("b", "b.txt"), Join("join"));
        // Step "b" is gone from the list, and its file goes with it, though "a" itself has not
        // changed.
        Run(Copy("a", "a.txt"), Join("join"));

        Assert.False(File.Exists(Path.Combine(Output, "b.txt")));
        Assert.Equal("one", File.ReadAllText(Path.Combine(Output, "a.txt")));
    }

    [Fact]
    public void WhatAnAuthorMadeGoesBeforeWhatIsMade()
    {
        File.WriteAllText(Source, "made");
        var own = Path.Combine(folder, "own");
        // The source may be missing; then the step writes nothing, and a.txt is left to Copy in
        // the second list. If both write it, the first list wins, even when Source is newer.
        Step given = new("given", [own], into =>
        {
            if (File.Exists(own))
                into.Copy(own, "a.txt");
        });
        string Build()
        {
            Assert.Empty(new Workshop(Output).Run([given], [Copy("a", "a.txt")]).Lines);
            return File.ReadAllText(Path.Combine(Output, "a.txt"));
        }

        Assert.Equal("made", Build());
        File.WriteAllText(own, "own");
        Assert.Equal("own", Build());
        File.WriteAllText(Source, "made anew");
        Assert.Equal("own", Build());
        File.Delete(own);
        Assert.Equal("made anew", Build());
    }

    [Fact]
    public void NamesAllProblemsAndKeepsTheOldFiles()
    {
        File.WriteAllText(Source, "one");
        Run(Copy("a", "a.txt"), Join("join"));

        Step Broken(string name) => new(name, [], into =>
        {
            into.Write("a.txt", "broken");
            into.Problem("maps.json", name, "is wrong");
        });
        // The second round must tell the same again: a build that failed does not count as done.
        // What the steps wrote is dropped, so a.txt still holds "one".
        for (var again = 0; again < 2; again++)
            Assert.Equal(["maps.json: a: is wrong", "maps.json: b: is wrong"], new Workshop(Output).Run([Broken("a"), Broken("b")], []).Lines);
        Assert.Equal("one", File.ReadAllText(Path.Combine(Output, "a.txt")));
    }

    /// <summary>A check may be mistaken, so it keeps nobody from playing.</summary>
    [Fact]
    public void WhatACheckTellsIsSaidUntilItIsMended()
    {
        var (looks, built) = (0, 0);
        Step Check(Action<Output> look) => new("check", [Source], into =>
        {
            looks++;
            look(into);
        }, IsCheck: true);
        Step Later() => new("later", null, _ => built++);
        void Look(Output into)
        {
            if (File.ReadAllText(Source) == "wrong")
                into.Problem("maps.json", "1", "is wrong");
        }

        File.WriteAllText(Source, "wrong");
        for (var again = 0; again < 2; again++)
        {
            var said = new Workshop(Output).Run([Check(Look)], [Later()]);
            // A check's problem becomes a remark, and Any stays false, so the later step is built
            // all the same.
            Assert.Equal((false, "maps.json: 1: is wrong"), (said.Any, Assert.Single(said.Remarks)));
        }

        // Two rounds, but one look: the second round repeated the remark without running the check
        // again.
        Assert.Equal((1, 1), (looks, built));
        File.WriteAllText(Source, "mended");
        Assert.Empty(new Workshop(Output).Run([Check(Look)], [Later()]).Remarks);

        // Its own slip is heard, too; what nobody can read ends the build.
        File.WriteAllText(Source, "one");
        // An unexpected exception in a check becomes a remark with the step's name, whereas a
        // FormatException, below, becomes a line that holds its bare message. Source changes
        // before both, so that the check is due again.
        Assert.Contains("check: System.InvalidCastException", Assert.Single(new Workshop(Output).Run([Check(_ => throw new InvalidCastException())]).Remarks));
        File.WriteAllText(Source, "three");
        Assert.Equal(["maps.json is torn"], new Workshop(Output).Run([Check(_ => throw new FormatException("maps.json is torn"))]).Lines);
    }
}
