namespace Brenk;

/// <summary>How a new tower makes its entrance: from above, from below, renewed where it stands, or it is simply there.</summary>
public sealed class TowerEntrance : TweenComp
{
    const int FromAbove = 1;
    const int FromBelow = 2;
    const int Renewed = 3;
    const float Seconds = 0.45f;
    const float SecondsOfEffects = 1.1f;

    static readonly Vector3 Above = new(0, 7, 0);
    static readonly Vector3 Below = new(0, -5, 0);
    static readonly Vector3 OverGround = new(0, 0.4f, 0);

    // Seconds until then, width and height.
    static readonly (float, float, float)[] Landing = [(0, 1.30f, 0.60f), (0.04f, 1.30f, 0.60f), (0.11f, 0.90f, 1.16f), (0.09f, 1.04f, 0.95f), (0.08f, 1, 1)];
    static readonly (float, float, float)[] Growing =
        [(0, 1.16f, 0.68f), (0.06f, 1.16f, 0.68f), (0.10f, 0.82f, 1.38f), (0.12f, 1.14f, 0.84f), (0.10f, 0.97f, 1.05f), (0.10f, 1, 1)];

    readonly AttributeTower mTower;
    readonly SceneObject mModel;
    readonly Vector3 mSize, mPlace;

    public TowerEntrance(AttributeTower tower, SceneObject node, SceneObject model)
    {
        (mTower, mModel, mSize, mPlace) = (tower, model, model.LocalScale, tower.PosCurrent);
        switch (tower.ShowUp)
        {
            case FromAbove or FromBelow:
                node.LocalPosition = mPlace + (tower.ShowUp == FromAbove ? Above : Below);
                IsComing = true;
                Motion = Tween.LocalMove(node, mPlace, Seconds / BattleModel.Instance.Haste).Ease(Easing.In).OnDone(Land);
                break;

            case Renewed:
                Show("upgrade", mPlace);
                Squash(Growing);
                break;
        }
    }

    public bool IsComing { get; private set; }

    /// <summary>It gives as it comes down. The scripts hear of it.</summary>
    void Land()
    {
        IsComing = false;
        RaiseDust(mPlace);
        Squash(Landing);
        Facade.DispatchLuaCtrl(ConstCtrl.TowerLanded, mTower.ID);
    }

    /// <summary>Somebody heavy has come or gone.</summary>
    public static void RaiseDust(Vector3 place) => Show("landing", place);

    static void Show(string effect, Vector3 place) => Stage.Current.Effect(UtilBattle.GetBattleEffectPath(effect), place + OverGround, SecondsOfEffects);

    void Squash((float Seconds, float Width, float Height)[] steps)
    {
        var motion = new Sequence();
        foreach (var (seconds, width, height) in steps)
            motion.Append(Tween.Scale(mModel, mSize * new Vector3(width, height, width), seconds));
        Motion = motion;
    }

    // The next one to use the model is as large as it should be.
    public override void Clear()
    {
        base.Clear();
        if (mModel.IsAlive())
            mModel.LocalScale = mSize;
    }
}
