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
            foreach (var button in part.GetAllInChildren<Button>(inactive: false).Where(button => button.Name != "btn_fight"))
            {
                game.Click(button.Owner);
                game.Step(30);
            }
        }

        game.Step(200);
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
    }

    public void Dispose() => game.LeaveScreens();
}
