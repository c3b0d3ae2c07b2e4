/*
 * Checks that preferences outlast restarts, other writers, full disks and damaged files.
 * Preferences is static and belongs to the running game, so the tests start headless games one
 * after another on the same "user" folder. Between two runs they read or replace preferences.json
 * there to play another program, an editor or a crash. Restart brings the file's contents back in,
 * and values that were never saved are gone after it.
 */
namespace Motor.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly TestFolder folder = new();
    Headless game;

    public PreferencesTests() => game = Start();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    Headless Start() => new(new EngineOptions(Data: folder["user"]));

    void Restart()
    {
        // The old game must end before the next one starts, since both use the same folder and the
        // same static state. Ending it writes a save that failed earlier, but not values for which
        // nobody called Save.
        game.Dispose();
        game = Start();
    }

    [Fact]
    public void ValuesAreThereAfterARestart()
    {
        Preferences.Set("name", "阿壶\n\"1\"");
        Preferences.Set("coins", -7);
        Preferences.Set("volume", 1f);
        Preferences.Set("best", float.PositiveInfinity);
        Preferences.Set("gone", 1);
        Preferences.Save();
        Preferences.Remove("gone");
        Preferences.Save();
        Preferences.Set("unsaved", 1);
        Restart();

        Assert.Equal("阿壶\n\"1\"", Preferences.GetText("name"));
        Assert.Equal(-7, Preferences.GetInt("coins"));
        Assert.Equal(1f, Preferences.GetFloat("volume"));
        Assert.Equal(float.PositiveInfinity, Preferences.GetFloat("best"));
        Assert.False(Preferences.Has("gone"));
        Assert.False(Preferences.Has("unsaved"));
        // A value is found only under the type it was set with: "coins" is a whole number, so
        // asking for its text gives the empty default.
        Assert.Equal(("", 0, 0f), (Preferences.GetText("coins"), Preferences.GetInt("volume"), Preferences.GetFloat("none")));

        game.Dispose();
        Engine.Prepare(new EngineOptions(Data: folder["user"]));
        Assert.Equal(-7, Preferences.GetInt("coins"));      // before there is a window
        game = Start();
    }

    [Fact]
    public void ATextThatIsTooLongHindersNoOther()
    {
        // The refusal must come from Set; a text that only failed in Save would keep "coins" from
        // being written as well.
        Assert.Throws<ArgumentException>(() => Preferences.Set("diary", new string('a', 170_000_000)));
        Preferences.Set("coins", 7);
        Preferences.Save();
        Restart();
        Assert.Equal(7, Preferences.GetInt("coins"));
    }

    [Fact]
    public void AnInterruptedSaveLosesNothingOlder()
    {
        Preferences.Set("coins", 5);
        Preferences.Save();
        // A save goes to this neighbouring file first, so a half-written one must neither be read
        // at the start nor block the next save.
        folder.With("user/preferences.json.new", "{ \"texts\": {");
        Restart();

        Assert.Equal(5, Preferences.GetInt("coins"));
        Preferences.Set("coins", 6);
        Preferences.Save();
        Restart();
        Assert.Equal(6, Preferences.GetInt("coins"));
    }

    [Fact]
    public void TwoGamesAtOnceKeepWhatBothHaveReached()
    {
        Preferences.Set("map1", 3);
        Preferences.Set("gone", 1);
        Preferences.Save();
        // Stands for a second game that saved in the meantime. The next Save must merge: language
        // and map2 come from the file, map3 is added, and "gone" is dropped although the file
        // still has it.
        folder.With("user/preferences.json", """{ "texts": { "language": "zh", "none": null }, "ints": { "map1": 3, "map2": 2, "gone": 1 }, "floats": {} }""");
        Preferences.Set("map3", 1);
        Preferences.Remove("gone");
        Preferences.Save();
        Restart();

        Assert.Equal(("zh", 3, 2, 1), (Preferences.GetText("language"), Preferences.GetInt("map1"), Preferences.GetInt("map2"), Preferences.GetInt("map3")));
        Assert.False(Preferences.Has("gone"));
        Preferences.Set("none", "some");        // what was no text does no harm
        Preferences.Save();
        Restart();
        Assert.Equal("some", Preferences.GetText("none"));
    }

    [Fact]
    public void WhoTurnsToAnotherWindowGoesOnWithWhatHeHasReachedInTheFirst()
    {
        Preferences.Set("map1", 1);
        Preferences.Save();
        Preferences.Set("unsaved", 1);
        game.HasFocus = false;
        // The loss of focus needs a frame of its own, or the game would never see the change back,
        // which makes it read the file again.
        game.Step();
        folder.With("user/preferences.json", """{ "ints": { "map1": 3 } }""");
        game.HasFocus = true;
        game.Step();
        Assert.Equal((3, 1), (Preferences.GetInt("map1"), Preferences.GetInt("unsaved")));
    }

    [Theory]
    [InlineData(1)]         // the player leaves at once
    [InlineData(600)]       // or plays on, and the game may be killed
    public void WhatAFullDiskRefusedIsKeptWhenThereIsRoomAgain(int frames)
    {
        Preferences.Set("coins", 5);
        Preferences.Save();
        var beside = folder["user/preferences.json.new"];
        // On Linux, writing to /dev/full fails as if the disk had no room, so the save breaks
        // before it touches preferences.json.
        File.CreateSymbolicLink(beside, "/dev/full");
        Preferences.Set("coins", 6);
        Preferences.Save();
        Assert.Contains("No space left on device", game.Log[^1].Text);
        File.Delete(beside);
        // No second call of Save follows: either the ending game or one of the 600 frames must
        // repeat the write.
        game.Step(frames);
        if (frames == 1)
            Restart();

        Assert.Contains("6", File.ReadAllText(folder["user/preferences.json"]));
    }

    [Theory]
    [InlineData("""{ "ints": { "examples": 1 } }""")]
    [InlineData("\ufeff" + """{ "ints": { "examples": 1 } }""")]       // some editors begin with this mark
    [InlineData("""{ "version": 2, "notes": { "ints": { "a": "b" } }, "texts": { "a": { "b": "c" }, "name": "Ada" }, "ints": { "examples": 1 } }""")]
    public void AFileWrittenByHandNeedsOnlyWhatItSaysAndMaySayMore(string text)
    {
        folder.With("user/preferences.json", text);
        Restart();

        Assert.Equal(1, Preferences.GetInt("examples"));
        Assert.Equal(text.Contains("Ada"), Preferences.Has("name"));
        Assert.DoesNotContain(game.Log, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void ADamagedFileIsPutAsideAndTheGameGoesOn()
    {
        // "ints" is no object here, so reading stops there with one error, but "name" was already
        // read and stays.
        folder.With("user/preferences.json", "{ \"texts\": { \"name\": \"Ada\" }, \"ints\": 5 }");
        Restart();

        Assert.Equal("Ada", Preferences.GetText("name"));
        Assert.Single(game.Log, entry => entry.Level == LogLevel.Error);
        Assert.True(File.Exists(folder["user/preferences.json.damaged"]));
    }

    [Fact]
    public void AFileThatBreaksOffKeepsWhatStandsBefore()
    {
        Preferences.Set("name", "Ada");
        Preferences.Set("coins", 1234);
        Preferences.Set("volume", 0.5f);
        Preferences.Save();
        var whole = File.ReadAllText(folder["user/preferences.json"]);
        for (var end = 0; end < whole.Length; end++)
        {
            folder.With("user/preferences.json", whole[..end]);
            Restart();
            // A quoted value counts once its closing quote is in. The number needs one character
            // more: if 1234 began at index 30, it would count from end = 35, as before that it
            // might be the start of a longer number. Floats are stored as quoted text.
            Assert.Equal(
                (IsThere("\"Ada\"") ? "Ada" : "", IsThere("1234") ? 1234 : 0, IsThere("\"0.5\"") ? 0.5f : 0),
                (Preferences.GetText("name"), Preferences.GetInt("coins"), Preferences.GetFloat("volume")));

            // A number could go on.
            bool IsThere(string value) => whole.IndexOf(value) + value.Length + (value[0] == '"' ? 0 : 1) <= end;
        }
    }
}
