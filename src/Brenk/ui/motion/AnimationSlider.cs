namespace Brenk;

/// <summary>Fills the slider beside it over several rounds, as experience does that lifts more than one level.</summary>
public sealed class AnimationSlider : AnimationBase
{
    const int Full = 100;

    Slider? mSldExp;
    Tween? mTweener;
    LuaFunction? mCallback;
    bool mNeedDelay;

    [TemplateField] public int i_RunCount { get; set; }
    [TemplateField] public float f_CurRatio { get; set; }
    [TemplateField] public float f_EndRatio { get; set; }

    /// <summary>Begins when the slider is switched on next. The function is called after each round; the slider owns it.</summary>
    public void CallAnimSliderStar(int _RunCount, float _CurRatio, float _EndRatio, LuaFunction? _callback)
    {
        (i_RunCount, f_CurRatio, f_EndRatio) = (_RunCount, _CurRatio, _EndRatio);
        ReleaseCallback();
        mCallback = _callback;
    }

    protected override void OnVisible()
    {
        mSldExp = Owner.Get<Slider>();
        mNeedDelay = true;
        if (mSldExp != null)
            Run(f_CurRatio, i_RunCount == 1 ? f_EndRatio : 1);
    }

    protected override void OnInVisible() => mTweener?.Kill();

    // A full round takes the whole time. Values go in hundredths.
    void Run(float from, float to)
    {
        mSldExp!.Value = Hundredths(from);
        mTweener = Tween.Slide(mSldExp, Hundredths(to), (to - from) * GetTime()).Delay(mNeedDelay ? StartTime : 0).OnDone(EndRun);
        mNeedDelay = false;
    }

    static float Hundredths(float ratio) => (int)(ratio * Full) / (float)Full;

    void EndRun()
    {
        var (call, rest) = (mCallback, --i_RunCount);
        if (rest > 0)
            Run(f_CurRatio = 0, rest == 1 ? f_EndRatio : 1);
        else
            (i_RunCount, f_CurRatio, mCallback) = (1, f_EndRatio, null);     // switched on again, it shows where it has come to

        // The last one, because it may hide the slider or begin anew.
        call.Tell();
        if (rest <= 0)
            call?.Dispose();
    }

    void ReleaseCallback()
    {
        mCallback?.Dispose();
        mCallback = null;
    }

    protected override void Removed()
    {
        ReleaseCallback();
        base.Removed();
    }
}
