namespace Brenk;

/// <summary>A press ends the slow pictures after a contest.</summary>
public sealed class PVPSlowPlayCamera : Behaviour
{
    protected override void Update(float seconds)
    {
        if (Input.Pressed(0))
            PVPController.Instance.SkipFinalCam();
    }
}
