namespace Brenk;

/// <summary>Shows what stays where it was built.</summary>
public abstract class EntityTowerBase : EntityAttacker
{
    /// <summary>Towards the player.</summary>
    const float ToPlayer = 180;

    protected override void InitView(SceneObject model)
    {
        Owner.LocalEuler = new Vector3(0, ToPlayer, 0);
        base.InitView(model);
    }
}

/// <summary>Shows somebody who helps for a while. The whole model turns.</summary>
public sealed class EntitySummonTower : EntityTowerBase;

/// <summary>Shows what the guests are after, with the lives that are left.</summary>
public sealed class EntityEndPoint : EntityTowerBase
{
    static readonly Vector3 OutOfSight = new(999, 999, 0);

    bool mIsAway;

    protected override RenderComAnimateBase? MakeAnimation(SceneObject model) => null;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        Comps.AddComponent(new EndPointFlag(ComAttribute, Owner));
    }

    public override void OnFrame()
    {
        UpdateVisible();
        base.OnFrame();
    }

    protected override void UpdatePos() => Owner.LocalPosition = mIsAway ? OutOfSight : ComAttribute.PosCurrent;

    public void SetShown(bool isShown)
    {
        mIsAway = !isShown;
        UpdatePos();
    }
}
