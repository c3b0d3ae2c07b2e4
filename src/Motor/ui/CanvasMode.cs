/*
 * Decides whether Canvas.Fit places a canvas before its camera or leaves it alone.
 */
namespace Motor;

public enum CanvasMode
{
    World,
    Camera
}
