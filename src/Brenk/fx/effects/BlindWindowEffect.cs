namespace Brenk;

/// <summary>Cuts the picture into tiles that shrink to nothing and show what comes next behind them.</summary>
public sealed class BlindWindowEffect : Behaviour
{
    readonly List<(Vector2 Corner, Texture Tile)> mTiles = [];
    float mLeft;

    /// <summary>Pixels of a tile.</summary>
    [TemplateField] public Vector2 grid { get; set; } = new(160, 90);

    protected override void OnEnable() => StartRoutine(Capture());

    protected override void OnDisable()
    {
        foreach (var (_, tile) in mTiles)
            tile.Destroy();
        mTiles.Clear();
    }

    IEnumerator<Wait?> Capture()
    {
        yield return Wait.EndOfFrame;
        for (var y = 0f; y < Screen.Height; y += grid.Y)
        {
            for (var x = 0f; x < Screen.Width; x += grid.X)
                mTiles.Add((new Vector2(x, y), Screen.Read(new Rect(x, y, MathF.Min(grid.X, Screen.Width - x), MathF.Min(grid.Y, Screen.Height - y)))));
        }

        mLeft = 1;
    }

    protected override void Update(float seconds) => mLeft = MathF.Max(0, mLeft - seconds);

    protected override void DrawOverlay(Overlay overlay)
    {
        if (mLeft == 0)
            return;

        // An overlay counts from the upper left.
        foreach (var (corner, tile) in mTiles)
            overlay.Image(new Rect(corner.X, Screen.Height - corner.Y - tile.Height, tile.Width * mLeft, tile.Height * mLeft), tile);
    }
}
