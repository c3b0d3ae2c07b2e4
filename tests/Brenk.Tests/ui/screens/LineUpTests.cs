/*
 * Opens the line-up and moves spirits with simulated fingers, then compares the tray that the Lua
 * side keeps with the expected six places, where 0 is an empty one. Positions are taken from the
 * widgets through the 2D camera, so a screen must have come to rest before they are asked for;
 * Open sees to that. Each test ends in Dispose, which fails it if the log has gained an error
 * since mLog.
 */
namespace Brenk.Tests;

/// <summary>The screens of the tea contest, under a player's hands.</summary>
[Collection(RunningGame.Collection)]
public sealed class LineUpTests : IDisposable
{
    readonly RunningGame mGame;
    int mLog;

    public LineUpTests(RunningGame game)
    {
        (mGame, mLog) = (game, game.Log.Count);
        // Gives Lua a function that joins the six places into one string, which Tray reads back
        // after each move.
        game.Run("function TrayNow() return table.concat(Contests.Tray(), ' ') end");
    }

    /// <summary>
    /// The screens are left first, so that errors on the way out count, too. A test that provokes
    /// an error has to move mLog past it.
    /// </summary>
    public void Dispose()
    {
        mGame.LeaveScreens();
        Assert.DoesNotContain(mGame.Log.Skip(mLog), line => line.Level == LogLevel.Error);
    }

    static string Tray => Host.Scripts!.Function("TrayNow")!.Call<string>()!;

    /// <summary>
    /// Once the widget exists, sixty more frames let it reach its place; a position read earlier
    /// would miss it.
    /// </summary>
    void Open(string screen, string widget)
    {
        mGame.Run($"Brenk.UtilLua.OpenFacade('{screen}', false)");
        mGame.RunUntil(() => Scenes.Find(widget) != null);
        mGame.Step(60);
    }

    static Vector2 Saucer(int place) => On(Scenes.Find($"rect_slot{place}")!);

    /// <summary>
    /// Slips are counted from 1, the children from 0. The sixth slip belongs to 3006.
    /// </summary>
    static Vector2 Slip(int number) => On(Scenes.Find("rect_spirits")!.Children[number - 1]);

    static Vector2 On(SceneObject widget)
    {
        var point = ViewMgr.Instance.GetCam2D().ToScreen(widget.Position);
        return new Vector2(point.X, point.Y);
    }

    [Fact]
    public void SpiritsAreMovedByDragsAndClicks()
    {
        Open("Lineup", "rect_slot1");
        Assert.Equal("3001 3002 0 3003 3005 3004", Tray);

        mGame.Drag(Saucer(1), Saucer(4));       // two change places
        Assert.Equal("3003 3002 0 3001 3005 3004", Tray);
        // The third place is empty, so 3002 moves there and leaves a 0 behind.
        mGame.Drag(Saucer(2), Saucer(3));
        Assert.Equal("3003 0 3002 3001 3005 3004", Tray);
        mGame.Drag(Saucer(5), Saucer(5) + new Vector2(500, 0));     // beside the tray
        Assert.Equal("3003 0 3002 3001 0 3004", Tray);

        var slip = Slip(6);
        // A drag of one frame that ends where it began is a click. Places 2 and 5 are empty by
        // now, and 3006 takes the first of them.
        mGame.Drag(slip, slip, frames: 1);
        mGame.Step(30);
        Assert.Equal("3003 3006 3002 3001 0 3004", Tray);
        var head = Scenes.Find("img_slot2")!;
        Assert.True(head.LocalPosition.Length() < 0.1f && head.Forward.Z > 0.99f, "He has flown to his saucer and is seen from the front.");

        // Closing the screen must not undo the moves.
        Facade.Close("Lineup");
        mGame.Step(10);
        Assert.Equal("3003 3006 3002 3001 0 3004", Tray);
    }

    [Fact]
    public void SpiritsArePulledFromTheRowOntoTheTray()
    {
        Open("Lineup", "rect_slot1");
        // Five of the six places are taken from the start, so 3006 would be a sixth spirit and is
        // refused. Replacing 3002 or moving within the tray keeps the number at five, which is why
        // the next two drags work.
        mGame.Drag(Slip(6), Saucer(3));         // one place is empty, but five are enough
        Assert.Equal("3001 3002 0 3003 3005 3004", Tray);
        mGame.Drag(Slip(6), Saucer(2));         // in place of who stood there
        Assert.Equal("3001 3006 0 3003 3005 3004", Tray);
        mGame.Drag(Slip(6), Saucer(3));         // he stands there already, and moves
        Assert.Equal("3001 0 3006 3003 3005 3004", Tray);
        mGame.Drag(Slip(6), Slip(6) + new Vector2(-300, 0));        // back into the row
        Assert.Equal("3001 0 3006 3003 3005 3004", Tray);
    }

