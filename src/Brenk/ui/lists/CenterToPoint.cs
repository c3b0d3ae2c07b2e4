namespace Brenk;

/// <summary>Lets a map come to rest at one of its marked points.</summary>
public sealed class CenterToPoint() : Centering(speed: 6, isCheckingAtOnce: false)
{
    bool mIsStarted;

    [TemplateField] public SceneObject[] Points { get; set; } = [];

    /// <summary>Unless set, the one that it lies in.</summary>
    [TemplateField] public ISCVCenter? _scrollView { get; set; }

    protected override SceneObject Middle => View!.Owner;
    protected override IEnumerable<SceneObject> Candidates => Points;

    /// <summary>Jumps to the point nearest that child.</summary>
    public void CenterToChildByIndex(int index)
    {
        var child = Owner.Children[index];
        if (Points.MinBy(point => Vector3.Distance(point.Position, child.Position)) is not { } nearest)
            return;

        Choose(nearest);
        if (mIsStarted)
            Jump();
    }

    protected override ISCVCenter? FindView() => _scrollView.OrNull() ?? Owner.GetInParents<ISCVCenter>();

    protected override void Start()
    {
        base.Start();
        mIsStarted = true;
        if (centerChild == null)
            return;

        Choose(centerChild);
        Jump();
    }
}
