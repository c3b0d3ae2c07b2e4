/*
 * Keeps CamTransform on an orbit around targetPos, described by the angles x and y and by
 * distance. Start takes the angles from where the camera stands, and LateUpdate changes them with
 * the pointer. Rotation and position are rebuilt from them every frame, so anything else that
 * moves the camera is overwritten.
 */
namespace Brenk;

/// <summary>Circles around a point while the right mouse button is held.</summary>
public sealed class MyInspectCamera : Behaviour
{
    const float Step = 0.02f;

    /// <summary>Pixels of the pointer that count as one.</summary>
    const float PixelsPerStep = 20;

    [TemplateField] public Vector3 targetPos { get; set; }
    [TemplateField] public SceneObject? CamTransform { get; set; }
    [TemplateField] public float distance { get; set; } = 10;
    [TemplateField] public float minDistance { get; set; } = 2;
    [TemplateField] public float maxDistance { get; set; } = 20;
    [TemplateField] public float xSpeed { get; set; } = 250;
    [TemplateField] public float ySpeed { get; set; } = 120;
    [TemplateField] public float yMinLimit { get; set; } = 2;
    [TemplateField] public float yMaxLimit { get; set; } = 80;

    /// <summary>Around the point.</summary>
    [TemplateField] public float x { get; set; } = 23;

    /// <summary>Above it.</summary>
    [TemplateField] public float y { get; set; } = 6;
    [TemplateField] public float zoomInLimit { get; set; } = 2;
    [TemplateField] public float zoomOutLimit { get; set; } = 1;
    [TemplateField] public float yOffset { get; set; }

    protected override void Start()
    {
        if (!CamTransform.IsAlive())
            return;

        // Keeps the direction from the point but corrects the distance; the angles are read after
        // LookAt so that the first frame doesn't turn the view.
        CamTransform.Position = targetPos + Vec.Normalize(CamTransform.Position - targetPos) * distance;
        CamTransform.LookAt(targetPos);
        (y, x) = (CamTransform.Euler.X, CamTransform.Euler.Y);
    }

    protected override void LateUpdate(float seconds)
    {
        if (!CamTransform.IsAlive())
            return;

        if (Input.IsDown(1))
        {
            var way = Input.PointerMove / PixelsPerStep;
            // 20 pixels sideways at the default speed turn it by 1 * 250 * 0.02 = 5 degrees.
            x += way.X * xSpeed * Step;
            y = ClampAngle(y - way.Y * ySpeed * Step, yMinLimit, yMaxLimit);
        }

        CamTransform.Rotation = Angles.ToRotation(new Vector3(y, x, 0));
        // The offset is turned by the rotation just set, so that line must come first.
        CamTransform.Position = Vector3.Transform(new Vector3(0, yOffset, -distance), CamTransform.Rotation) + targetPos;
    }

    /// <summary>
    /// Takes off at most one turn before clamping: 400 becomes 40, and -370 becomes -10, which the
    /// default limits raise to 2. Math.Clamp throws if min is above max.
    /// </summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        if (angle < -360)
            angle += 360;
        if (angle > 360)
            angle -= 360;
        return Math.Clamp(angle, min, max);
    }
}
