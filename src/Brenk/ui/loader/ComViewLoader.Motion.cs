namespace Brenk;

// Animations and tweens that templates carry.
public sealed partial class ComViewLoader
{
    readonly Dictionary<int, TweenAnimation?> mDicTween = [];

    /// <summary>Plays a state of the whole view.</summary>
    public void PlayAnimByName(string state) => mAnimator?.Play(state);

    /// <summary>The parameter is the hash of its name.</summary>
    public void SetAnimInt(int id, int value) => mAnimator?.SetInt(id, value);

    /// <summary>Kept for scripts: it has never had an effect, like the two for films.</summary>
    public void StopAnim() { }
    public void PlayMedia(params object?[] film) { }
    public void SkipMedia(params object?[] film) { }

    public void PlayAnimOnGO(eUIWidgetName kind, int name) => GetGO(kind, name).Get<ClipPlayer>()?.Play();
    public void PlayAnimatorByName(eUIWidgetName kind, int name, string state) => GetGO(kind, name).Get<Animator>()?.Play(state);

    public void TweenRestart(eUIWidgetName kind, int name) => GetTween(kind, name).Restart();
    public void Playbacks(eUIWidgetName kind, int name) => GetTween(kind, name).Tween.PlayBackwards();
    public float GetTweenDuration(eUIWidgetName kind, int name) => GetTween(kind, name).Tween.Duration;

    TweenAnimation GetTween(eUIWidgetName kind, int name) =>
        Beside(mDicTween, kind, name) ?? throw new InvalidOperationException($"{GetGO(kind, name).FullPath} has no tween.");

    /// <summary>Stops all tweens on and below a widget.</summary>
    public void PauseTween(eUIWidgetName kind, int name) => TweensBelow(kind, name).ForEach(tween => tween.Pause());

    /// <summary>Sends the scripts a notification whenever a tween of that id, on or below the widget, has ended.</summary>
    public void AddCompleteViewNotify(eUIWidgetName kind, int name, string id, int key)
    {
        var tweens = TweensBelow(kind, name).FindAll(tween => tween.Id == id);
        foreach (var tween in tweens)
            tween.Tween.OnDone(() => Facade.DispatchLuaView(key));
        if (tweens.Count == 0)
            Logger.LogError("Can't find any tween by id:" + id);
    }

    List<TweenAnimation> TweensBelow(eUIWidgetName kind, int name) => GetGO(kind, name).GetAllInChildren<TweenAnimation>(inactive: true);

    /// <summary>Fades a widget with the motion of its template, after so many seconds.</summary>
    public void AnimImgAlphaStart(eUIWidgetName kind, int name, float time) => Motion<AnimationImageAlpha>(kind, name)?.CallStarTween(time);

    /// <summary>Fills a slider over several rounds when it is switched on next. The function is called after each.</summary>
    public void CallAnimSliderStar(eUIWidgetName kind, int name, int runCount, float curRatio, float endRatio, LuaFunction? function) =>
        Motion<AnimationSlider>(kind, name)?.CallAnimSliderStar(runCount, curRatio, endRatio, function);

    // A widget that is gone by now is only complained about.
    T? Motion<T>(eUIWidgetName kind, int name) where T : AnimationBase
    {
        if (GetComp(kind, name).OrNull() is { } widget)
            return widget.Owner.Get<T>();

        Logger.LogError(Missing(kind, name));
        return null;
    }

    /// <summary>All of that id, wherever they are.</summary>
    public void TweenRestartByID(eUIWidgetName kind, int name, string id) => Tween.Restart(id);
}
