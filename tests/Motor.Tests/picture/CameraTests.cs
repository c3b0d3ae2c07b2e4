/*
 * Checks how a camera converts between world and screen, which camera is the main one and in which
 * order cameras are drawn. The conversions are tested against each other and against the matrices
 * of the frame's pass, so that what is computed and what is drawn agree. Studio supplies the
 * camera and the frame, which is up to date only after a step.
 */
namespace Motor.Tests;

public sealed class CameraTests : IDisposable
{
    readonly Studio studio = new();

    public void Dispose() => studio.Dispose();

    [Fact]
    public void SeesUpwardAndRightwardThings()
    {
        var middle = studio.Camera.ToScreen(new Vector3(0, 0, 10));
        var aside = studio.Camera.ToScreen(new Vector3(1, 1, 10));

        // The middle of the screen in pixels, with the distance from the camera as z. Screen y
        // grows upward, as the next check shows.
        Assert.Equal(new Vector3(568, 320, 10), middle);
        Assert.True(aside.X > middle.X && aside.Y > middle.Y);
    }

    [Theory]
    [InlineData(false, 0, 0, 1, 1)]
    [InlineData(false, 0.25f, -0.1f, 0.5f, 1.2f)]
    [InlineData(true, 0, 0, 1, 1)]
    public void PointsComeBackFromTheScreen(bool orthographic, float x, float y, float width, float height)
    {
        var camera = studio.Camera;
        (camera.Orthographic, camera.View) = (orthographic, new Rect(x, y, width, height));
        // Place, tilt and scale all differ from their defaults, so a conversion that leaves one
        // out no longer agrees with the others.
        camera.Owner.Position = new Vector3(3, 20, -14);
        camera.Owner.Euler = new Vector3(55, 30, 5);
        camera.Owner.LocalScale = new Vector3(2);
        var point = new Vector3(4, 1, -2);

        var screen = camera.ToScreen(point);
        var ray = camera.ToRay(new Vector2(screen.X, screen.Y));

        Assert.Equal(0, Vector3.Distance(point, camera.ToWorld(screen)), 1e-3f);
        // The cross product is zero when the point lies on the ray's line, whatever the length of
        // the direction.
        Assert.Equal(0, Vector3.Cross(point - ray.Origin, ray.Direction).Length(), 1e-3f);
        Assert.Equal(screen, ByMatrices(point), (a, b) => Vector3.Distance(a, b) < 0.1f);
    }

    // The way the backend goes. Depth shares only its ends with the distance, so that is taken over.
    Vector3 ByMatrices(Vector3 point)
    {
        // The pass is built during a step, so without one it would still show the camera's old
        // pose.
        studio.Step();
        var pass = studio.Frame.Passes[0];
        // Dividing by W gives x and y from -1 to 1, which (x + 1) / 2 turns into a share of the
        // viewport: 0 becomes 0.5, its middle.
        var shown = Vector4.Transform(Vector4.Transform(new Vector4(point, 1), pass.View), pass.Projection);
        Assert.InRange(shown.Z / shown.W, 0, 1);
        return new Vector3(
            (pass.Viewport.X + (shown.X / shown.W + 1) / 2 * pass.Viewport.Width) * Screen.Width,
            (pass.Viewport.Y + (shown.Y / shown.W + 1) / 2 * pass.Viewport.Height) * Screen.Height,
            Vector4.Transform(new Vector4(point, 1), pass.View).Z);
    }

    [Fact]
    public void TheMainOneIsActiveAndMarked()
    {
        Assert.Null(Camera.Main);
        studio.Camera.IsMain = true;
        Assert.Same(studio.Camera, Camera.Main);
        studio.Camera.Enabled = false;
        // Being marked isn't enough: a disabled camera is passed over, and with no other one
        // marked the result is null.
        Assert.Null(Camera.Main);
    }

    [Fact]
    public void TexturesAreDrawnBeforeTheScreenAndThenByDepth()
    {
        studio.Camera.Depth = 5;
        var early = studio.AddCamera("early");
        var texture = studio.AddCamera("texture");
        (texture.Depth, texture.Target) = (9, new RenderTexture(64, 64));
        studio.Step();

        // The camera with a texture comes first despite its depth of 9, so the texture is ready
        // for those that draw to the screen. Only among these does depth decide.
        Assert.Equal([texture, early, studio.Camera], studio.Frame.Passes.ToArray().Select(pass => pass.Camera));
    }
}
