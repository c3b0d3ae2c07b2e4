/*
 * Fights whole contests by stepping the game until the controller says they are over. One test
 * notes in every frame which entities, states and skills occur, and at the end compares them with
 * what the example is meant to show. Another writes a fight as a text, watches it again and
 * compares the hashes. The battle controller is a single shared instance, so Dispose clears it and
 * restores the frame rate and the screens.
 */
namespace Brenk.Tests;

/// <summary>Contests as the scripts set them up, fought while nothing of it is shown.</summary>
[Collection(RunningGame.Collection)]
public sealed class DuelTests(RunningGame game) : IDisposable
{
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;

    /// <summary>
    /// Names of classes and of states share this set; a state stays in it once it has been seen,
    /// even if it lasts a single frame.
    /// </summary>
    readonly HashSet<string> mSeen = [];
    /// <summary>
    /// Skills that somebody had, against those in mCast that were used at least once. The
    /// difference is what nobody tried.
    /// </summary>
    readonly HashSet<int> mSkills = [];
    readonly HashSet<int> mCast = [];

    static PVPController Battle => PVPController.Instance;

    public void Dispose()
    {
        Battle.Clear();
        ConstApp.SetFps(mFrameRate);
        game.LeaveScreens();
    }

    [Fact]
    public void InTheExamplesFightEverybodyActs()
    {
        // Opened before the fight begins, so that errors at its start are caught too.
        using var log = new LogLines();
        Host.Scripts!.Call("Duel.Example");
        var datas = Battle.DatasInstance;
        // Stepped one frame at a time, because bullets and states may be gone again before the
        // end.
        while (!Battle.IsEnd)
        {
            game.Step();
            foreach (var general in datas.AttackGenerals)
                Note(general);
            foreach (var general in datas.DefenseGenerals)
                Note(general);
            foreach (var artifact in datas.mArtifactSkillDic)
                Note(artifact);
            foreach (var elf in datas._dictElf)
                Note(elf);
            Note(datas.PVPGod!);
            for (var i = 0; i < datas.Others.Count; i++)
                mSeen.Add(datas.Others.GetIndex(i).GetType().Name);
        }

        // Without their first letters the words match in either case, as "Error" and "error".
        Assert.DoesNotContain(log.Lines, line => line.Contains("rror") || line.Contains("xception"));

        // The tricks that every contest has end in 9; for some of them there may be no energy left.
        Assert.DoesNotContain(mSkills.Except(mCast), skill => skill % 10 != 9);
        string[] wanted = ["PVPEntityClone", "PVPEntityReserve", "PVPEntityHitBomb", "PVPEntityStickyBullet", "PVPEntityMissileBullet",
            "knocked", "beside his target", "a lid", "afraid", "charmed", "under a shield", "the one to go for", "marked by a friend's gift"];
        // What is left over was never seen, and a failure lists it by name.
        Assert.Empty(wanted.Except(mSeen));
    }

    /// <summary>
    /// The skills are put back after the start, since the table belongs to the scripts that other
    /// tests use.
    /// </summary>
    [Fact]
    public void WhoeverHasNoSkillsForTheExamplesFightsWithHisOwn() => game.Run("""
        local id = Trays[0].spirits[1]
        local skills = Examples[id]
        Examples[id] = nil
        Duel.Example()
        Examples[id] = skills
        """);

    [Fact]
    public void ARecordIsATextThatPlaysTheSame()
    {
        var scripts = Host.Scripts!;
        scripts.Call("Duel.Start", scripts.Table("Trays")!.Get<LuaTable>(0)!.Get<LuaTable>("spirits"), 2);
        Battle.SetAutoFight(true);
        var played = Play();
        // The record is written after the fight is over, so that it holds what happened in it.
        var text = scripts.Function("Duel.Write")!.Call<string>(scripts.Table("Duel")!.Get<LuaTable>("record"))!;

        // Null means that the record was accepted and its fight has begun; the next line then
        // plays it to the end.
        Assert.Null(Watch(text));
        Assert.Equal(played, Play());
        Assert.Equal("规矩改过了，这一场看不了了。", Watch("x" + text));
        Assert.All(Damage(text), damaged => Assert.Equal("这份记录坏了，看不了了。", Watch(damaged)));
    }

    /// <summary>The parts are sign, seed, rival, tray and events.</summary>
    static IEnumerable<string> Damage(string text)
    {
        yield return "";
        yield return text[..^9];
        // Further events go in before the closing semicolon, so the text is whole but far too
        // long.
        yield return text[..^1] + string.Concat(Enumerable.Repeat(",9:5:1", 1_000_000)) + ";";
        foreach (var (part, value) in new[] { (1, "0"), (1, "1e3"), (2, "99"), (3, "3001,3001,0,0,0,0"), (3, "1,2,3,4,5,6"), (3, ""), (4, "5:5"), (4, "x:5:1"), (4, "5:5:1;2") })
        {
            // Split again for each case, so that one damage is gone before the next.
            var parts = text.Split(';');
            parts[part] = value;
            yield return string.Join(';', parts);
        }
    }

    static string? Watch(string record) => Host.Scripts!.Function("Duel.Watch")!.Call<string>(record);

    List<long> Play()
    {
        var hashes = new List<long>();
        // Each fight has its own list. The listener is taken off at the end, so a later contest
        // can't add to a list already returned.
        PVPController.HashNoted = (_, hash) => hashes.Add(hash);
        while (!Battle.IsEnd)
            game.Step();
        PVPController.HashNoted = null;
        return hashes;
    }

    void Note(PVPEntity one)
    {
        mSeen.Add(one.GetType().Name);
        // An entity without this part gives null, and null > 0 is false, so it simply doesn't
        // count.
        Note("knocked", one.GetComp<PVPComKnock>()?.KnockFrames > 0);
        Note("beside his target", one.GetComp<PVPComFlashToTarget>()?.IsNeedCheck == true);
        Note("a lid", one.SheepStateCount > 0);
        Note("afraid", one.FearRadius > 0);
        Note("charmed", one.IsCharmed);
        Note("under a shield", one.DamageShield > 0);
        Note("marked by a friend's gift", Battle.GetStartSkillEffectCount(one.ID) > 0);
        Note("the one to go for", one.IsCanTrriger(eAttribute.Taunt));
        // The skills lie in groups, which are joined here. It is asked in each frame, so a skill
        // that somebody gets during the fight is noted as well.
        foreach (var skill in one.SkillData!.AllSkills.Values.SelectMany(skills => skills))
        {
            mSkills.Add(skill.SkillConfigId);
            if (skill.CastCount > 0)
                mCast.Add(skill.SkillConfigId);
        }
    }

    void Note(string state, bool isSeen)
    {
        if (isSeen)
            mSeen.Add(state);
    }
}
