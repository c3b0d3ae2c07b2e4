namespace Brenk;

/// <summary>The named points of a model: where its shots begin, where it is hit, what turns.</summary>
public sealed class RenderCompBattlePoint : RenderComp
{
    readonly SceneObject?[] mPoints = new SceneObject?[Names.Length];

    // By the number of the point.
    static readonly string[] Names =
        ["", ConstString.ShotName, ConstString.HitName, ConstString.TopName, ConstString.BottomName, ConstString.TurnName, ConstString.NewWeapon];

    public RenderCompBattlePoint(SceneObject model) => InitView(model);

    public SceneObject? this[eHangingPoint point] => (uint)point < (uint)mPoints.Length ? mPoints[(int)point].OrNull() : null;
    public SceneObject? TurnGo => this[eHangingPoint.Turn];
    public SceneObject? TopGo => this[eHangingPoint.Top];
    public SceneObject? Bottom => this[eHangingPoint.Bottom];

    /// <summary>Another model has taken the place of the last one.</summary>
    public override void InitView(SceneObject model)
    {
        for (var i = 1; i < Names.Length; i++)
            mPoints[i] = UtilGameObject.FindChild(model, Names[i]);
    }
}
