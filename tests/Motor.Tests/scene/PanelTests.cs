/*
 * Runs a panel from its scene and template files through to clicks. The folder field writes the
 * files, the constructor starts the engine on them, and the test clones the panel into the canvas,
 * fills it and clicks. HeroPanel is the code behind the template's component of that name.
 */
namespace Motor.Tests;

/// <summary>A whole panel, from its files to a click on one of its items.</summary>
public sealed class PanelTests : IDisposable
{
    /// <summary>
    /// A leading @ names an object within the same template, and @:Close a method at its root, so
    /// these names must match those in HeroPanel. The label takes no raycasts, which lets a click
    /// on the name reach the button. Four cells fit in a row: 4 * 200 + 3 * 20 = 860 of 900.
    /// </summary>
    readonly TestFolder folder = new TestFolder()
        .With("Scene/Ui.motor", """
            { "name": "Ui", "children": [
              { "name": "camera", "components": [ { "type": "Camera", "isMain": true, "orthographic": true, "halfHeight": 320 } ] },
              { "name": "events", "components": [ { "type": "EventSystem" } ] },
              { "name": "UI_2D", "components": [ { "type": "Canvas", "mode": "Camera" }, { "type": "Raycaster" } ],
                "children": [ { "name": "ROOT_MAIN", "rect": { "anchors": [0, 0, 1, 1], "offsets": [0, 0, 0, 0] } } ] } ] }
            """)
        .With("UI/Button.tmpl", """
            { "name": "Button", "rect": { "size": [80, 40] }, "components": [ { "type": "Image" }, { "type": "Button" } ] }
            """)
        .With("UI/HeroCell.tmpl", """
            { "name": "HeroCell", "from": "UI/Button.tmpl", "children": [ { "name": "txt_Name", "rect": {}, "components": [ { "type": "Label", "raycastTarget": false } ] } ] }
            """)
        .With("UI/HeroPanel.tmpl", """
            { "name": "HeroPanel", "rect": { "anchors": [0, 0, 1, 1], "offsets": [0, 0, 0, 0] },
              "components": [
                { "type": "Image", "color": "#ffffffe0" },
                { "type": "HeroPanel", "list": "@rect_list", "cell": "UI/HeroCell.tmpl", "open": [[0, 0, 0, 1], [1, 1, 1, 0]] } ],
              "children": [
                { "name": "rect_list", "at": [0, 20, 0], "rect": { "anchors": [0.5, 0.5, 0.5, 0.5], "pivot": [0.5, 0.5], "size": [900, 420] },
                  "components": [ { "type": "GridGroup", "cellSize": [200, 200], "spacing": [20, 20] } ] },
                { "name": "btn_Close", "from": "UI/Button.tmpl", "at": [420, 260, 0], "components": [ { "type": "Button", "clicked": ["@:Close"] } ] } ] }
            """);

    readonly Headless game;

    /// <summary>
    /// Field initialisers run first, so the files are there when the engine starts; the assembly
    /// lets templates find HeroPanel by name.
    /// </summary>
    public PanelTests() => game = new Headless(new(folder.Place, FirstScene: "Ui", Components: [typeof(HeroPanel).Assembly]));

    public void Dispose()
    {
        // The engine goes before the folder it reads from.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void TellsWhichHeroWasPickedAndCloses()
    {
        var panel = ((SceneObject)Assets.Find("UI/HeroPanel.tmpl")!).Clone(Scenes.Find("UI_2D/ROOT_MAIN")).Get<HeroPanel>()!;
        var picked = -1;
        panel.Picked.Add(hero => picked = hero);
        panel.Show(["Ada", "Bo"]);
        game.Step();

        game.Click(panel.Owner.Find("rect_list")!.Children[1]);
        Assert.Equal(1, picked);
        Assert.True(game.Frame.Shows(panel.Owner));

        var cover = ((SceneObject)Assets.Find("UI/Button.tmpl")!).Clone(panel.Owner.Find("btn_Close"));
        cover.Name = "cover";
        // Keeping its place in the world leaves the cover right over btn_Close, and as the last
        // child it lies on top, so Click refuses and names it.
        cover.SetParent(panel.Owner, keepWorld: true);
        Assert.Contains("cover", Assert.Throws<InvalidOperationException>(() => game.Click("btn_Close")).Message);

        cover.Destroy();
        game.Step();
        game.Click("btn_Close");
        Assert.False(panel.IsActive || game.Frame.Shows(panel.Owner));
        Assert.DoesNotContain(game.Log, entry => entry.Level == LogLevel.Error);
    }
}
