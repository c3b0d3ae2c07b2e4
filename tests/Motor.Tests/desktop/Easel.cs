using SDL;

namespace Motor.Tests;

/// <summary>The engine with the real drawing, in a window that needs no screen: one unit of its canvas is one pixel, (0, 0) is the middle.</summary>
sealed class Easel : IDisposable
{
    public const int Width = 64, Height = 32;

    readonly Window window;
    readonly Drawing drawing;

    public Easel()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen");
        window = new Window("easel", Width, Height);
        drawing = new Drawing(window.Graphics, window);
        var silent = new SilentDesktop(Width, Height);
        Engine.Start(new Backend(window, drawing, silent, silent, silent), new EngineOptions());
        Camera = new SceneObject("camera").Add(new Camera { IsMain = true, Orthographic = true, HalfHeight = Height / 2, Background = Color.Black });
        Canvas = new SceneObject("canvas").Add(new Canvas { Mode = CanvasMode.Camera }).Owner;
    }

    public Camera Camera { get; }
    public SceneObject Canvas { get; }

    /// <summary>A plain rectangle, or a picture.</summary>
    public RawImage Add(Rect area, Color color, Texture? texture = null, SceneObject? parent = null)
    {
        var image = new SceneObject("image", parent ?? Canvas).Add(new RawImage { Color = color, Texture = texture });
        image.Owner.Rect!.SizeDelta = new Vector2(area.Width, area.Height);
        image.Owner.Rect.AnchoredPosition = area.Min + image.Owner.Rect.SizeDelta / 2;
        return image;
    }

    /// <summary>Draws a frame and reads one of its pixels, counted like the canvas.</summary>
    public Color32 See(int x, int y)
    {
        Engine.Step();
        var pixel = new Color32[1];
        drawing.Read(new Rect(Width / 2 + x, Height / 2 + y, 1, 1), pixel);
        return pixel[0];
    }

    public void Dispose()
    {
        Engine.Stop();
        drawing.Dispose();
        window.Dispose();
    }
}
