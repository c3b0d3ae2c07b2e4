/*
 * Builds the frame's draw list: Make paints the cameras in turn, then the overlay on top. For a
 * camera, StartPass marks where the list ends, the brush adds what DrawOrder has sorted, and
 * EndPass counts what came in between. The list, brush and order are static and reused, so passes
 * can't nest and the next Make overwrites the list returned before.
 */
namespace Motor;

/// <summary>Makes the frame's draw list out of all cameras, renderers and canvases.</summary>
internal static class Painter
{
    static readonly DrawList frame = new();
    static readonly Brush brush = new(frame);
    static readonly Overlay overlay = new(brush);
    static readonly DrawOrder order = new();
    static readonly List<Camera> cameras = [];
    static readonly List<int> gone = [];

    /// <summary>
    /// False sorts before true, so cameras with a target go first and their textures are painted
    /// before the screen. List.Sort isn't stable; the Id keeps cameras of equal depth in the same
    /// order every frame.
    /// </summary>
    static readonly Comparison<Camera> byTurn = (a, b) =>
    {
        var byTarget = (a.Target == null).CompareTo(b.Target == null);
        var byDepth = a.Depth.CompareTo(b.Depth);
        return byTarget != 0 ? byTarget : byDepth != 0 ? byDepth : a.Id.CompareTo(b.Id);
    };

    public static DrawList Make()
    {
        frame.Clear(Engine.Backend.Drawing.WantsPast);
        frame.GoneList.AddRange(gone);
        // Each id is handed over once; those forgotten from here on wait for the next frame.
        gone.Clear();

        cameras.Clear();
        cameras.AddRange(Camera.Active);
        cameras.Sort(byTurn);
        foreach (var camera in cameras)
        {
            var area = camera.Pixels;
            if (area.Width >= 1 && area.Height >= 1 && camera.Target is not { IsDestroyed: true })
                Paint(camera);
        }

        PaintOverlay();
        return frame;
    }

    /// <summary>The texture or mesh with this id is gone: the backend may free its copy.</summary>
    public static void Forget(int id) => gone.Add(id);

    /// <summary>
    /// Static state outlives a run of the engine, so what isn't cleared here is still there at the
    /// next start.
    /// </summary>
    public static void Reset()
    {
        Camera.Reset();
        Renderer.Reset();
        Light.Reset();
        Ambient.Reset();
        Screen.Reset();
        frame.Clear();
        frame.Clear();      // it remembers the frame before
        cameras.Clear();    // what is gone stays noted: the same backend may go on with the next start
    }

    static void Paint(Camera camera)
    {
        var pass = StartPass(camera);
        // Shared by all cameras: indices left from the one before would be drawn again.
        order.Clear();
        CollectRenderers(camera, new Frustum(pass.View * pass.Projection));
        CollectGraphics(camera);

        brush.Begin(camera);
        var renderers = Renderer.Active;
        var graphics = Canvases.Parts;
        // Renderers come as their index, graphics as its complement, so that 0 stays distinct: -1
        // is graphic 0, -3 is graphic 2. Both lists must stay unchanged since they were collected,
        // or the indices point elsewhere.
        foreach (var item in order.Sort())
        {
            if (item >= 0)
                brush.Draw(renderers[item]);
            else
                brush.Draw(graphics[~item]);
        }

        EndPass(pass);
    }

    // Behaviours draw it themselves, in pixels from the lower left.
    static void PaintOverlay()
    {
        // The projection takes pixels to the range -1 to 1: at a width of 1136, x = 0 gives -1,
        // 568 gives 0 and 1136 gives 1.
        var pass = new DrawPass
        {
            View = Matrix4x4.Identity,
            Projection = new Matrix4x4(2f / Screen.Width, 0, 0, 0, 0, 2f / Screen.Height, 0, 0, 0, 0, 1, 0, -1, -1, 0, 1),
            Viewport = new Rect(0, 0, 1, 1),
            Clear = CameraClear.Nothing,
            FirstPart = frame.PartList.Count,
            FirstItem = frame.ItemList.Count
        };
        brush.Begin(null);
        overlay.Begin();
        Rounds.DrawOverlay(overlay);
        if (frame.ItemList.Count > pass.FirstItem)
            EndPass(pass);
    }

    /// <summary>
    /// The pass joins the list last, because Past.End takes PassList.Count for the index of the
    /// pass being ended.
    /// </summary>
    static void EndPass(DrawPass pass)
    {
        brush.End(ref pass);
        pass.PartCount = frame.PartList.Count - pass.FirstPart;
        pass.ItemCount = frame.ItemList.Count - pass.FirstItem;
        frame.PassList.Add(pass);
    }

    static DrawPass StartPass(Camera camera)
    {
        var pass = new DrawPass
        {
            Camera = camera,
            Target = camera.Target,
            View = camera.Eye.View,
            Projection = camera.Projection,
            Viewport = camera.View,
            Clear = camera.Clear,
            Background = camera.Background,
            FirstPart = frame.PartList.Count,
            FirstItem = frame.ItemList.Count
        };
        Light.Shine(ref pass);
        Ambient.Shine(ref pass);
        return pass;
    }

    static void CollectRenderers(Camera camera, in Frustum frustum)
    {
        ref readonly var eye = ref camera.Eye;
        var depth = camera.Far - camera.Near;
        var renderers = Renderer.Active;
        for (var i = 0; i < renderers.Length; i++)
        {
            var renderer = renderers[i];
            // Layer 3 needs bit 3: a mask of 8 shifted by 3 leaves 1, and the renderer is kept.
            if ((camera.Mask >> renderer.Owner.Layer & 1) == 0)
                continue;

            var look = renderer.Look;
            var bounds = renderer.Bounds;
            if (look.Instance.Tint.W <= 0 || !frustum.Shows(bounds))
                continue;

            // Solid ones are grouped by mesh and texture. Clear ones go by depth as a share of the
            // camera's range: with Near 1 and Far 101, a centre 51 ahead gives 0.5.
            if (look.IsSolid)
                order.AddSolid(renderer.SortingOrder, look.Queue, GroupOf(renderer, look), i);
            else
                order.AddClear(renderer.SortingOrder, look.Queue, (Vector3.Dot(bounds.Center - eye.Position, eye.Forward) - camera.Near) / depth, i);
        }
    }

    // Only has to be the same for those that can be drawn at once, and mostly different for others.
    static int GroupOf(Renderer renderer, Look look) =>
        unchecked((renderer.Shape?.Id ?? 0) * 486187739 + (look.Item.Texture?.Id ?? 0) * 31);

    static void CollectGraphics(Camera camera)
    {
        var parts = Canvases.Parts;
        for (var i = 0; i < parts.Length; i++)
        {
            // Only the layer decides here; graphics get no frustum test.
            ref readonly var part = ref parts[i];
            if ((camera.Mask >> part.Canvas.Layer & 1) != 0)
                order.AddGraphic(part.SortingOrder, part.Queue, i);
        }
    }
}
