namespace Brenk;

/// <summary>How a new tower makes its entrance: from above, from below, or it is simply there.</summary>
public sealed class TowerEntrance : TweenComp
{
    const int FromAbove = 1;
    const int FromBelow = 2;
    const float Seconds = 0.45f;

    static readonly Vector3 Above = new(0, 7, 0);
    static readonly Vector3 Below = new(0, -5, 0);

    readonly AttributeTower mTower;
    readonly SceneObject mModel;

    public TowerEntrance(AttributeTower tower, SceneObject node, SceneObject model)
    {
        (mTower, mModel) = (tower, model);
        if (tower.ShowUp is not (FromAbove or FromBelow))
            return;

        node.LocalPosition = tower.PosCurrent + (tower.ShowUp == FromAbove ? Above : Below);
        IsComing = true;
        Motion = Tween.LocalMove(node, tower.PosCurrent, Seconds).Ease(Easing.In).OnDone(Land);
    }

    public bool IsComing { get; private set; }

    /// <summary>It gives a little as it comes down. The scripts hear of it.</summary>
    void Land()
    {
        IsComing = false;
        var size = mModel.LocalScale;
        Motion = new Sequence().Append(Tween.Scale(mModel, size * new Vector3(1.15f, 0.8f, 1.15f), 0.07f)).Append(Tween.Scale(mModel, size, 0.16f));
        Facade.DispatchLuaCtrl(ConstCtrl.TowerLanded, mTower.ID);
    }
}
