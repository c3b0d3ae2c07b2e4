namespace Brenk;

/// <summary>Lights and puts out the lights at the feet of towers, as it is told.</summary>
public sealed class ActiveSkillMgr : LogicController<ActiveSkillMgr>
{
    readonly Dictionary<AttributeEntity, ActiveSkillReadyFx> _dicFx = [];
    SceneObject? _root;

    SceneObject Root
    {
        get
        {
            if (_root.IsAlive())
                return _root;

            _root = new SceneObject(nameof(ActiveSkillMgr));
            UtilGameObject.AddPanelCanvas(_root);
            ViewMgr.Instance.AddTo3D(_root);
            return _root;
        }
    }

    public override void Init()
    {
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
        foreach (var fx in _dicFx.Values)
            fx.Dispose();
        _dicFx.Clear();
    }

    internal void AddFxItem(ActiveSkillReadyFx fx) => fx.Owner.SetParent(Root, keepWorld: true);

    void NotifyCreateSkill(int key, AttributeEntity entity)
    {
        NotifyDestroySkill(key, entity);
        _dicFx[entity] = UIPoolableFactory.Get<ActiveSkillReadyFx, ActiveSkillData>(new ActiveSkillData(entity.ID));
    }

    void NotifyDestroySkill(int key, AttributeEntity entity)
    {
        if (_dicFx.Remove(entity, out var fx))
            fx.Dispose();
    }

    void NotifyHideSkill(int key, AttributeEntity entity) => _dicFx.GetValueOrDefault(entity)?.SetActive(false);
    void NotifyRefresh(int key, AttributeEntity entity) => _dicFx.GetValueOrDefault(entity)?.RefreshView();
}
