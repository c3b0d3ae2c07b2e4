/*
 * Runs small Lua programs that use Brenk.UtilLua on scene objects, screen parts and the input
 * lock. The constructor puts U, top, child and near into the global script state before each test,
 * and Dispose destroys the objects and clears the first three names. Two tests assert entirely
 * within Lua, while the one about the input also looks at UtilClick and the log from outside.
 */
namespace Brenk.Tests;

/// <summary>What scripts do with objects, with parts of screens and with the input.</summary>
[Collection(RunningGame.Collection)]
public sealed class ScriptObjectTests : IDisposable
{
    readonly RunningGame mGame;

    public ScriptObjectTests(RunningGame game)
    {
        mGame = game;
        mGame.Run("""
            U = Brenk.UtilLua
            top = Motor.SceneObject('top')
            child = Motor.SceneObject('child', top)
            Motor.SceneObject('hidden', top).Active = false
            function near(a, b) return math.abs(a - b) < 0.01 end
            """);
    }

    /// <summary>
    /// The child is destroyed by itself because a test may have taken it out of top, and then it
    /// would not go with it.
    /// </summary>
    public void Dispose() => mGame.Run("top:Destroy(); child:Destroy(); U, top, child = nil");

    /// <summary>
    /// Looking from (1, 2, 3) to (5, 2, 3) is looking along x, a turn of 90 degrees about y. Under
    /// a parent scaled by 2, a world scale of 1 needs a local scale of 0.5. The search begins with
    /// the given object itself and passes over inactive ones. For nil, GetPos answers zero while
    /// GetLocalPos raises an error.
    /// </summary>
    [Fact]
    public void FindAndPlaceObjects() => mGame.Run("""
        assert(U.GetGOFullPath(child) == 'top/child' and U.GetGOFullPath(nil) == '')
        assert(U.FindChildByName(top, 'top') == top and U.FindChildByName(top, 'child') == child)
        assert(U.FindChildByName(top, 'hidden') == nil and U.FindChildByName(nil, 'child') == nil)

        assert(U.GetPos(nil) == Vector3(0, 0, 0) and not pcall(U.GetLocalPos, nil))
        U.SetPosAndLookAt(child, 1, 2, 3, 5, 2, 3)
        assert(U.GetPos(child) == Vector3(1, 2, 3) and near(U.GetEulerAngles(child).y, 90))
        U.SetLocalPosZ(child, 4)
        assert(U.GetLocalPos(child) == Vector3(1, 2, 4))

        U.SetLocalScale(top, 2, 2, 2)
        U.SetScale(child, 1, 1, 1)
        assert(near(U.GetLocalScaleX(child), 0.5) and child.Parent == top)
        U.SetParent(child, nil)
        assert(U.GetGOFullPath(child) == 'child')
        """);

    /// <summary>
    /// SetAnchoredLocalPos changes the size here and leaves the anchored position at 0, whatever
    /// its name says. The stretched size is the 1136 by 640 canvas less the last two arguments:
    /// 1136 - 136 = 1000 and 640 - 40 = 600. Half of that canvas is the point (568, 320) used for
    /// the camera. AddComponent returns nil for a type such as Camera but still fills in
    /// view.transform.
    /// </summary>
    [Fact]
    public void ChangePartsOfScreens() => mGame.Run("""
        local rect = top:Add('UIRect')
        U.SetAnchoredLocalPos(top, 30, 40)
        assert(rect.SizeDelta.x == 30 and rect.AnchoredPosition.x == 0)
        U.SetRectLocalPos(top, 5, 6, 7)
        assert(rect.AnchoredPosition.y == 6)
        U.SetRectStretch(top, 1, 2, 3, 136, 40)
        assert(rect.SizeDelta.x == 1000 and rect.SizeDelta.y == 600)

        local view = {}
        assert(U.AddComponent(top, view, 'DragLuaComponent') == view and view._component and view.gameObject == top)
        view = {}
        assert(U.AddComponent(child, view, Motor.Camera) == nil and view.transform == child)

        -- A point in the middle of the scene's picture lies in the middle of the popups.
        local camera = Motor.SceneObject('eye', top):Add('Camera')
        local point = U.GetRectLocalPos(camera:ToWorld(Vector3(568, 320, 10)), camera)
        assert(near(point.x, 0) and near(point.y, 0))
        """);

    [Fact]
    public void LockTheInputWhileTheyAreBusy()
    {
        mGame.Run("U.StartTask(); assert(U.IsRunningTask())");
        Assert.False(UtilClick.IsVaildClick);
        mGame.Run("U.EndTask(); assert(not U.IsRunningTask())");
        Assert.True(UtilClick.IsVaildClick);
        Assert.False(UtilClick.IsVaildTouch());

        // One EndTask more than there were StartTasks is reported as the newest entry of the log.
        mGame.Run("U.EndTask()");
        Assert.Equal("error True", mGame.Log[^1].Text);
        EventMgr.Instance.SetEnable(false);
        Assert.True(UtilClick.IsVaildClick);
    }
}
