/*
 * Cuts a screen's effects at a mask found among the owner's parents: enabling looks the mask up,
 * and a new parent or a changed position applies it again.
 */
namespace Brenk;

/// <summary>Cuts effects of a screen off where the mask around them ends, also while they move.</summary>
public sealed class EffectMask : UIBehaviourForUpdate
{
    const float Nowhere = 10000;

    SceneObject? mTarget;
    Vector3 mLastPos;

    protected override void OnEnable()
    {
        base.OnEnable();
        init();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (mTarget, mLastPos) = (null, Vector3.Zero);
        // Works only because the target has just been set to null; with one still set,
        // ReCoverRender does nothing.
        ReCoverRender();
    }

    protected override void OnParentChanged() => setMask();

    protected override void OnFrame()
    {
        if (Owner.Position == mLastPos)
            return;

        setMask();
        mLastPos = Owner.Position;
    }

    public void init()
    {
        // A Mask wins over a RectMask; with neither, the former target stays.
        mTarget = Owner.GetInParents<Mask>()?.Owner ?? Owner.GetInParents<RectMask>()?.Owner ?? mTarget;
        setMask();
    }

    public void setMask()
    {
        if (mTarget.IsAlive())
            ViewTool.ChangeRendererStencil(mTarget, Owner);
    }

    /// <summary>Shows all of them again.</summary>
    public void ReCoverRender()
    {
        if (mTarget == null)
            ViewTool.Cut(Owner, new Vector3(-Nowhere), new Vector3(Nowhere));
    }
}
