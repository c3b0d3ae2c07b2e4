/*
 * Keeps the spot where the fear began and picks goals at a given radius around it, so
 * InitFearCenter comes before RandomTargetPos.
 */
namespace Brenk;

/// <summary>Somebody runs about in fear.</summary>
public sealed class PVPComFear : ICom
{
    public Vector3 FearCenter { get; set; }
    public Vector3 FearTargetPos { get; set; }

    public void InitFearCenter(PVPEntity entity) => FearCenter = entity.BaseData.Position;

    /// <summary>Takes two draws.</summary>
    public void RandomTargetPos(float radius)
    {
        var x = Draw();
        var z = Draw();
        FearTargetPos = FearCenter + Vec.Normalize(new Vector3(x, 0, z)) * radius;
    }

    /// <summary>
    /// Stretches 0 to 1 into -1 to 1: 0.75 gives 0.5.
    /// </summary>
    static float Draw() => -1 + 2 * PVPRndUtil.Value;

    protected override void OnDispose() => FearCenter = FearTargetPos = default;
}
