namespace Brenk;

/// <summary>A scroll view leads the camera along the clip of a scene.</summary>
public sealed class SchoolCamProcess : Behaviour
{
    const string Clip = "CamProcess";
    const float AtEnds = 0.01f;

    static SchoolCamProcess? mInstance;

    Animator? mAnimator;
    Tween? mGlide;

    public static SchoolCamProcess? Instance => mInstance.OrNull();

    /// <summary>Moves to the side with the view.</summary>
    [TemplateField] public UIRect? RootTs { get; set; }

    /// <summary>Holds the animator with the way of the camera.</summary>
    [TemplateField] public SceneObject? RootAnimator { get; set; }
    [TemplateField] public ScrollRectEx? SCV { get; set; }

    /// <summary>How far along it is, 0 to 1.</summary>
    [TemplateField] public float Process { get; set; } = 0.5f;
    [TemplateField] public float MIN_POS_X { get; set; }
    [TemplateField] public float MAX_POS_X { get; set; } = 1136;
    [TemplateField] public bool IsNeedSetSCV { get; set; } = true;

    protected override void OnCreate()
    {
        mInstance = this;
        mAnimator = RootAnimator?.Get<Animator>();
        SetProcessByTime(Process, 0, true);
    }

    protected override void OnEnable() => SetProgressBySCV();

    /// <summary>With time, the scroll view glides there and takes the camera along.</summary>
    public void SetProcessByTime(float process, float time, bool isNeedSetSCV)
    {
        if (time == 0)
        {
            mAnimator?.Play(Clip, -1, process);
            Process = process;
        }

        if (isNeedSetSCV && SCV is { } view)
        {
            mGlide?.Kill();     // it would go on to its own end
            if (time > 0)
                mGlide = Tween.Run(() => view.horizontalNormalizedPosition, at => view.horizontalNormalizedPosition = at, process, time, view);
            else
                view.horizontalNormalizedPosition = process;
        }

        if (time > 0)
            mAnimator?.CrossFade(Clip, time, 0, Process);
    }

    /// <summary>The scroll view has moved.</summary>
    public void SetProgressBySCV()
    {
        if (!IsNeedSetSCV || SCV is not { } view)
            return;

        var share = view.horizontalNormalizedPosition;
        SetProcessByTime(Math.Clamp(share, AtEnds, 1 - AtEnds), 0, false);
        if (RootTs.IsAlive())
            RootTs.AnchoredPosition = RootTs.AnchoredPosition with { X = float.Lerp(MIN_POS_X, MAX_POS_X, share) };
    }
}
