namespace Brenk;

/// <summary>Runs the battle against guests. The scripts set it up, start it and say how it ends; between that, this plays it.</summary>
[Lua]
public sealed partial class BattleController : LogicController<BattleController>
{
    static BattleProxy Proxy => BattleProxy.Instance;
    static BattleDatas Datas => BattleProxy.Instance.Datas;

    public PVEBattleType Type { get; set; } = PVEBattleType.Normal;
    public bool IsBattleRunning { get; set; }

    /// <summary>All guests are to die soon.</summary>
    public bool needClearMonster { get; set; }

    public override void Init() => throw new NotImplementedException();
    public void StartBattle() => throw new NotImplementedException();
    public void EndBattle() => throw new NotImplementedException();
    public override void Clear() => throw new NotImplementedException();

    public void PauseBattle() => Proxy.IsPause = true;

    public void ResumeBattle()
    {
        Proxy.IsNpcDead = false;
        Proxy.IsPause = false;
    }

    /// <summary>One frame; the timers call it while the battle runs.</summary>
    public void Run(object? data) => throw new NotImplementedException();

    /// <summary>Another pass over all entities without a step of the clock.</summary>
    public void RunLogic() => throw new NotImplementedException();

    /// <summary>Lets those enter whose time has come.</summary>
    public void LogicAddEntity() => throw new NotImplementedException();

    /// <summary>Asks the scripts whether it is over.</summary>
    public void CheckEnd() => throw new NotImplementedException();

    /// <summary>Brings an entity into the battle now.</summary>
    public void AddEntity(AttributeEntity data) => throw new NotImplementedException();
    public void AddDelayEntity(AttributeEntity data) => Proxy.AddEntityAfter(data, data.DelayFrame);

    /// <summary>Takes an entity out of the battle now.</summary>
    public void DeleteEnity(AttributeEntity data) => throw new NotImplementedException();
    public void InitEntity(AttributeEntity entity) => entity.Skills?.Clear(entity, Datas);

    public void KillAllMonster() => throw new NotImplementedException();
    public int GetBrushMonsterNum() => throw new NotImplementedException();
    public int GetCurUndeadMonsterNum() => throw new NotImplementedException();

    public void SetShowBlackBlock(bool show) => Proxy.IsShowBlackBlock = show;
    public void SetIsGuaji(bool b) => Datas.IsGuaji = b;

    // Timers by the battle's clock.
    public int RunFrame(int frame, TimeHandler handler, object? data = null) => BattleModel.Instance.RunFrame(frame, handler, data);
    public int EveryFrame(int frame, TimeHandler handler, object? data = null) => BattleModel.Instance.EveryFrame(frame, handler, data);
    public BattleTimerInfo AddFrame(int frame, TimeHandler? handler, LuaFunction? func, int count, object? callbackData) =>
        BattleModel.Instance.AddFrame(frame, handler, func, count, callbackData);
    public void RemoveTimer(int id) => BattleModel.Instance.RemoveTimer(id);
}
