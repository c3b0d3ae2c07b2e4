/*
 * Stands in for window, drawing, sound, input and microphone at once; Headless hands the same
 * instance to the engine for all five. Most calls do nothing or give a fixed answer, while size,
 * focus, hiding, clipboard and voice are plain state that can be set from outside.
 */
namespace Motor;

/// <summary>A desktop that shows and plays nothing: its window is as large as wanted, its input comes from a script.</summary>
internal sealed class SilentDesktop(int width, int height) : IWindow, IDrawing, ISound, IInput, IMicrophone
{
    int lastVoice, spoken;

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public Rect SafeArea => new(0, 0, Width, Height);
    public bool IsClosed => false;
    public string GraphicsName => "none";
    public int GraphicsMemory => 0;
    public bool IsHidden { get; set; }
    public bool HasFocus { get; set; } = true;
    public string Clipboard { get; set; } = "";
    public string Language => "";
    public short[]? Voice { get; set; }

    public void Resize(int width, int height) => (Width, Height) = (width, height);
    public void SetFullScreen(bool on) { }
    public void KeepAwake(bool on) { }
    public void TakeText(bool on, Rect caret) { }

    public bool WantsPast => true;
    public void Draw(DrawList frame) { }
    /// <summary>
    /// Gives zeroed pixels, so whatever the buffer held before does not pass for a picture.
    /// </summary>
    public void Read(Rect pixels, Span<Color32> into) => into.Clear();

    public int Device { get; set; }
    /// <summary>
    /// Each call gives a new number, starting at 1, though nothing sounds.
    /// </summary>
    public int Play(AudioClip clip, float volume, bool loop, float from) => ++lastVoice;
    public void Change(int voice, float volume, bool paused) { }
    public void Stop(int voice) { }
    public float Taken(int voice) => -1;

    public void Read(InputFrame frame) { }

    public bool Open()
    {
        // Every recording hears Voice from its beginning again.
        spoken = 0;
        return Voice != null;
    }

    public int Read(Span<short> samples)
    {
        // Gives what is left, at most a buffer full: 1000 samples read into room for 400 come as
        // 400, 400, 200 and then 0.
        var part = Voice.AsSpan(spoken, Math.Min(samples.Length, Voice!.Length - spoken));
        part.CopyTo(samples);
        spoken += part.Length;
        return part.Length;
    }

    public void Close() { }
}
