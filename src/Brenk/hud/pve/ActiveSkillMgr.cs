/*
 * Keeps one light per entity in a dictionary and works it through four battle commands: create,
 * destroy, hide and refresh. Init subscribes the handlers; Clear unsubscribes them and disposes
 * what is still lit. A new light comes back through AddFxItem when its body is set up, to hang
 * under a root that is built on first use.
 */
namespace Brenk;

/// <summary>Lights and puts out the lights at the feet of towers, as it is told.</summary>
public sealed class ActiveSkillMgr : LogicController<ActiveSkillMgr>
{
    readonly Dictionary<AttributeEntity, ActiveSkillReadyFx> mDicFx = [];
    SceneObject? mRoot;

    SceneObject Root
    {
        // Builds a new root whenever the old one is no longer alive, so go through this property
        // and not through mRoot.
        get
        {
            if (mRoot.IsAlive())
                return mRoot;

            mRoot = new SceneObject(nameof(ActiveSkillMgr));
            UtilGameObject.AddPanelCanvas(mRoot);
            ViewMgr.Instance.AddTo3D(mRoot);
            return mRoot;
        }
    }

    public override void Init()
    {
        // Clearing first keeps a second Init from registering the handlers twice.
        Clear();
        RegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillCreate, NotifyCreateSkill);
        RegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillDestroy, NotifyDestroySkill);
        RegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillHide, NotifyHideSkill);
        RegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillRefresh, NotifyRefresh);
    }

    public override void Clear()
    {
        UnRegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillCreate, NotifyCreateSkill);
        UnRegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillDestroy, NotifyDestroySkill);
        UnRegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillHide, NotifyHideSkill);
        UnRegisterCommand<AttributeEntity>(ConstCtrl.BattleActiveSkillRefresh, NotifyRefresh);
        foreach (var fx in mDicFx.Values)
            fx.Dispose();
        mDicFx.Clear();
    }

    internal void AddFxItem(ActiveSkillReadyFx fx) => fx.Owner.SetParent(Root, keepWorld: true);

    void NotifyCreateSkill(int key, AttributeEntity entity)
    {
        // Without this the old light would stay lit with no entry left to reach it.
        NotifyDestroySkill(key, entity);
        mDicFx[entity] = UIPoolableFactory.Get<ActiveSkillReadyFx, ActiveSkillData>(new ActiveSkillData(entity.ID));
    }

    void NotifyDestroySkill(int key, AttributeEntity entity)
    {
        if (mDicFx.Remove(entity, out var fx))
            fx.Dispose();
    }

    /// <summary>
    /// The hidden light keeps its entry. A later refresh does not show it again, for it leaves the
    /// light's own flag alone.
    /// </summary>
    void NotifyHideSkill(int key, AttributeEntity entity) => mDicFx.GetValueOrDefault(entity)?.SetActive(false);
    void NotifyRefresh(int key, AttributeEntity entity) => mDicFx.GetValueOrDefault(entity)?.RefreshView();
}
