namespace Brenk;

/// <summary>What scripts can ask of a battle's effects.</summary>
[Lua]
public static class BattleFlights
{
    const string Drop = "Battle/Effect/drop.tmpl";
    const float DropHeight = 1.5f;
    const float SecondsToDrop = 0.5f;
    const float SecondsAtPlace = 0.58f;

    /// <summary>Something appears where an entity is, and then flies to a part of a screen.</summary>
    public static void FlyEffectByID(this BattleController battle, int id, string path, SceneObject widget)
    {
        if (BattleProxy.Instance.Datas.GetEntity(id) is not { } entity)
        {
            Logger.LogError("monster id null");
            return;
        }

        var place = entity.PosCurrent + new Vector3(0, entity.Height, 0);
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

    /// <summary>
    /// Puts a text of a screen on the body of whom it is about, or as near to it as nothing is hidden. For so many seconds the
    /// numbers over the field leave it that place.
    /// </summary>
    public static void PlaceOnBody(this BattleController battle, SceneObject text, AttributeEntity whom, float width, float height, float seconds)
    {
        var place = PveStage.PlaceOn(whom.HitPoint, new Vector2(width, height), seconds);
        UtilLua.SetUIPosByWorldPos(text, place.X, place.Y, place.Z);
    }

    /// <summary>Keeps so many copies of an effect ready.</summary>
    public static void AddEffectPool(this BattleController battle, string path, int count) => BattleRender.AddEffectPool(path, count);

    /// <summary>Something falls out of a guest that is worth more than coins.</summary>
    public static void OnAddAsset(this BattleController battle, int assetCount, Vector3 posScene)
    {
        if (assetCount < 1)
            return;

        Facade.DispatchLuaCtrl(ConstCtrl.BattleAddAsset, assetCount);
        Gamer.Get<CompTimer>()!.RunTime(SecondsToDrop, _ => ModelPoolMgr.Instance.Load(Drop, ResourceRefType.Effect, (thing, res) =>
            UtilGameObject.AddComponetIfNone<DropItemEffect>(SceneRoot.Instance.AddTo(RootTag.Entity, thing)).InitDrop(res, posScene with { Y = DropHeight })));
    }
}
