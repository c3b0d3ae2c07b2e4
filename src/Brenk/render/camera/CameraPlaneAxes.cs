namespace Brenk.Cam;

/// <summary>The plane along which the camera is dragged.</summary>
public enum CameraPlaneAxes
{
    XY_SIDE_VIEW,
    XZ_TOP_VIEW,
}
