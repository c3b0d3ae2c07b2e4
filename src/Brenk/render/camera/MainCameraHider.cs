namespace Brenk;

/// <summary>As long as its object is there, the scene is not drawn.</summary>
public sealed class MainCameraHider : Behaviour
{
    protected override void OnEnable() => MainCamera.Instance.SetCamRootActive(false);
    protected override void OnDisable() => MainCamera.Instance.SetCamRootActive(true);
}
