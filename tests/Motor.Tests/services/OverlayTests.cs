/*
 * Draws an overlay through Sheet, then reads the frame's vertices and drags the pointer to see
 * which drags count as clicks.
 */
namespace Motor.Tests;

public sealed class OverlayTests
{
    [Fact]
    public void LinesFollowOneAnotherAndButtonsTellTheirClick()
    {
        using var game = new Headless();
        var sheet = new SceneObject("sheet").Add<Sheet>();
        game.Step();

        // Two lines of two letters and a button with one, each letter and the button a quad.
        var pass = game.Frame.Passes[^1];
        Assert.Null(pass.Camera);
        Assert.Equal(6 * 4, game.Frame.Vertices.Length);
        // Vertex 8 is the first of the second line, after 2 letters * 4 vertices; Y grows upwards.
        Assert.True(game.Frame.Vertices[0].Position.Y > game.Frame.Vertices[8].Position.Y);

        // The button's Rect counts from the top, the pointer from the bottom, hence 640 - 110.
        game.Drag(new Vector2(10, 640 - 110), new Vector2(60, 640 - 120), frames: 2);
        Assert.Equal(1, sheet.Clicks);
        // Pressed outside and released inside is no click.
        game.Drag(new Vector2(300, 300), new Vector2(60, 640 - 120), frames: 2);
        Assert.Equal(1, sheet.Clicks);
    }

    sealed class Sheet : Behaviour
    {
        public int Clicks { get; private set; }

        protected override void DrawOverlay(Overlay overlay)
        {
            overlay.Label("ab");
            overlay.Label("cd", 24, Color.Black);
            if (overlay.Button(new Rect(0, 100, 100, 40), "x"))
                Clicks++;
        }
    }
}
