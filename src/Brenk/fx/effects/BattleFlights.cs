namespace Brenk;

/// <summary>What scripts can ask of a battle's effects.</summary>
[Lua]
public static class BattleFlights
{
    const float SecondsAtPlace = 1;

    /// <summary>Something appears where an entity is, and then flies to a part of a screen.</summary>
    public static void FlyEffectByID(this BattleController battle, int id, string path, SceneObject widget)
    {
        if (BattleProxy.Instance.Datas.GetEntity(id) is not { } entity)
        {
            Logger.LogError("monster id null");
            return;
        }

        var place = entity.PosCurrent;
        ModelPoolMgr.Instance.LoadWithInitPos(path, place, ResourceRefType.Effect, (thing, _) =>
        {
            thing.LocalScale = Vector3.One;
            FlyEffect.Instance.Fly(new FlyEffectData(thing)
            {
                Type = FlyEffectData.FlyType.ToTarget,
                FromPos = UICamera.Instance.GetRectPos(place),
                TargetPos = widget.Position,
                DelayBeforeFly = SecondsAtPlace,
                Callback = () => ModelPoolMgr.Instance.UnLoad(thing),
            });
        }, () => widget.IsAlive());
    }

    /// <summary>Keeps so many copies of an effect ready.</summary>
    public static void AddEffectPool(this BattleController battle, string path, int count) => BattleRender.AddEffectPool(path, count);
}
