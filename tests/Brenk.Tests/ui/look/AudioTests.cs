/*
 * Plays sounds and music through the shared AudioMgr and checks which clips are heard, how loud
 * they are and which callbacks have come. The constructor swaps the game's audio table for a small
 * one of its own and waits for silence; Dispose stops the music and puts the table back. Clips
 * take frames to load, so tests wait with RunUntil before they look at Heard or Sources. Both show
 * just what is playing at that moment, and an empty or single result is often the point of the
 * check.
 */
namespace Brenk.Tests;

/// <summary>What is heard: sounds by their table, and music.</summary>
[Collection(RunningGame.Collection)]
public sealed class AudioTests : IDisposable
{
    /// <summary>
    /// Rows 1 to 6 are sounds and 11 to 14 are music. The audio number is the name of the clip as
    /// Heard gives it, sometimes with a digit added for another recording. Row 12 has half the
    /// volume of the other tracks, so its full volume is 0.5.
    /// </summary>
    const string Rows = """
        {
        1:{"audio":601,"type":1,"priority":0},
        2:{"audio":1208,"type":0,"priority":2},
        3:{"audio":1204,"type":1,"priority":5},
        4:{"audio":1205,"type":1,"priority":6},
        5:{"audio":1206,"type":1,"priority":0},
        6:{"audio":1132,"type":1,"priority":0},
        11:{"audio":1001,"OribgVolume":1.0},
        12:{"audio":1002,"OribgVolume":0.5},
        13:{"audio":1003,"OribgVolume":1.0},
        14:{"audio":9999,"OribgVolume":1.0}
        }
        """;

    readonly RunningGame mGame;
    /// <summary>
    /// Read before the body of the constructor runs, so this is still the game's own table, which
    /// Dispose needs.
    /// </summary>
    readonly ConfigCfgAudio mTable = ConfigMgr.GetAudioConfig();
    /// <summary>
    /// Starts at zero for each test, as xUnit makes a new instance every time.
    /// </summary>
    int mEnded;

    public AudioTests(RunningGame game)
    {
        mGame = game;
        var rows = new ConfigCfgAudio();
        rows.LoadObjectByText(Rows);
        ConfigMgr.Add(rows);
        Audio.CloseBgAudio();
        game.Step(10 * 60);    // until what others have played is over
    }

    static AudioMgr Audio => AudioMgr.Instance;

    static string[] Heard => RunningGame.Heard;

    /// <summary>
    /// Evaluated anew at each use, so it follows what is playing. Single() on it also fails when a
    /// second source still plays.
    /// </summary>
    static IEnumerable<AudioSource> Sources => Audio.Owner.Components.OfType<AudioSource>().Where(source => source.IsPlaying);

    public void Dispose()
    {
        // One of the tests makes loading slow; other tests share this setting.
        Assets.LoadFrames = 1;
        Audio.CloseBgAudio();
        ConfigMgr.Add(mTable);
    }

    /// <summary>
    /// Gives the number by which the sound can be closed, or -1 if it was refused. Its callback
    /// counts in mEnded.
    /// </summary>
    int Play(int id, bool isCheck = true) => Audio.PlayAudioWithCallback(id, _ => mEnded++, isCheck);

    [Fact]
    public void ReportsOnceWhenASoundHasEnded()
    {
        Assert.True(Play(5) > 0);
        mGame.Step(2 * 60);
        Assert.Equal((0, 0), (Heard.Length, mEnded));     // 1.2 seconds, and one more
        mGame.Step(60);
        Assert.Equal(1, mEnded);

        // Closed ones report nothing, whether they are heard already or not.
        Audio.CloseByAutoID(Play(5));
        // Closed in the same frame, before its clip is heard. The next one is closed while it
        // plays.
        var heard = Play(1);
        mGame.RunUntil(() => Heard.Length == 1);
        Audio.CloseByAutoID(heard);
        Assert.Empty(Heard);
        // Longer than the three seconds after which the first sound had reported, so a late
        // callback would be counted by now.
        mGame.Step(4 * 60);
        Assert.Equal(1, mEnded);
    }

