namespace Brenk;

/// <summary>Runs the battle against guests. The scripts set it up, start it and say how it ends; between that, this plays it.</summary>
[Lua]
public sealed partial class BattleController : LogicController<BattleController>
{
    static BattleProxy Proxy => BattleProxy.Instance;
    static BattleDatas Datas => BattleProxy.Instance.Datas;

    public BattleController()
    {
        RegisterCommand(ConstCtrl.BattlePause, _ => PauseBattle());
        RegisterCommand(ConstCtrl.BattleResume, _ => ResumeBattle());
        RegisterCommand(ConstCtrl.BattleEndBattle, _ => EndBattle());
        RegisterCommand<AttributeBase>(ConstCtrl.BattleDamage, (_, entity) => PVEDamageUtil.Damage((AttributeEntity)entity, Datas));
        RegisterCommand<AttributeEntity>(ConstCtrl.ShowActiveSkillRange, (_, entity) => OnSelectRange(entity));

        RegisterCommand<AttributeEntity>(ConstCtrl.BattleCastActiveSkillFromLua, (_, entity) =>
        {
            if (entity is AttributeTower tower && tower.IsActiveSkillValidNow() && !AutoCast(tower, tower.CurActiveSkill?.AttackTarget))
                tower.CheckNoTargetTip();
        });

        var record = Proxy.DamageRecord;
        RegisterCommand<PVESkill>(ConstCtrl.SkillCastEvent, (_, skill) => record.AddSkillCastRecord(skill));
        RegisterCommand<int>(ConstCtrl.MonsterDeadEvent, (_, monsterId) => record.AddKillMonsterRecord(monsterId));
        RegisterCommand<PVEMonsterDeadInfo>(ConstCtrl.MonsterDeadBySkillIdEvent, (_, info) => record.AddMonsterDeadSkillIdRecord(info));
        RegisterCommand<int>(ConstCtrl.MonsterSkillInterrupt, (_, skillId) => record.AddMonsterSkillInterrupt(skillId));

        Datas.OtherQueue.Callback = HandleAddOther;
        Datas.EnemyQueue.Callback = HandleAddEmeny;
        Datas.OtherQueue.Failed = Datas.EnemyQueue.Failed = entity => DeleteEnity((AttributeEntity)entity);
    }

    public PVEBattleType Type { get; set; } = PVEBattleType.Normal;
    public bool IsBattleRunning { get; set; }

    /// <summary>All guests are to die soon.</summary>
    public bool needClearMonster { get; set; }

    /// <summary>When the towers were last looked through for one that may cast by itself.</summary>
    public int LastCheckAutoSkillFrame { get; set; }

    public override void Init() => Stage.Current.Prepare();

    public void StartBattle()
    {
        BattleModel.Instance.SetBattleType(BattleType.PVE);
        ConstApp.SetFps(ConstApp.BattleFrame);
        Proxy.IsNpcDead = false;
        Proxy.IsNpcArrive = false;
        Proxy.NpcHealth = 1;

        ClearTimer();
        Proxy.Timer = Gamer.Get<CompTimer>()!.EveryFrame(1, Run);
        Stage.Current.Running(true);
        IsBattleRunning = true;
        mNeedClearBattleEffect = false;
        SkillMgr.IsSkillPause = false;
        LastCheckAutoSkillFrame = 0;

        Proxy.DamageRecord.ClearHeroSkillRecord();
        Proxy.DamageRecord.ClearMonsterDeadSkillIdRecord();
    }

    /// <summary>Nothing moves any more, but everybody stays until <see cref="Clear"/>.</summary>
    public void EndBattle()
    {
        // Whatever had paused it goes on first, and must not wake it again.
        Stage.Current.Running(false);
        Proxy.ForcePause();
        ClearTimer();
        IsBattleRunning = false;
        mNeedClearBattleEffect = false;
    }

    static void ClearTimer()
    {
        if (Proxy.Timer != BattleProxy.None)
            Gamer.Get<CompTimer>()?.RemoveFrame(Proxy.Timer);
        Proxy.Timer = BattleProxy.None;
        BattleModel.Instance.NextBattle();
    }

    public override void Clear()
    {
        EndBattle();
        ClearRealTimers();
        SetSkillPause(false);
        needClearMonster = false;
        Stage.Current.Clear();
        Proxy.Clear();
        BattleModel.Instance.Clear();
        Proxy.ClearPause();
    }

    public void PauseBattle() => Proxy.IsPause = true;

    public void ResumeBattle()
    {
        Proxy.IsNpcDead = false;
        Proxy.IsPause = false;
    }

    /// <summary>The player has read what was said in the cut scene.</summary>
    public void CutScene1DramaCallBack() => Stage.Current.DramaOver();

    public void SetShowBlackBlock(bool show) => Proxy.IsShowBlackBlock = show;
    public void SetIsGuaji(bool b) => Datas.IsGuaji = b;

    /// <summary>Sends a command about an entity, if there is one of this id.</summary>
    public void CommandAttr(int key, int id)
    {
        if (Datas.GetEntity(id) is { } entity)
            Facade.CtrlChannel.AnnounceCSAndLua(key, entity);
    }
}
