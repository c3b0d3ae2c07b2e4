/*
 * Checks the camera of the scene and that of the screens by placing them, sending them touch
 * events and running frames. Scripts place the root of the scene camera through SetCameraParams,
 * while fingers move the component below it, so Root and Comp.Owner.LocalPosition are checked
 * separately. GetEyesightPos and WorldToScreenPoint turn screen points into points of the scene
 * and back, which shows whether the map stays under the finger. The camera is shared, so tests
 * that change its parameters end with ShowMap.
 */
using Brenk.Cam;

namespace Brenk.Tests;

/// <summary>The camera of the scene, which scripts place and fingers move, and the one of the screens.</summary>
[Collection(RunningGame.Collection)]
public class CameraTests(RunningGame game)
{
    const float Tolerance = 0.01f;
    const int Perspective = 2, Fixed = 3;

    static MainCamera Camera => MainCamera.Instance;
    static MainCamComp Comp => Camera.Comp;
    /// <summary>
    /// The place given by scripts, and the one that shakes.
    /// </summary>
    static Vector3 Root => Camera.GetRoot().LocalPosition;

    // As night maps have it: bounds of 34 x 20, close up 7, all of it 9.2.
    static void ShowMap(int type = 1, float fov = 0) => Camera.SetCameraParams(0, 20, -14, 55, 0, 0, type, fov, -17, 17, 10, -10, 7, 9.2f);

    [Fact]
    public void ScriptsPlaceIt()
    {
        ShowMap();
        Assert.Equal((new Vector3(0, 20, -14), 9.2f, false), (Root, Comp.CamZoom, Camera.UseFixedView));
        // The zoom is half the height of what is seen, and 1136 / 640 makes half the width of it.
        // The camera may go as far as the bounds less this half: 17 - 16.33 = 0.67 across and 10 -
        // 9.2 = 0.8 upwards.
        Assert.Equal(new Vector2(17 - 9.2f * 1136 / 640, 0.8f), Comp.CamPosMax, Near);

        // Too wide for its bounds, it stays in their middle.
        Comp.CamZoom = 12;
        // At 12 half the view is 21.3 by 12, more than the 17 by 10 of the bounds. The limits
        // would change places, so both become zero.
        Assert.Equal((Vector2.Zero, Vector2.Zero), (Comp.CamPosMin, Comp.CamPosMax));

        ShowMap(Fixed, 38);
        // A fixed view takes its field of view as its zoom, though 38 is far outside the 7 to 9.2
        // given as limits.
        Assert.Equal((38f, true, false), (Comp.CamZoom, Camera.UseFixedView, Camera.Camera.Orthographic));

        // Limits in the wrong order are put right.
        Camera.SetCameraParams(0, 20, -14, 55, 0, 0, 1, 0, -17, 17, 10, -10, 9, 7);
        Assert.Equal((7f, 9f), (Comp.CamZoomMin, Comp.CamZoomMax));
        ShowMap();
    }

    [Fact]
    public void ShakesAndComesBack()
    {
        ShowMap();
        Camera.ShakeCamera(0.5f, 2, 0, null);
        game.Step(15);
        Assert.InRange(Root.X, 0.2f, 1.8f);

        // A second one begins where the first did.
        Camera.ShakeCamera(0.5f, 0, 2, null);
        game.Step(1);
        // The first shake has moved X by now. Were that taken as the place to return to, the
        // camera would stay displaced after the second.
        Assert.Equal(0, Root.X);
        game.Step(30);
        Assert.Equal(new Vector3(0, 20, -14), Root);

        Camera.ShakeCamera(0.5f, 2, 0, null);
        game.Step(5);
        // Placed anew in the middle of a shake. The shake must end here and not bring back the old
        // place.
        Camera.SetCameraParams(5, 0, 0, 0, 0, 0, Fixed, 60, 0, 0, 0, 0, 30, 60);
        game.Step(5);
        Assert.Equal(new Vector3(5, 0, 0), Root);
        ShowMap();
    }

    [Fact]
    public void TellsWhereThingsOfTheSceneAreOnTheScreens()
    {
        ShowMap();
        // The middle of a screen of 1136 x 640. The point found for it lies on the ground, where Y
        // is 0.
        var middle = Camera.GetEyesightPos(new Vector2(568, 320));
        Assert.Equal(0, middle.Y, Tolerance);
        Assert.Equal(new Vector2(568, 320), Flat(Camera.WorldToScreenPoint(middle)), Near);
        Assert.Equal(Vector2.Zero, UICamera.Instance.GetRectLocalPos(middle), Near);

        var left = Camera.GetEyesightPos(new Vector2(0, 320));
        // Places on the canvas count from its middle, so the left edge is at -568.
        Assert.Equal(new Vector2(-568, 0), UICamera.Instance.GetRectLocalPos(left), Near);
        var onCanvas = UICamera.Instance.WorldToScreenPoint(UICamera.Instance.GetRectPos(left));
        Assert.Equal(new Vector2(0, 320), Flat(onCanvas), Near);
    }

