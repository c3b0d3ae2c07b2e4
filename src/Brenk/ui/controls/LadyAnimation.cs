namespace Brenk;

/// <summary>Lets a model strike a pose, some of them with a thing in its hand.</summary>
public sealed class LadyAnimation : Behaviour
{
    SceneObject? mHandItem;

    /// <summary>Poses begin only from this state.</summary>
    [TemplateField] public string IdleName { get; set; } = "stand";

    [TemplateField] public SceneObject? HandItem { get; set; }

    /// <summary>Where it is held.</summary>
    [TemplateField] public SceneObject? HandPivot { get; set; }

    /// <summary>The poses that show it.</summary>
    [TemplateField] public List<string> ShowItemAnimation { get; set; } = [];

    Animator? animator => field.OrNull() ?? (field = Owner.Get<Animator>());

    public void PlayLadyAnimation(string name)
    {
        if (animator?.State != IdleName)
            return;

        animator.Play(name, 0);
        SetHandItem(ShowItemAnimation.Contains(name));
    }

    public void SetHandItem(bool show)
    {
        if (!mHandItem.IsAlive())
        {
            if (!HandItem.IsAlive() || !HandPivot.IsAlive())
                return;

            mHandItem = UtilGameObject.Clone(HandItem, null, HandPivot);
            (mHandItem.LocalPosition, mHandItem.LocalRotation, mHandItem.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        }

        mHandItem.Active = show;
    }

    // Models whose states don't lead back by themselves.
    protected override void Update(float seconds)
    {
        if (animator is { State: { } state, At: >= 1 } && state != IdleName)
            animator.Play(IdleName, 0);
    }

    protected override void Start() => SetHandItem(false);
    protected override void OnDisable() => mHandItem.OrNull()?.Active = false;
}
