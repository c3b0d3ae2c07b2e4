/*
 * Drives films, voice messages and speech reading in the shared running game, mostly through
 * pieces of script. The scripts' callbacks append a line each to the global Lua table Told, and
 * the helper of that name copies it into strings for comparison. Until runs frames until a
 * condition holds, because loading, playing and the voice server take more than one. The Lua
 * globals and settings outlive a test, so a test that reads Told begins with an empty table, and a
 * setting that was switched is put back.
 */
namespace Brenk.Tests;

/// <summary>Films and voice messages, as the scripts ask for them.</summary>
[Collection(RunningGame.Collection)]
public class MediaTests(RunningGame game)
{
    [Fact]
    public void AFilmPlaysOverAPartOfAScreenAndTellsHowItGoes()
    {
        // A first place that is gone before the film's template has come.
        game.Run("local place = Motor.SceneObject('gone') Brenk.UtilLua.PlayVideo('Video/night.webm', place, nil) place:Destroy()");
        game.Step();
        // Waits out the load begun for the destroyed place, so that its late arrival is tried here
        // and not in the middle of the next film.
        game.RunUntil(() => !AssetMgr.Instance.IsRunningTask());

        game.Run("""
            Told = {}
            FilmPlace = Motor.SceneObject('place')
            Brenk.UtilLua.PlayVideo('Video/night.webm', FilmPlace, function(event, code) table.insert(Told, event .. ' ' .. code) end)
            """);
        // These four are "0 0" to "3 0". The film's picture is looked at now, before the second
        // call can replace it.
        Until(() => Told().Length == 4);
        Assert.NotNull(Scenes.Find("place/BrenkVideoCom/prefab_video/rect_ui")!.Get<RawImage>()!.MainTexture);

        game.Run("Brenk.UtilLua.PlayVideo('../night.webm', FilmPlace, function(event, code) table.insert(Told, event .. ' ' .. code) end)");
        Until(() => Told()[^1] == "6 100");
        // Neither close may tell the listener anything: the list below ends with "6 100", from
        // before them.
        game.Run("Brenk.UtilLua.CloseVideo(); Brenk.UtilLua.CloseVideo()");
        game.Run("FilmPlace:Destroy()");
        game.Step();
        Assert.Equal(["0 0", "1 0", "2 0", "3 0", "5 0", "6 100"], Told());
    }

    [Fact]
    public void AVoiceMessageComesBackFromTheServer()
    {
        // Two seconds of a tone, hence the 2.0 in VoiceSeconds below. Its peak of 8000 out of
        // 32768 is about 0.24, within the range asserted for the recorder's level.
        game.Voice = Enumerable.Range(0, 2 * Recorder.Rate).Select(i => (short)(8000 * Math.Sin(i * 0.2))).ToArray();
        // The metatable answers to whatever callback name is looked up, so the calls are noted in
        // the order they come. It also carries the chain on: an upload asks for the text and the
        // download by the id in its second argument, and a download measures the file and plays
        // it.
        game.Run("""
            local U = Brenk.UtilLua
            Told = {}
            Listener = setmetatable({}, { __index = function(_, name) return function(_, ...)
              table.insert(Told, name .. ' ' .. table.concat({ ... }, ' '))
              if name == 'UploadCallback' then U.Voice2Text(select(2, ...)); U.DownloadRecord(select(2, ...)) end
              if name == 'DownloadCallback' then VoiceSeconds = { U.GetVoiceSec((...)), U.GetVoiceSec(((...):gsub('/me/', '/me/../me/'))) }; U.PlayVoice((...)) end
            end end })
            U.InitVoice('me', 'app', 'key', Listener)
            U.UploadRecord(U.StartRecord())
            """);
        game.Step();
        // This recording begins without a stop of the first. Only one UploadCallback is expected
        // below, and it names the path kept here.
        game.Run("""
            local U = Brenk.UtilLua
            VoicePath = { U.StartRecord() }
            """);
        game.Step(2);
        Assert.InRange(Recorder.Level, 0.2f, 0.3f);
        game.Run("Brenk.UtilLua.StopRecord(VoicePath[1])");
        Until(() => Told()[^1].StartsWith("DownloadCallback"));
        var start = Clock.Real;
        Until(() => Told()[^1].StartsWith("PlayCallback"));
        Assert.InRange(Clock.Real - start, 2, float.MaxValue);      // heard to its end

        var folder = $"{Folders.PersistentData}/me";
        // The speech has no words: "1" joined with an empty text leaves the space at the end of
        // SpeechToTextCallback.
        Assert.Equal(["InitCallback me app key", $"UploadCallback {Path()} 1", "SpeechToTextCallback 1 ", $"DownloadCallback {folder}/1.mp3 1", $"PlayCallback {folder}/1.mp3"], Told());
        Assert.Equal([2.0, 0.0], LuaMgr.Instance.GetTable("VoiceSeconds")!.ToArray());      // nothing outside the folder is read
        Assert.Equal(File.ReadAllBytes(Path()), File.ReadAllBytes($"{folder}/1.mp3"));
        Assert.Equal(2, Directory.GetFiles(folder).Length);         // the one that was given up is not kept

        // Asked for again and again while the server thinks.
        game.Run("Told = {} for i = 1, 8 do Brenk.UtilLua.DownloadRecord('1') end");
        // Eight requests for one message need eight callbacks, not one shared answer. The listener
        // still plays what arrives, so other lines may stand between them; hence the count by
        // prefix.
        Until(() => Told().Count(told => told.StartsWith("DownloadCallback")) == 8);
        Assert.DoesNotContain(Told(), told => told.StartsWith("OnVoiceError"));

        static string Path() => LuaMgr.Instance.GetTable("VoicePath")!.Get<string>(1)!;
    }

