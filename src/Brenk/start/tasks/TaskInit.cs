/*
 * Sets up camera, views, touch input and the battle stage within a single frame, as there is
 * nothing to wait for.
 */
namespace Brenk;

/// <summary>Makes the services that need a scene.</summary>
public sealed class TaskInit : TaskBase
{
    protected override void OnStart()
    {
        // Set first, so that whatever the calls below add through it finds it.
        SingletonMonoUtil.Add = SceneRoot.Instance.AddComp;
        MainCamera.Instance.Init();
        ViewMgr.Instance.Init();
        ViewMgr.Instance._initScreenSize();
        SceneRoot.Instance.GetRoot(RootTag.Event).Add<Gestures>();
        TouchMgr.Instance.Init();
        GlobalUITouchMgr.Instance.Init();
        Stage.Current = new PveStage();
        PVPRenderCtrl.Instance = new PVPMotorBridging();
    }

    protected override bool IsWait() => false;
}
