namespace Brenk;

/// <summary>Which way somebody runs who is afraid.</summary>
public sealed class ComFear : ICom
{
    public Vector3 FearDir { get; set; }
    public int FearMoveFrames { get; set; }

    /// <summary>Another way, for some frames.</summary>
    public void InitFear()
    {
        var dice = UtilBattle.Random;
        FearDir = Vec.Normalize(dice.Rng.Direction() with { Y = 0 });
        FearMoveFrames = dice.PVERange(5, 10);
    }

    protected override void OnDispose()
    {
        FearDir = default;
        FearMoveFrames = 0;
    }
}
