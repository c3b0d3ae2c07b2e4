/*
 * Drives one Animator of a model for its base class: Bind picks it, and the overrides start clips
 * on it, report their length and state, and set its speed. Without an Animator, lengths are 1 and
 * nothing plays.
 */
namespace Brenk;

/// <summary>For models with states.</summary>
public sealed class RenderComAnimateRole : RenderComAnimateBase
{
    Animator? mAnimator;

    public RenderComAnimateRole(SceneObject model) => Bind(model);

    protected override void Bind(SceneObject model)
    {
        var all = (model.Find("turn") ?? model).GetAllInChildren<Animator>(inactive: true);
        // An Animator whose node has "fbx" in its name goes before the first one found.
        mAnimator = all.Find(animator => animator.Owner.Name.Contains("fbx")) ?? all.FirstOrDefault();
        if (mAnimator == null)
            Logger.LogError($"缺少动画文件  {model.Name}");
    }

    public override float GetLength(string name) => mAnimator?.Find(name)?.Length ?? 1;
    public override bool IsShown => mAnimator.IsAlive() && mAnimator.Owner.ActiveInHierarchy;
    protected override bool IsPlaying(string name) => mAnimator?.CurrentClip == name;
    protected override void Begin(string name) => mAnimator?.Play(name);

    protected override void Apply(float speed)
    {
        if (mAnimator.IsAlive())
            mAnimator.Speed = speed;
    }
}
