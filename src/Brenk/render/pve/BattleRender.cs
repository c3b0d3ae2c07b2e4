namespace Brenk;

/// <summary>The views of the battle against guests, by the ids of their entities.</summary>
public sealed class BattleRender
{
    const int MostInPool = 100;

    readonly Dictionary<int, EntityBattle> mAllRender = [];
    (bool IsPause, bool IsShowingOff) mStill;

    public FocusRing Ring { get; } = new();
    public LeavingViews Leaving { get; } = new();

    public IReadOnlyDictionary<int, EntityBattle> GetAllRenderBattles => mAllRender;

    public EntityBattle? AddEntity(AttributeEntity attr)
    {
        if (mAllRender.ContainsKey(attr.ID))
        {
            Logger.LogError($"render id is error {attr.ID}");
            return null;
        }

        var holder = SceneRoot.Instance.GetRoot(attr.Category == eEntityCategory.Effect ? RootTag.Effect : RootTag.Entity);
        var view = Make(new SceneObject($"{attr.ID}", holder), attr.Category);
        mAllRender[attr.ID] = view;
        view.Bind(attr);
        return view;
    }

    static EntityBattle Make(SceneObject host, eEntityCategory category) => category switch
    {
        eEntityCategory.Tower => host.Add<EntityTower>(),
        eEntityCategory.Bullet or eEntityCategory.BulletAOE or eEntityCategory.BulletBounce => host.Add<EntityBullet>(),
        eEntityCategory.Effect or eEntityCategory.Obstacle or eEntityCategory.Gate => host.Add<EntityEffect>(),
        eEntityCategory.Affect => host.Add<EntityAffect>(),
        eEntityCategory.SummonAlly => host.Add<EntitySummonTower>(),
        eEntityCategory.EndPoint => host.Add<EntityEndPoint>(),
        eEntityCategory.Npc => host.Add<EntityNpc>(),
        eEntityCategory.Box or eEntityCategory.StaticMonster => host.Add<EntityBox>(),
        eEntityCategory.EmptyTower => host.Add<EntityEmptyTower>(),
        eEntityCategory.SimpleTower => host.Add<EntitySimpleTower>(),
        _ => host.Add<EntityPlayer>(),
    };

    public void SafeDeleteEntity(AttributeEntity attr)
    {
        if (mAllRender.Remove(attr.ID, out var view) && view.IsAlive())
            Leaving.Add(view);
    }

    /// <summary>The view of somebody on the field is found by his new id from now on.</summary>
    public void Rename(AttributeEntity attr, int id)
    {
        if (mAllRender.TryGetValue(attr.ID, out var view) && view.ComAttribute == attr && mAllRender.TryAdd(id, view))
            mAllRender.Remove(attr.ID);
    }

    public bool ContainKey(int id) => mAllRender.ContainsKey(id);
    public EntityBattle? SafeGetEntityBy(AttributeEntity attr) => mAllRender.GetValueOrDefault(attr.ID).OrNull();

    public EntityBattle? GetEntityBy(int Id)
    {
        if (!mAllRender.TryGetValue(Id, out var view))
            Logger.LogError($"error entity is null {Id}");
        return view.OrNull();
    }

    /// <summary>Null where the model has no such point, or where there is none.</summary>
    public SceneObject? GetPointTransform(eHangingPoint point, AttributeEntity attr) =>
        attr is AttributeAffect || attr.IsDeleteFun ? null : (SafeGetEntityBy(attr) as EntityAttacker)?.ComBattlePoint?[point];

    public Vector3 GetPoint(eHangingPoint point, AttributeEntity attr) => GetPointTransform(point, attr)?.Position ?? attr.PosCurrent;

    /// <summary>Flashes once in the colour that the entity has for that, and keeps the one that a buff wants.</summary>
    public void SetColorAutoRestore(AttributeEntity attr)
    {
        if (attr.ColorData is { } flash)
            SafeGetEntityBy(attr)?.Flash(flash);
    }

    /// <summary>Shows the colour of the last buff that has one, for as long as it works.</summary>
    public void ForceSetColor(AttributeEntity attr) =>
        SafeGetEntityBy(attr)?.ComAlterColor?.Show(attr.ColorForce);

    /// <summary>Keeps so many copies of an effect ready, at most a hundred.</summary>
    public static void AddEffectPool(string path, int count)
    {
        for (var i = 0; i < Math.Min(count, MostInPool); i++)
            ModelPoolMgr.Instance.Load(path, ResourceRefType.Effect, ModelPoolMgr.JustUnload);
    }

    /// <summary>Looks in every frame whether the battle has stopped or goes on.</summary>
    public void CheckStill(object? data)
    {
        FlyEffect.Instance.SetStill(BattleProxy.Instance.IsPause && BattleController.Instance.IsBattleRunning);     // at its end all arrives
        var still = (BattleProxy.Instance.IsPause, SkillMgr.IsSkillPause);
        if (still == mStill)
            return;

        mStill = still;
        foreach (var view in mAllRender.Values)
        {
            if (view.IsAlive())
                view.CheckStill();
        }
    }

    public void Clear()
    {
        foreach (var view in mAllRender.Values)
        {
            if (view.IsAlive())
                view.Delete();
        }

        mAllRender.Clear();
        Leaving.Clear();
    }
}
