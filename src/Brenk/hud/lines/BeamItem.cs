namespace Brenk;

/// <summary>A line between two in the battle. It follows both, and hides while there is no reason for it.</summary>
public abstract class BeamItem<T> : UIPoolableUpdateBase<T> where T : UIPoolableData
{
    readonly List<LineRenderer> mLines = [];

    protected override bool IsUI => false;

    /// <summary>The points of the models that it joins.</summary>
    protected virtual (eHangingPoint From, eHangingPoint To) Points => (eHangingPoint.Shot, eHangingPoint.Hit);

    /// <summary>Null: nothing joins them now.</summary>
    protected abstract (AttributeBase From, AttributeBase To)? FindEnds();

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Effect, Owner).LocalPosition = Vector3.Zero;
        _goMain!.GetAllInChildren(inactive: true, mLines);
    }

    // The next frame shows it.
    protected override void OnRefresh() => _goMain!.Active = false;

    protected override void OnUpdateFrame()
    {
        if (FindEnds() is not { } ends)
        {
            _goMain!.Active = false;
            return;
        }

        if (!ends.From.IsFinishRender || !ends.To.IsFinishRender)
            return;

        var (from, to) = (ends.From.GetPoint(Points.From), ends.To.GetPoint(Points.To));
        _goMain!.Position = from;
        foreach (var line in mLines)
            line.SetPoints([from, to]);

        Drawn(from, to);
        _goMain.Active = true;
    }

    protected virtual void Drawn(Vector3 from, Vector3 to) { }

    protected static bool IsThere(AttributeBase? entity) => entity is { IsDead: false, IsDeleteFun: false };
}
