namespace Motor;

/// <summary>Lets a canvas count in units of a reference screen instead of pixels.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>The size of the screen that the interface is drawn for; zero: pixel for pixel.</summary>
    public Vector2 Reference { get; set => Set(ref field, value); }

    /// <summary>0: the width of the reference fits exactly; 1: its height does; between: a mixture.</summary>
    public float Match { get; set => Set(ref field, value); }

    /// <summary>So many units are filled by the pixels that a sprite has for one.</summary>
    public float PixelsPerUnit { get; set => Set(ref field, value); } = 100;

    /// <summary>Pixels of the screen for each unit of the canvas.</summary>
    public float Scale
    {
        get
        {
            if (Reference.X <= 0 || Reference.Y <= 0)
                return 1;

            var (across, up) = (Screen.Width / Reference.X, Screen.Height / Reference.Y);
            return across + (up - across) * Match;
        }
    }

    internal override void Activated() => Owner.Get<Canvas>()?.Fit();

    internal override void Deactivated() => Owner.Get<Canvas>()?.Fit();

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsActive)
            Owner.Get<Canvas>()?.Fit();
    }
}