    [Fact]
    public void WithASecondFingerWhoeverIsHeldDropsWhereHeWas()
    {
        const string Before = "3001 3002 0 3003 3005 3004";
        Open("Lineup", "rect_slot1");
        // A spot on the table that belongs neither to a saucer nor to a slip.
        var table = On(Scenes.Find("middle")!) + new Vector2(0, 280);
        // Each case gives where the first finger presses, where it pulls to, and where the second
        // one presses meanwhile.
        var cases = new (string Name, Vector2 First, Vector2 Goes, Vector2 Second)[]
        {
            ("held beside the tray, the other beside it, too", Saucer(1), table, table + new Vector2(60, 0)),
            ("only held, the other on a saucer", Saucer(1), Saucer(1), Saucer(4)),
            ("held beside the tray, the other on his slip", Saucer(1), table, Slip(1)),
            ("pulled over the tray, the other on a saucer", Slip(6), Saucer(2), Saucer(4)),
            ("pulled over the tray, the other pulls, too", Slip(6), Saucer(2), Slip(1)),
        };
        foreach (var (name, first, goes, second) in cases)
        {
            // Both orders of letting go are tried. Since each round has to leave the tray as it
            // was, the next one can start from it without a reset.
            foreach (var isFirstGone in (bool[])[true, false])
            {
                Touch(1, first, true);
                // The halfway point makes this a movement over several frames, not a jump.
                Touch(1, (first + goes) / 2);
                Touch(1, goes);
                Touch(2, second, true);
                Touch(2, second + new Vector2(0, 20));
                if (isFirstGone)
                    Touch(1, goes, false);
                Touch(2, second, false);
                if (!isFirstGone)
                    Touch(1, goes, false);
                // Compared by hand so that the message tells which case failed and what the tray
                // was then.
                Assert.True(Tray == Before, $"{name}: {Tray}");
            }
        }

        mGame.Drag(Saucer(1), Saucer(4));       // and with one finger all is as before
        Assert.Equal("3003 3002 0 3001 3005 3004", Tray);
    }

    /// <summary>
    /// Without isDown the finger only moves. Each call takes one frame of its own, so the game sees
    /// every touch separately.
    /// </summary>
    void Touch(int finger, Vector2 place, bool? isDown = null)
    {
        mGame.Input.Pointer(finger, place);
        if (isDown is { } down)
            mGame.Input.Button(finger, 0, down);
        mGame.Step();
    }

    [Fact]
    public void AContestThatCannotBeginLeadsBackToTheLineUp()
    {
        Open("Lineup", "rect_slot1");
        // Lua evaluates the right side first: the global keeps the skills before the spirit loses
        // them.
        mGame.Run("skillsOfRock, Spirits[3001].skills = Spirits[3001].skills, nil");
        mGame.Run("Screens.Lineup:Fight()");
        mGame.RunUntil(() => Facade.IsOpen("BattlePVP"));
        // The battle screen has to open first. Without the wait above, this condition could
        // already hold before anything had happened.
        mGame.RunUntil(() => !Facade.IsOpen("BattlePVP") && Facade.IsOpen("Lineup"));
        Assert.Contains(mGame.Log.Skip(mLog), line => line.Level == LogLevel.Error && line.Text.Contains("Duel.lua"));
        // The error was expected. From here on, Dispose counts only new ones.
        mLog = mGame.Log.Count;

        // The spirit gets his skills back, for this second try and for the tests after it, which
        // share the same game. Now the contest has to begin, so the failed one has left nothing in
        // its way.
        mGame.Run("Spirits[3001].skills = skillsOfRock");
        mGame.Step(60);
        mGame.Run("Screens.Lineup:Fight()");
        using var screens = LuaMgr.Instance.GetTable("Screens")!;
        mGame.RunUntil(() => screens.Get<LuaTable>("BattlePVP")?.Get<bool>("hasBegun") == true);
    }
}
