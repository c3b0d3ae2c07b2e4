/*
 * Runs a contest through script functions that the constructor defines, keeps it as a text and
 * plays that text again. Play collects the hash that the controller notes as the fight goes on,
 * and equal lists of hashes mean equal fights. The text stays in the script variable DuelText, so
 * a contest has to be played and kept before it can be repeated, read or damaged.
 */
namespace Brenk.Tests;

/// <summary>Contests as the scripts set them up, keep them and play them again.</summary>
[Collection(RunningGame.Collection)]
public sealed class DuelRecordTests : IDisposable
{
    readonly RunningGame mGame;
    /// <summary>
    /// Read before a contest begins, so that Dispose can give the shared game its rate back.
    /// </summary>
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;

    public DuelRecordTests(RunningGame game)
    {
        mGame = game;
        game.Run("""
            function PlayDuel(isAgain)
              if isAgain then Duel.Start(nil, nil, Duel.Read(DuelText)) else Duel.Start(nil, 1, nil, 7) end
              Brenk.UtilLua.GetPVP():Skip()
            end
            function KeepDuel()
              local dealt = {}
              Brenk.UtilLua.GetPVPDamage(dealt)
              DuelText = Duel.Write(Duel.record)
              return tostring(Duel.won) .. ' ' .. tostring(dealt[3003]) .. ' ' .. Brenk.UtilLua.GetAttackerTotalDamage()
            end
            function DuelRecord() return DuelText end
            function ReadDuel(text) local record, why = Duel.Read(text) return record and 'fine' or why end
            """);
    }

    public void Dispose()
    {
        PVPController.Instance.Clear();
        PVPController.HashNoted = null;
        ConstApp.SetFps(mFrameRate);
    }

    static T Call<T>(string function, params object[] values)
    {
        using var called = LuaMgr.Instance.GetFunction(function)!;
        return called.Call<T>(values)!;
    }

    (string, List<long>) Play(bool isAgain)
    {
        var hashes = new List<long>();
        // Set before the contest starts, because the scripts skip through it at once and early
        // hashes would be missed.
        PVPController.HashNoted = (_, hash) => hashes.Add(hash);
        Call<object>("PlayDuel", isAgain);
        mGame.RunUntil(() => PVPController.IsRender);
        // Keeping also writes DuelText anew, so after a repeat it holds the record of the repeat.
        return (Call<string>("KeepDuel"), hashes);
    }

    [Fact]
    public void AContestIsKeptAsATextAndPlayedAgain()
    {
        var (told, hashes) = Play(isAgain: false);
        Assert.StartsWith("true ", told);
        var again = Play(isAgain: true);
        // The counts are compared first, so a fight of another length is told apart from one that
        // took another course.
        Assert.Equal((told, hashes.Count), (again.Item1, again.Item2.Count));
        Assert.Equal(hashes, again.Item2);
    }

    [Fact]
    public void ADamagedRecordIsRefusedWithASentence()
    {
        Play(isAgain: false);
        var text = Call<string>("DuelRecord");
        Assert.Equal("fine", Call<string>("ReadDuel", text));

        var parts = text.Split(';');
        // Each case spoils one part between the semicolons, such as a seed of 0 or an event with
        // two numbers instead of three. The parts are copied each time, so the damage doesn't add
        // up.
        foreach (var (part, value) in new[] { (1, "0"), (1, "1e3"), (2, "4"), (3, "3001,3001,0,0,0,0"), (3, "1,2,3,4,5,6"), (3, ""), (4, "5:5"), (4, "x:5:1"), (4, "5:5:1;2") })
        {
            string[] wrong = [.. parts];
            wrong[part] = value;
            Assert.Equal("这份记录坏了，看不了了。", Call<string>("ReadDuel", string.Join(';', wrong)));
        }

        Assert.Equal("这份记录坏了，看不了了。", Call<string>("ReadDuel", text[..^9]));
        // The last character is taken off and put back behind a million further events, so the
        // form is right and the length alone is too much.
        Assert.Equal("这份记录坏了，看不了了。", Call<string>("ReadDuel", text[..^1] + string.Concat(Enumerable.Repeat(",9:5:1", 1_000_000)) + ";"));
        // The letter changes the first part, the sign, and this is answered with a sentence of its
        // own.
        Assert.Equal("规矩改过了，这一场看不了了。", Call<string>("ReadDuel", "X" + text));
    }
}
