namespace Brenk;

/// <summary>The views of the contest, by the ids of their entities.</summary>
public sealed class PVPRenders
{
    readonly Dictionary<int, PVPRenderBase> mDatas = [];
    bool mIsPause;

    public int Count => mDatas.Count;

    public PVPRenderBase? Get(int id) => mDatas.GetValueOrDefault(id);
    public PVPRenderPlayer? GetGeneral(int id) => Get(id) as PVPRenderPlayer;

    public void Add(PVPEntity entity)
    {
        Remove(entity);
        var holder = SceneRoot.Instance.GetRoot(entity.Category == eEntityCategory.Effect ? RootTag.Effect : RootTag.Entity);
        var view = mDatas[entity.ID] = Make(new SceneObject($"{entity.ID}", holder), entity.Category);
        view.Bind(entity);
    }

    static PVPRenderBase Make(SceneObject host, eEntityCategory category) => category switch
    {
        eEntityCategory.Generals => host.Add<PVPRenderPlayer>(),
        eEntityCategory.Bullet => host.Add<PVPRenderBullet>(),
        eEntityCategory.BulletUseRenderBase => host.Add<PVPRenderMissileBullet>(),
        eEntityCategory.StickyBullet => host.Add<PVPRenderStickyBullet>(),
        eEntityCategory.HitBomb => host.Add<PVPRenderHitBomb>(),
        eEntityCategory.Effect => host.Add<PVPRenderEffect>(),
        _ => host.Add<PVPRenderBase>(),
    };

    public void Remove(PVPEntity entity)
    {
        if (mDatas.Remove(entity.ID, out var view) && view.IsAlive())
            view.Delete();
    }

    /// <summary>One that fails must not take the picture from the others.</summary>
    public void OnUpdate(PVPEntity entity)
    {
        if (Get(entity.ID) is { } view && !entity.IsDeleteFun)
            Shown.Try(view, static view => view.OnUpdate());
    }

    /// <summary>A point of a general's model; null where it has none.</summary>
    public SceneObject? GetPointTrans(int id, int point) => GetGeneral(id)?.ComBattlePoint?[(eHangingPoint)point];
    public Vector3? GetPoint(int id, int point) => GetPointTrans(id, point)?.Position;

    /// <summary>Lets all of them stand still, whatever the battle does.</summary>
    public void PauseAllRender(bool isPause) => mIsPause = isPause;

    /// <summary>Each looks whether it stands still and stands out. The battle may be paused, so this does not wait for its frames.</summary>
    public void CheckPause()
    {
        foreach (var view in mDatas.Values)
            Shown.Try((view, mIsPause), static all => all.view.CheckPause(all.mIsPause));
    }

    /// <summary>Only generals stay.</summary>
    public void ClearOthers() => mDatas.Values.Where(view => view is not PVPRenderPlayer).ToList().ForEach(view => Remove(view.ComData));

    public void Clear()
    {
        mIsPause = false;
        foreach (var view in mDatas.Values)
        {
            if (view.IsAlive())
                Shown.Try(view, static view => view.Delete());
        }

        mDatas.Clear();
    }
}
