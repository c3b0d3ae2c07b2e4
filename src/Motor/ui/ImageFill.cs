namespace Motor;

/// <summary>Cuts the parts of an image down to the share of it that is filled.</summary>
internal readonly struct ImageFill(FillWay way, float amount, Rect area)
{
    public void Add(UIMesh mesh, Rect part, Rect uv, Color32 color)
    {
        if (part.Width <= 0 || part.Height <= 0)
            return;

        if (way == FillWay.None || amount >= 1)
            mesh.Quad(part, uv, color);
        else if (way == FillWay.Radial)
            AddFan(mesh, part, uv, color);
        else
            AddStart(mesh, part, uv, color);
    }

    void AddStart(UIMesh mesh, Rect part, Rect uv, Color32 color)
    {
        var across = way == FillWay.Horizontal;
        var end = across ? area.X + area.Width * amount : area.Y + area.Height * amount;
        var share = Numbers.Clamp01(across ? (end - part.X) / part.Width : (end - part.Y) / part.Height);
        if (share <= 0 || amount <= 0)
            return;

        if (across)
            mesh.Quad(part with { Width = part.Width * share }, uv with { Width = uv.Width * share }, color);
        else
            mesh.Quad(part with { Height = part.Height * share }, uv with { Height = uv.Height * share }, color);
    }

    // Clockwise from the top: through the corners that the hand has passed, up to where it points.
    void AddFan(UIMesh mesh, Rect part, Rect uv, Color32 color)
    {
        if (amount <= 0)
            return;

        var middle = Corner(mesh, part, uv, color, new(0.5f, 0.5f));
        var last = Corner(mesh, part, uv, color, new(0.5f, 1));
        ReadOnlySpan<Vector2> corners = [new(1, 1), new(1, 0), new(0, 0), new(0, 1)];
        for (var i = 0; i < 4 && amount > (i * 2 + 1) / 8f; i++)
            last = Join(mesh, middle, last, Corner(mesh, part, uv, color, corners[i]));
        Join(mesh, middle, last, Corner(mesh, part, uv, color, HandAt(amount)));
    }

    static int Join(UIMesh mesh, int middle, int last, int next)
    {
        mesh.Triangle(middle, last, next);
        return next;
    }

    static int Corner(UIMesh mesh, Rect part, Rect uv, Color32 color, Vector2 share) => mesh.Vertex(
        new Vector3(part.X + part.Width * share.X, part.Y + part.Height * share.Y, 0),
        color,
        new Vector2(uv.X + uv.Width * share.X, uv.Y + uv.Height * share.Y));

    // The point of the unit square's edge that a clock's hand points to after this share of a turn.
    static Vector2 HandAt(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        var reach = 0.5f / Math.Max(Math.Abs(sin), Math.Abs(cos));
        return new Vector2(0.5f + sin * reach, 0.5f + cos * reach);
    }
}
