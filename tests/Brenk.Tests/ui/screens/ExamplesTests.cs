/*
 * Opens the page of script examples and uses it as a reader would. One test presses through its
 * tabs and their buttons and looks for errors in the log; the other hides, shows and closes the
 * garden while it is still loading, and counts what is left in its scene.
 */
namespace Brenk.Tests;

/// <summary>The page for those who write scripts.</summary>
[Collection(RunningGame.Collection)]
public sealed class ExamplesTests(RunningGame game) : IDisposable
{
    [Fact]
    public void EveryTabWorks()
    {
        var before = game.Log.Count;
        Facade.Open("Examples");
        game.RunUntil(() => Scenes.Find("ExamplesPanel") != null);
        game.Step(60);
        foreach (var tab in (string[])["text", "control", "gray", "motion", "panel", "tween", "drag", "part", "scene", "list"])
        {
            game.Click(LuaPanel.TryFindGO("Examples", $"tog_{tab}", eUIWidgetName.tog_)!);
            game.Step(30);
            var part = LuaPanel.TryFindGO("Examples", $"rect_{tab}", eUIWidgetName.rect_)!;
            Assert.True(part.ActiveInHierarchy);
            // Only buttons in sight are pressed, and the part is searched after its tab was
            // clicked, since a hidden part would yield none.
            foreach (var button in part.GetAllInChildren<Button>(inactive: false).Where(button => button.Name != "btn_fight"))
            {
                game.Click(button.Owner);
                game.Step(30);
            }
        }

        game.Step(200);
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void ItsGardenStaysNoLongerThanItsTab()
    {
        Facade.Open("Examples");
        game.RunUntil(() => Scenes.Find("ExamplesPanel") != null);
        // With ten frames for a load, the three steps below end while the garden is still on its
        // way.
        Assets.LoadFrames = 10;
        game.Run("Screens.Examples:ShowField(true)");
        game.Step(3);
        game.Run("Screens.Examples:ShowField(false) Screens.Examples:ShowField(true)");
        game.Step(30);
        // Two loads were asked for and the first was called off halfway: only one ground may stand
        // there.
        Assert.Single(Scenes.Objects("1"), top => top.Name == "ground");
        Assert.NotNull(Scenes.Find("preview"));

        game.Run("Screens.Examples:ShowField(false) Screens.Examples:ShowField(true)");
        game.Step(3);
        // Closed in the middle of a load, which must not put a garden into the scene afterwards.
        Facade.Close("Examples");
        game.Step(30);
        Assets.LoadFrames = 1;
        Assert.Empty(Scenes.Objects("1"));
    }

    public void Dispose() => game.LeaveScreens();
}
