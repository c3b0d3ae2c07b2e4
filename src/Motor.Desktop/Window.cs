using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Motor;

/// <summary>The game's window with its OpenGL context.</summary>
internal sealed unsafe class Window : IWindow, IDisposable
{
    const double UsualRate = 60;                // of a screen that doesn't tell
    const string FullScreen = "fullScreen";     // kept among the player's settings

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    bool followsScreen;

    public Window(string title, int width, int height, bool isFull = false)
    {
        if (!NativeLibrary.TryLoad("SDL3", typeof(SDL3).Assembly, null, out _))
            throw new DesktopException("SDL3 is missing, which belongs beside the program.");

        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");        // the click that brings the window forward counts
        SDL_SetAppMetadata(title, "1.0", "brenk");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new DesktopException($"No window can be opened here: {SDL_GetError()}.");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (isFull)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        var size = Enlarged(width, height);
        window = SDL_CreateWindow(title, (int)(width * size), (int)(height * size), flags);
        context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null)
        {
            var reason = SDL_GetError();
            Dispose();
            throw new DesktopException($"The game needs OpenGL 3.3, which this machine does not offer: {reason}.");
        }

        SDL_GL_SetSwapInterval(0);
        Graphics = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        GraphicsName = Graphics.GetStringS(StringName.Renderer) ?? "";
        Measure();
    }

    public GL Graphics { get; }
    public string Language { get; } = ReadLanguage();
    public string GraphicsName { get; }
    public int GraphicsMemory => 0;
    public int Width { get; private set; }
    public int Height { get; private set; }
    public Rect SafeArea { get; private set; }
    public bool IsClosed { get; set; }
    public bool IsHidden { get; private set; }
    public bool HasFocus { get; private set; }

    /// <summary>Pictures that its screen shows in a second.</summary>
    public double ScreenRate { get; private set; }

    /// <summary>An input field has the focus.</summary>
    public bool TakesText { get; private set; }

    /// <summary>The last frame in which the player or the system did anything to it.</summary>
    public int LastEvent { get; set; }

    /// <summary>Where the frame knows the mouse to be; null while the player uses fingers.</summary>
    public Vector2? Mouse { get; set; }

    /// <summary>Pixels per unit in which the system counts the mouse.</summary>
    public float Density { get; private set; } = 1;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public void SetFullScreen(bool on) => SDL_SetWindowFullscreen(window, on);

    /// <summary>Asks the window itself, because the player has other ways to change it.</summary>
    public void ToggleFullScreen() => SetFullScreen((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>How the player left it when the game last ran.</summary>
    public static bool WasFullScreen => Preferences.GetInt(FullScreen) != 0;

    /// <summary>For the next start. A window that is put away has not been made smaller by the player.</summary>
    public void KeepFullScreen(bool on)
    {
        if (IsHidden)
            return;

        Preferences.Set(FullScreen, on ? 1 : 0);
        Preferences.Save();
    }

    public void KeepAwake(bool on)
    {
        if (on)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    public void TakeText(bool on, Rect caret)
    {
        if (on)
        {
            // Where the system puts its list of characters to choose from; it counts from above.
            var area = new SDL_Rect
            {
                x = (int)(caret.X / Density), y = (int)((Height - caret.Y - caret.Height) / Density),
                w = (int)(caret.Width / Density), h = (int)(caret.Height / Density),
            };
            SDL_SetTextInputArea(window, &area, 0);
        }

        if (TakesText == on)
            return;

        TakesText = on;
        if (on)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    /// <summary>Reads size and state anew; the system tells changes through events.</summary>
    public void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        Density = SDL_GetWindowPixelDensity(window) is var density && density > 0 ? density : 1;

        SDL_Rect safe;
        SafeArea = SDL_GetWindowSafeArea(window, &safe)
            ? new Rect(safe.x * Density, Height - (safe.y + safe.h) * Density, safe.w * Density, safe.h * Density)
            : new Rect(0, 0, Width, Height);

        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        ScreenRate = mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : UsualRate;

        var flags = SDL_GetWindowFlags(window);
        IsHidden = (flags & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) != 0;
        HasFocus = (flags & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;
    }

    /// <summary>
    /// Whether showing a picture waits for the screen. Usually the engine keeps its own pace, or battles would be slow on slow
    /// screens.
    /// </summary>
    public void FollowScreen(bool on)
    {
        if (followsScreen != on)
            SDL_GL_SetSwapInterval((followsScreen = on) ? 1 : 0);
    }

    /// <summary>How far the mouse has gone since the frame. Whatever else happened to the window waits for the next one.</summary>
    public Vector2 MoveOfMouse()
    {
        if (Mouse is not { } last)
            return default;

        float x, y;
        SDL_PumpEvents();
        SDL_GetMouseState(&x, &y);
        return FromAbove(x, y) - last;
    }

    /// <summary>The system counts from the upper left, in its own units.</summary>
    public Vector2 FromAbove(float x, float y) => new(x * Density, Height - y * Density);

    public void Show() => SDL_GL_SwapWindow(window);

    public void Wait(double seconds)
    {
        if (seconds > 0)
            SDL_DelayNS((ulong)(seconds * 1e9));
    }

    public void Dispose()
    {
        if (context != null)
            SDL_GL_DestroyContext(context);
        if (window != null)
            SDL_DestroyWindow(window);
        SDL_Quit();
    }

    // Where the system counts in pixels, a screen with more of them to an inch needs a larger window, as far as it has room.
    static float Enlarged(int width, int height)
    {
        SDL_Rect room;
        var screen = SDL_GetPrimaryDisplay();
        var size = SDL_GetDisplayContentScale(screen);
        if (SDL_GetDisplayUsableBounds(screen, &room))
            size = Math.Min(size, Math.Min((float)room.w / width, (float)room.h / height));
        return Math.Max(1, size);
    }

    static string ReadLanguage()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        var language = count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0]->language) : null;
        SDL_free(locales);
        return language ?? "";
    }
}
