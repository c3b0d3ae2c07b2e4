namespace Brenk;

/// <summary>Plays one state again and again.</summary>
public sealed class EasyAnimator : Behaviour
{
    [TemplateField] public Animator? animator { get; set; }
    [TemplateField] public string animationName { get; set; } = "";

    /// <summary>Seconds until the first time, and from each to the next.</summary>
    [TemplateField] public float delay { get; set; }
    [TemplateField] public float repet { get; set; }

    public void PlayAnimation()
    {
        if (animationName != "")
            animator.OrNull()?.Play(animationName);
    }

    protected override void Start()
    {
        animator ??= Owner.Get<Animator>();
        CallLater(PlayAnimation, delay, repet);
    }
}
