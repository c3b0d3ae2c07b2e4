namespace Brenk;

/// <summary>Plays one clip at once and another one later; a thing may appear meanwhile.</summary>
public sealed class AnimDelay : Behaviour
{
    [TemplateField] public string InitAnim { get; set; } = "";
    [TemplateField] public string AnimName { get; set; } = "Idle";

    /// <summary>The one beside it when left out.</summary>
    [TemplateField] public Animator? targetAnimator { get; set; }
    [TemplateField] public float DelayTime { get; set; } = 1;
    [TemplateField] public SceneObject? HideObj { get; set; }
    [TemplateField] public float HideShowDelayTime { get; set; } = 1;

    protected override void OnCreate() => targetAnimator ??= Owner.Get<Animator>();

    protected override void OnEnable()
    {
        CancelCalls();
        if (InitAnim != "")
            PlayAnimByName(InitAnim);
        HideObj?.Active = false;
        CallLater(ShowHideObjet, HideShowDelayTime);
        CallLater(PlayAnim, DelayTime);
    }

    public void PlayAnimByName(string animName) => targetAnimator?.Play(animName);
    public void ShowHideObjet() => HideObj?.Active = true;
    public void PlayAnim() => PlayAnimByName(AnimName);
}

/// <summary>A clip of an animator, as scenes note it.</summary>
public sealed class AnimGroup
{
    [TemplateField] public Animator? targetAnimator { get; set; }
    [TemplateField] public string AnimName { get; set; } = "";
}
