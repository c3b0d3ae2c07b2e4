namespace Brenk;

/// <summary>How the picture shakes when a bullet meets somebody: a row of the table of shakes, or 0.</summary>
public sealed class ComShakeCamera : ICom
{
    public int CameraShakeID { get; set; }

    public void Run() => UtilBattle.PlayCamShake(CameraShakeID, 0);

    protected override void OnDispose() => CameraShakeID = 0;
}
