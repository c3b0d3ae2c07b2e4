namespace Brenk;

// Animations, tweens and clicks.
public static partial class ViewTool
{
    public static void PlayAni(SceneObject? go, string clip) => go.OrNull()?.GetInChildren<ClipPlayer>(inactive: false)?.Play(clip);

    /// <summary>Its seconds, 0 when there is none.</summary>
    public static float GetAniTime(SceneObject? go, string clip) => go.OrNull()?.GetInChildren<ClipPlayer>(inactive: false)?[clip]?.Clip.Length ?? 0;

    public static void PlayAnimator(Animator animator, string state) => animator.Play(state);

    /// <summary>Shows the beginning of a state and stays there.</summary>
    public static void PlayAnimatorPause(Animator animator, string state)
    {
        animator.Play(state);
        animator.Sample();
        animator.Enabled = false;
    }

    /// <summary>Lets an item be pulled out of its list. The last two functions get the finger's place on the screen.</summary>
    public static void AddDragScrollViewItem(SceneObject go, LuaFunction? beginDrag, LuaFunction? drag, LuaFunction? dragEnd) =>
        UtilGameObject.AddComponetIfNone<DragScrollViewItem>(go).SetCallBack(beginDrag, drag, dragEnd);

    public static void SetDragScrollViewItemEnable(SceneObject go, bool enable) => go.Get<DragScrollViewItem>()?.Enabled = enable;

    public static void RestartTween(string id) => Tween.Restart(id);
    public static void KillTween(Tween tween) => tween.Kill();

    /// <summary>Clicks count only while the player may do something. Others that come right after it still do.</summary>
    public static void BindClick(SceneObject go, LuaFunction function)
    {
        var button = go.Get<ButtonEx>()!;
        button.AddListener(() =>
        {
            if (!UtilClick.IsVaildTouch())
                return;

            UtilClick.LastFrameCount = Clock.Frame;
            function.Tell();
            if ((button.TargetGraphic as Image)?.Sprite.OrNull() is { } sprite)
                AudioMgr.Instance.PlayBySpriteName(sprite.Name);
        });
    }
}
