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
public sealed partial class EntityEndPoint : EntityTowerBase
{
    protected override RenderComAnimateBase? MakeAnimation(SceneObject model) => null;
    protected override void UpdateAnimation() { }

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        InitFlag();
    }

    partial void InitFlag();
    partial void UpdateFlag();
    partial void RemoveFlag();

    public override void OnFrame()
    {
        base.OnFrame();
        UpdateVisible();
        UpdateFlag();
    }

    public override void Delete()
    {
        if (!IsGone)
            RemoveFlag();
        base.Delete();
    }
}