    [Fact]
    public void SwitchedOffOnlyWhatMustBeHeardIs()
    {
        Audio.CloseSound();
        Assert.Equal(-1, Play(1));
        // Without the check a sound is played even while sounds are off.
        Play(5, isCheck: false);
        mGame.RunUntil(() => Heard.Length == 1);
        // The manager is shared, so sounds must be on again for the tests that follow.
        Audio.OpenSound();
    }

    /// <summary>Also one that is closed early, or was refused because it is heard already.</summary>
    [Fact]
    public void MusicIsLowOnlyWhileTheSoundIsHeard()
    {
        // Without a fade the music has its full volume at once, and the volumes below can be
        // compared exactly.
        Audio.SetFadeInSeconds(0);
        Audio.PlayBgById(11, true);
        mGame.RunUntil(() => Heard.Length == 1);
        var music = Sources.Single();
        var sound = Audio.PlayAudioWithInterface(2, new QuietMusic(0.2f), true);
        Audio.PlayAudioWithInterface(2, new QuietMusic(0.2f), true);
        mGame.RunUntil(() => Heard.Length == 2);
        Assert.Equal(0.2f, music.Volume);
        Audio.CloseByAutoID(sound);
        Assert.Equal(1, music.Volume);

        // Switched off, nothing more is heard of the track that fades out either.
        Audio.PlayBgById(13, true);
        // The old track fades out even though the new one needs no time to come in, so both are
        // heard for a while.
        mGame.RunUntil(() => Heard.Length == 2);
        Audio.CloseBg();
        Assert.Empty(Heard);
        Audio.OpenBg();
        Assert.Single(Heard);
    }

    [Fact]
    public void ImportantSoundsSilenceOthers()
    {
        Play(1);
        Play(2);
        var busy = Play(2);
        mGame.RunUntil(() => Heard.Length == 2);
        Assert.True(busy > 0);

        // Priority 5 beats the 2 of sound 2, which is cut off. Sound 4 has 6, so a further sound 3
        // is refused while it plays.
        Play(3);
        mGame.RunUntil(() => Heard.Length == 2 && !Heard.Contains("1208"));
        Play(4);
        mGame.RunUntil(() => Heard.Contains("1205"));
        Assert.Equal(-1, Play(3));
    }

    [Fact]
    public void ACrowdOfTheSameSoundIsThinnedOut()
    {
        for (var i = 0; i < 10; i++)
            Play(1);
        mGame.RunUntil(() => Heard.Length > 0);
        Assert.Single(Heard);
        mGame.Step(2 * 60);
        // The nine that are not heard report their end too, so whoever waits for a callback is not
        // left waiting.
        Assert.Equal(10, mEnded);
    }

