namespace Motor;

/// <summary>Shows the world as seen from its object, along its forward.</summary>
public sealed class Camera : Component
{
    const float UsualNear = 0.3f;

    static readonly Registry<Camera> active = new();

    Eye eye;
    int placeVersion = -1;

    internal Seen Seen;

    /// <summary>The active one that <see cref="IsMain"/>.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in active.Items)
            {
                if (camera.IsMain)
                    return camera;
            }

            return null;
        }
    }

    internal static ReadOnlySpan<Camera> Active => active.Items;

    public bool IsMain { get; set; }

    /// <summary>Cameras of lower depth draw first.</summary>
    public float Depth { get; set; }

    /// <summary>The layers it shows, one bit each.</summary>
    public int Mask { get; set; } = -1;

    public CameraClear Clear { get; set; }
    public Color Background { get; set; } = Color.White;

    public bool Orthographic { get; set; }

    /// <summary>Of an orthographic picture, in world units.</summary>
    public float HalfHeight { get; set; } = 5;

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>What lies nearer or farther is not shown. An orthographic camera may begin behind itself.</summary>
    public float Near { get => field > 0 || Orthographic ? field : UsualNear; set; } = UsualNear;
    public float Far { get; set; } = 1000;

    /// <summary>The share of the screen or target that it fills, from the lower left. May reach beyond it.</summary>
    public Rect View { get; set; } = new(0, 0, 1, 1);

    /// <summary>Draws into this texture in place of the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>A point of the world in pixels from the lower left; z is its distance in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var point = Eye.ToView(world);
        var (area, half) = (Pixels, HalfSize(point.Z));
        return new Vector3(
            area.X + (point.X / half.X + 1) / 2 * area.Width,
            area.Y + (point.Y / half.Y + 1) / 2 * area.Height,
            point.Z);
    }

    /// <summary>The reverse of <see cref="ToScreen"/>.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var (area, half) = (Pixels, HalfSize(screen.Z));
        return Eye.ToWorld(new Vector3(
            ((screen.X - area.X) / area.Width * 2 - 1) * half.X,
            ((screen.Y - area.Y) / area.Height * 2 - 1) * half.Y,
            screen.Z));
    }

    /// <summary>From where the picture begins into it, through a pixel.</summary>
    public Ray ToRay(Vector2 screen)
    {
        var start = ToWorld(new Vector3(screen, Near));
        return new Ray(start, Vec.Normalize(ToWorld(new Vector3(screen, Near + 1)) - start));
    }

    /// <summary>Where it stands and how it is turned. How its object is scaled does not matter.</summary>
    internal ref readonly Eye Eye
    {
        get
        {
            var version = Owner.PlaceVersion;
            if (placeVersion != version)
                (eye, placeVersion) = (new Eye(Owner.Position, Owner.Rotation), version);
            return ref eye;
        }
    }

    internal Matrix4x4 Projection
    {
        get
        {
            var (half, depth) = (HalfSize(1), Far - Near);
            return Orthographic
                ? new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, 1 / depth, 0, 0, 0, -Near / depth, 1)
                : new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, Far / depth, 1, 0, 0, -Near * Far / depth, 0);
        }
    }

    /// <summary>The part of the screen or target that it fills.</summary>
    internal Rect Pixels
    {
        get
        {
            var (width, height) = Target is { } target ? (target.Width, target.Height) : (Screen.Width, Screen.Height);
            return new Rect(View.X * width, View.Y * height, View.Width * width, View.Height * height);
        }
    }

    /// <summary>The direction in which it sees a point.</summary>
    internal Vector3 SightTo(Vector3 point) => Orthographic ? Eye.Forward : Vec.Normalize(point - Eye.Position);

    /// <summary>Brings something closer that keeps its place and size on the screen.</summary>
    internal (Vector3 Place, float Size) MoveNearer(Vector3 place, float size, float by)
    {
        if (Orthographic)
            return (place - Eye.Forward * by, size);

        var distance = Vector3.Distance(place, Eye.Position);
        var share = MathF.Max(Near, distance - by) / distance;
        return (Eye.Position + (place - Eye.Position) * share, size * share);
    }

    internal override void Activated()
    {
        Seen.Forget();
        active.Add(this);
    }

    internal override void Deactivated() => active.Remove(this);

    internal static void Reset() => active.Clear();

    /// <summary>Half of what it shows across and up, so far in front of it.</summary>
    internal Vector2 HalfSize(float distance)
    {
        var area = Pixels;
        var height = Orthographic ? HalfHeight : distance * MathF.Tan(FieldOfView * MathF.PI / 360);
        return new Vector2(height * area.Width / area.Height, height);
    }
}
