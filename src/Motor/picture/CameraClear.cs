/*
 * Choices for Camera.Clear, which starts as Color, the zero value.
 */
namespace Motor;

public enum CameraClear
{
    Color,
    Depth,
    Nothing
}