    [Fact]
    public void ScreensTremble()
    {
        var (camera, still) = (ViewMgr.Instance.Camera2DBack, new Rect(0, 0, 1, 1));
        UICamera.Instance.Shake2DCamera(3, 0.5f, 45);
        game.Step(10);
        Assert.NotEqual(still, camera.View);
        Assert.InRange(camera.View.X, -0.005f, 0.01f);
        game.Step(30);
        Assert.Equal(still, camera.View);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(Perspective, 30)]
    public void FollowsTheFinger(int type, float fov)
    {
        // Bounds of 100 x 100 leave room, so that the limits do not stop the movement.
        Camera.SetCameraParams(0, 20, -14, 55, 0, 0, type, fov, -50, 50, 50, -50, 7, 9.2f);
        var (from, to) = (new Vector2(500, 300), new Vector2(600, 380));
        var start = Camera.GetEyesightPos(from);
        Touch(TouchEventType.SwipeBegin, from);
        Touch(TouchEventType.Swipe, to, frames: 60);
        // The point of the ground first touched must have come along to where the finger is now.
        // The camera follows with a delay, hence the 60 frames and the 15 pixels allowed.
        Assert.Equal(to, Flat(Camera.WorldToScreenPoint(start)), (a, b) => Vector2.Distance(a, b) < 15);

        // Let go in a movement it glides on for a while.
        Touch(TouchEventType.Swipe, from, frames: 3);
        Touch(TouchEventType.SwipeEnd, from);
        var place = Comp.Owner.LocalPosition;
        game.Step(5);
        Assert.NotEqual(place, Comp.Owner.LocalPosition);
        game.Step(60);
        Assert.False(Comp.IsAutoScrolling);
        ShowMap();
    }

    /// <summary>The wheel may turn while the map is dragged.</summary>
    [Fact]
    public void ADragGoesOnFromWhereAPinchHasLeftIt()
    {
        ShowMap();
        var finger = new Vector2(500, 300);
        Touch(TouchEventType.SwipeBegin, finger);
        Touch(TouchEventType.Swipe, finger + new Vector2(60, 0), frames: 60);
        Touch(TouchEventType.PinchBegin, finger);
        Touch(TouchEventType.PinchOut, finger, pinch: 250, frames: 60);
        Touch(TouchEventType.PinchEnd, finger);
        var place = Comp.Owner.LocalPosition;
        // Just one pixel on from the last swipe, so the camera should hardly move. Counted from
        // where the drag began, the way would be 61 pixels, and the map would jump after the
        // pinch.
        Touch(TouchEventType.Swipe, finger + new Vector2(61, 0), frames: 60);
        Assert.Equal(place, Comp.Owner.LocalPosition, (a, b) => Vector3.Distance(a, b) < 0.2f);
        Touch(TouchEventType.SwipeEnd, finger);
        ShowMap();
    }

    [Fact]
    public void ZoomsRoundTheMiddleOfAPinch()
    {
        ShowMap();
        var middle = new Vector2(700, 400);
        var under = Camera.GetEyesightPos(middle);
        Touch(TouchEventType.PinchBegin, middle);
        Touch(TouchEventType.PinchOut, middle, pinch: 200, frames: 60);
        Touch(TouchEventType.PinchEnd, middle);
        // A pinch of 200 makes things 1.2 times as large: 9.2 / 1.2 = 7.67, still above the lower
        // limit of 7.
        Assert.Equal(9.2f / 1.2f, Comp.CamZoom, Tolerance);
        Assert.Equal(middle, Flat(Camera.WorldToScreenPoint(under)), (a, b) => Vector2.Distance(a, b) < 5);

        // A fixed view stays as it is.
        ShowMap(Fixed, 38);
        Touch(TouchEventType.PinchBegin, middle);
        Touch(TouchEventType.PinchOut, middle, pinch: 200, frames: 10);
        Assert.Equal((38, Vector3.Zero), (Comp.CamZoom, Comp.Owner.LocalPosition));
        ShowMap();
    }

    /// <summary>
    /// Sends one event and then runs the frames, during which the finger rests. More frames give
    /// the camera time to catch up; few leave it in movement.
    /// </summary>
    void Touch(int code, Vector2 point, float pinch = 0, int frames = 1)
    {
        TouchMgr.Instance.Do(code, new Gesture { Position = point, Pinch = pinch });
        game.Step(frames);
    }

    /// <summary>
    /// Drops the depth, which has no part in comparing points on the screen.
    /// </summary>
    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
    static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < Tolerance;
}
