namespace Brenk;

// Things that turn with the camera of the scene.

/// <summary>Is turned as the camera is.</summary>
public sealed class UIFollowCam : Behaviour
{
    [TemplateField] public SceneObject? cam { get; set; }

    protected override void Start() => cam = MainCamera.Instance.GetRoot().Find("2DCam");

    protected override void Update(float seconds)
    {
        if (cam.IsAlive())
            Owner.Rotation = cam.Rotation;
    }
}

/// <summary>Looks at the camera.</summary>
public sealed class TowardsCamera : SBehaviourForUpdate
{
    protected override void InitMono() { }
    protected override void DestroyMono() { }
    protected override void OnFrame() => Owner.LookAt(MainCamera.Instance.TSCamera.Position);
}
