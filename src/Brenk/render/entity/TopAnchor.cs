namespace Brenk;

/// <summary>
/// Stays at the top of whatever model is shown. Bars and rings hang here, on the view's own node, because a model may be
/// somebody else's in the next moment.
/// </summary>
public sealed class TopAnchor : Behaviour
{
    RenderCompBattlePoint mPoints = null!;

    public static SceneObject Make(SceneObject node, RenderCompBattlePoint points)
    {
        var anchor = new SceneObject("anchor", node).Add<TopAnchor>();
        anchor.mPoints = points;
        anchor.Follow();
        return anchor.Owner;
    }

    protected override void LateUpdate(float seconds) => Follow();

    void Follow()
    {
        if (mPoints.TopGo is { } top)
            Owner.Position = top.Position;
    }
}
