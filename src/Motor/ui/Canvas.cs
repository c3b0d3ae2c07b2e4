namespace Motor;

/// <summary>Shows the graphics on its object and below it. A canvas is a thing in the world: cameras see it or don't.</summary>
public sealed class Canvas : Component
{
    // What its place in front of the camera was made from. While all of it holds there is nothing to do.
    readonly record struct Sight(Vector2 Size, float Distance, Camera? Camera, int CameraPlace, float CameraHeight, int OwnPlace);

    Sight fitted;

    public CanvasMode Mode { get; set => Set(ref field, value); }

    /// <summary>The one it stands in front of, and through which it takes input; null: the main camera.</summary>
    public Camera? Camera { get; set => Set(ref field, value); }

    public float PlaneDistance { get; set => Set(ref field, value); } = 100;

    /// <summary>A nested one then has a sorting order of its own, and the masks around it don't cut it.</summary>
    public bool OverrideSorting
    {
        get;
        set
        {
            field = value;
            if (IsActive)
                Canvases.TreeChanged(Owner);
        }
    }

    public int SortingOrder { get; set; }

    /// <summary>The canvas around a nested one, as of the last change of the tree.</summary>
    internal Canvas? Outer { get; set; }

    internal TextScale TextScale;

    /// <summary>The order that counts: a nested canvas that does not override has its parent's.</summary>
    internal int Order => Outer == null || OverrideSorting ? SortingOrder : Outer.Order;

    /// <summary>Cameras whose mask holds this layer draw the canvas. A nested one that was never put on a layer goes with its parent.</summary>
    internal int Layer => Outer == null || Owner.Layer != 0 ? Owner.Layer : Outer.Layer;

    /// <summary>The camera that input comes through.</summary>
    internal Camera? View => Camera.OrNull() ?? Owner.Parent?.GetInParents<Canvas>()?.View ?? Motor.Camera.Main;

    /// <summary>It has a raycaster, and there is a camera that shows it.</summary>
    internal bool TakesInput
    {
        get
        {
            if (Owner.Get<Raycaster>() is not { IsActive: true })
                return false;

            foreach (var camera in Motor.Camera.Active)
                if ((camera.Mask >> Layer & 1) != 0)
                    return true;
            return false;
        }
    }

    /// <summary>In camera mode: fills what the camera sees at its distance.</summary>
    internal void Fit()
    {
        if (Mode != CanvasMode.Camera || !IsActive || Owner.Parent?.GetInParents<Canvas>() != null)
            return;

        var camera = View;
        var height = camera == null ? 0 : HeightSeenBy(camera);
        var size = new Vector2(Screen.Width, Screen.Height) / (Owner.Get<CanvasScaler>() is { IsActive: true } scaler ? scaler.Scale : 1);
        var now = new Sight(size, PlaneDistance, camera, camera?.Owner.PlaceVersion ?? 0, height, Owner.PlaceVersion);
        if (now == fitted)
            return;

        (Owner.Rect!.Width, Owner.Rect.Height) = (size.X, size.Y);
        if (camera != null)
            StandBefore(camera, height / size.Y);
        fitted = now with { OwnPlace = Owner.PlaceVersion };
    }

    internal override void Added() => UIRect.Ensure(Owner);

    internal override void Activated()
    {
        Canvases.Add(this);
        Fit();
    }

    internal override void Deactivated() => Canvases.Remove(this);

    void StandBefore(Camera camera, float scale)
    {
        var outer = Owner.Parent?.WorldScale ?? Vector3.One;
        Owner.Rotation = camera.Owner.Rotation;
        Owner.LocalScale = new Vector3(scale) / outer;

        // The middle of its rectangle stands in the middle of the picture, wherever its pivot is.
        var area = Owner.Rect!.Area;
        var middle = new Vector3((area.Min + area.Max) / 2 * scale, 0);
        Owner.Position = camera.Owner.Position + Vector3.Transform(new Vector3(0, 0, PlaneDistance) - middle, camera.Owner.Rotation);
    }

    float HeightSeenBy(Camera camera) => camera.Orthographic
        ? camera.HalfHeight * 2
        : 2 * PlaneDistance * MathF.Tan(camera.FieldOfView * MathF.PI / 360);

    void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsActive)
            Fit();
    }
}
