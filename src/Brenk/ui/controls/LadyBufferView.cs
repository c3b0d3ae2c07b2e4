namespace Brenk;

/// <summary>Takes the thing out of a model's hand when one of these states of its animator begins.</summary>
public sealed class LadyBufferView : Behaviour
{
    Animator? mAnimator;

    [TemplateField] public List<string> States { get; set; } = [];

    protected override void OnCreate()
    {
        mAnimator = Owner.Get<Animator>();
        if (mAnimator != null)
            mAnimator.Entered += OnStateEnter;
    }

    void OnStateEnter(string state)
    {
        if (States.Contains(state))
            Owner.Get<LadyAnimation>()?.SetHandItem(false);
    }

    protected override void OnDestroy()
    {
        if (mAnimator.IsAlive())
            mAnimator.Entered -= OnStateEnter;
    }
}