    [Fact]
    public void WhatIsMissingOrForgedIsTold()
    {
        // The player allows voices only when all is there already.
        BrenkVoice.Instance.Enabled = false;
        GameSettings.IsVoice = false;
        BrenkVoice.Instance.Enabled = true;
        // The component was enabled while the setting was still off, so voices have to begin with
        // this assignment alone.
        GameSettings.IsVoice = true;

        game.Voice = null;
        game.Run("""
            local U = Brenk.UtilLua
            Told = {}
            U.InitVoice('me', 'app', 'key', { OnVoiceError = function(_, text) table.insert(Told, text) end, DownloadCallback = function(_, path) table.insert(Told, path) end })
            U.StopRecord(U.StartRecord())
            U.DownloadRecord('../../secret')
            U.DownloadRecord('none')
            """);
        // Three errors and one path. The last entry is what DownloadCallback gets, an empty path,
        // and only one of the two refused downloads ends with it.
        Until(() => Told().Length == 4);
        Assert.Equal(["StartRecording, NoMicrophone", "DownloadRecordedFile, BadName", "DownloadRecordedFile, NoServer", ""], Told());

        GameSettings.IsVoice = false;
        game.Run("assert(Brenk.UtilLua.StartRecord() == '' and Brenk.UtilLua.GetVoiceSec('x') == 0)");
        GameSettings.IsVoice = true;
    }

    [Fact]
    public void SpeechIsReadByAProcessThatMayDie()
    {
        // The smallest model there can be: it knows no word.
        var model = new MemoryStream();
        using var writer = new BinaryWriter(model);
        writer.Write(0x67676d6c);
        foreach (var n in (int[])[51865, 1500, 64, 1, 4, 16, 64, 1, 4, 80, 1, 80, 201])
            writer.Write(n);
        // The table has 80 * 201 values, like the last two numbers above, so they change together.
        // Each row of 201 adds up to 1.
        for (var i = 0; i < 80 * 201; i++)
            writer.Write(1f / 201);
        writer.Write(256);
        for (var i = 0; i < 256; i++)
        {
            writer.Write(1);
            writer.Write((byte)i);
        }

        // The game is built beside the tests in a folder of the same last name: from
        // Brenk.Tests/debug this leads to Game/debug/Game.
        SpeechReader.Program = Path.Combine(AppContext.BaseDirectory, "../../Game", new DirectoryInfo(AppContext.BaseDirectory).Name, "Game");
        Directory.CreateDirectory(SpeechReader.Folder);
        var file = SpeechReader.Folder + "/ggml-test.bin";
        var before = game.Log.Count;
        File.WriteAllBytes(file, model.ToArray());
        Assert.Equal("", Read());
        // A reading without words is a proper result and logs nothing, unlike the failure below,
        // which also returns an empty text.
        Assert.Equal(before, game.Log.Count);

        // The whole model has 4 + 52 + 64320 + 4 + 1280 = 65660 bytes, so a cut at 30000 falls
        // within the table of fractions.
        File.WriteAllBytes(file, model.ToArray()[..30000]);
        Assert.Equal("", Read());
        Assert.Contains(game.Log.Skip(before), line => line.Text.Contains("ggml-test.bin wrote nothing down"));
        File.Delete(file);

        // Without "await": the scripts belong to this thread. It ends by itself, however long that takes.
        static string Read() => Task.Run(() => SpeechReader.Read(new short[Recorder.Rate])).GetAwaiter().GetResult();
    }

    static string[] Told() => Array.ConvertAll(LuaMgr.Instance.GetTable("Told")!.ToArray(), told => $"{told}");

    // Frames leave other threads some time.
    void Until(Func<bool> condition) => Soon.Is(() =>
    {
        // The frame comes before the question, so a condition is not asked until at least one
        // frame has run.
        game.Step();
        Thread.Sleep(1);
        return condition();
    }, () => string.Join('\n', game.Log.Select(line => line.Text).TakeLast(20)));
}
