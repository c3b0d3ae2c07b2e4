namespace Brenk;

/// <summary>Cuts effects of a screen off where the mask around them ends, also while they move.</summary>
public sealed class EffectMask : UIBehaviourForUpdate
{
    const float Nowhere = 10000;

    SceneObject? _target;
    Vector3 _lastPos;

    protected override void OnEnable()
    {
        base.OnEnable();
        init();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (_target, _lastPos) = (null, Vector3.Zero);
        ReCoverRender();
    }

    protected override void OnParentChanged() => setMask();

    protected override void OnFrame()
    {
        if (Owner.Position == _lastPos)
            return;

        setMask();
        _lastPos = Owner.Position;
    }

    public void init()
    {
        _target = Owner.GetInParents<Mask>()?.Owner ?? Owner.GetInParents<RectMask>()?.Owner ?? _target;
        setMask();
    }

    public void setMask()
    {
        if (_target.IsAlive())
            ViewTool.ChangeRendererStencil(_target, Owner);
    }

    /// <summary>Shows all of them again.</summary>
    public void ReCoverRender()
    {
        if (_target == null)
            ViewTool.Cut(Owner, new Vector3(-Nowhere), new Vector3(Nowhere));
    }
}