    /// <summary>None comes twice running. The lid's hits climb, so they go in order.</summary>
    [Fact]
    public void ASoundTakesTurnsInItsRecordings()
    {
        string[] presses = [.. Enumerable.Range(0, 12).Select(_ => Next(1))];
        Assert.All(presses.Zip(presses.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal(["601", "6011", "6012"], presses.Distinct().Order());

        string[] hits = [.. Enumerable.Range(0, 6).Select(_ => Next(6))];
        // The round may start at any recording, so the list is turned until 1132 comes first.
        // 11321, 11322, 1132, 11321, 11322, 1132 becomes 1132, 11321, 11322, 1132 and then 11321,
        // 11322.
        Assert.Equal(["1132", "11321", "11322", "1132", "11321", "11322"], [.. hits.SkipWhile(name => name != "1132"), .. hits.TakeWhile(name => name != "1132")]);
    }

    /// <summary>
    /// Needs silence at the start, as it waits for exactly one sound. It closes that sound again so
    /// the next call finds silence too.
    /// </summary>
    string Next(int id)
    {
        var sound = Play(id);
        mGame.RunUntil(() => Heard.Length == 1);
        var name = Heard[0];
        Audio.CloseByAutoID(sound);
        mGame.Step(10);
        return name;
    }

    [Fact]
    public void MusicFadesOverAndFindsItsWayBack()
    {
        // Only the track that was asked for last, and no louder than it should be.
        Audio.SetBgVolume(1);
        Audio.PlayBgById(11, true);
        Audio.PlayBgById(12, false);
        Audio.PlayBgById(12, false);
        mGame.RunUntil(() => Heard.Length > 0);
        mGame.Step(10);
        Assert.Equal("1002", Assert.Single(Heard));
        Assert.Equal(0.5f, Sources.Single().Volume);

        Audio.PlayBgById(11, false);
        mGame.RunUntil(() => Heard.Length == 2);
        mGame.Step(60);
        // Half of 0.5 after 60 frames: the fade takes about 120, so 70 more are enough to end it.
        Assert.Equal(0.25f, Sources.Single(source => source.Clip!.Name == "1002").Volume, 0.02f);
        mGame.Step(70);
        Assert.Equal("1001", Assert.Single(Heard));

        Audio.PlayPrevAudio();
        mGame.RunUntil(() => Heard.Contains("1002"));

        // What is asked for while music is off is heard when it is on again.
        Audio.CloseBg();
        Audio.PlayBgById(13, false);
        mGame.Step(3 * 60);
        Assert.Empty(Heard);
        Audio.OpenBg();
        mGame.RunUntil(() => Heard.Contains("1003"));

        Audio.SetBgVolume(0);
        Audio.SetFadeInSeconds(1);
        // Half of the one second set above, so the track is about half way down from 1.
        mGame.Step(30);
        Assert.InRange(Sources.Single(source => source.Clip!.Name == "1003").Volume, 0.4f, 0.6f);
    }

    /// <summary>Each track needs longer to come than music needs to come in. 14 never comes. A pause is a blank.</summary>
    [Theory]
    [InlineData("11, 12 quiet 11, 13,", "1003")]            // quiet was meant for a track that was not wanted any more
    [InlineData("11, 14 quiet, 13,", "1003")]
    [InlineData("11, off quiet on, 13,", "1003")]
    [InlineData("11, off 14 on,", "1001")]
    [InlineData("11, off 13 on,", "1003")]
    [InlineData("11, 13 quiet fade,", "1003")]
    [InlineData("11, 13 on, back,", "1001")]
    [InlineData("11, 13 off on, back,", "1001")]
    [InlineData("11, 13 12 off 13 on, back,", "1001")]
    [InlineData("11, stop 13 on, back,", "1001")]
    public void InTheEndOneTrackIsHeardAtItsFullVolume(string story, string heard)
    {
        Assets.LoadFrames = 130;
        // The words of a story are done in order. Those without a comma follow each other in the
        // same frame; a comma lets five seconds pass. In "11, off 13 on," track 11 is playing when
        // music goes off, 13 is asked for and music comes on again, all at once.
        foreach (var part in story.Split(' '))
        {
            switch (part.TrimEnd(','))
            {
                case "off": Audio.CloseBg(); break;
                case "on": Audio.OpenBg(); break;
                case "stop": Audio.CloseBgAudio(); break;
                case "back": Audio.PlayPrevAudio(); break;
                case "quiet": Audio.SetBgVolume(0); break;
                case "fade": Audio.SetFadeInSeconds(1); break;
                case var track: Audio.PlayBgById(int.Parse(track), false); break;
            }

            // 300 frames cover the 130 for loading and the 120 or so of a fade, so things are
            // settled before the next word.
            if (part.EndsWith(','))
                mGame.Step(5 * 60);
        }

        Assert.Equal(heard, Assert.Single(Heard));
        Assert.Equal(1, Sources.Single().Volume);
    }
}
