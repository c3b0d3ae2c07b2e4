namespace Brenk;

// One frame. Scripts that are asked for something in the middle of it may end the battle, clear it or begin another one.
// Battles are counted, so whoever goes on after such a question looks first whether it is still the same.
public sealed partial class BattleController
{
    /// <summary>All that lies and flies about shall go, although the battle is paused.</summary>
    bool mNeedClearBattleEffect;

    /// <summary>One frame; the timers call it while the battle runs.</summary>
    public void Run(object? data)
    {
        var battle = BattleModel.Instance.Battle;
        LogicDeleteEntity();
        if (Proxy.IsPause)
        {
            if (mNeedClearBattleEffect)
                ClearBattleEffectNoLogic();
            mNeedClearBattleEffect = false;
            return;
        }

        for (var i = 0; i < Datas.BattleSpeed && !Proxy.IsPause && BattleModel.Instance.Battle == battle; i++)
            Logic();

        Datas.CheckFocus();
        foreach (var list in Datas.Alllist)
            list.Render(Datas);
        Stage.Current.FrameDone();
    }

    void Logic()
    {
        Proxy.Execute();
        RunLogic();
    }

    /// <summary>Another pass over all entities without a step of the clock.</summary>
    public void RunLogic()
    {
        var battle = BattleModel.Instance.Battle;
        LogicAddEntity();
        foreach (var list in Datas.Alllist)
        {
            if (BattleModel.Instance.Battle != battle)
                return;
            list.Execute(Datas);
        }

        if (Proxy.IsAutoFight && BattleModel.Instance.Battle == battle)
            CheckAutoCastSkill();
        if (BattleModel.Instance.Battle == battle)
            BattleModel.Instance.Execute();
    }

    /// <summary>Lets those enter whose time has come.</summary>
    public void LogicAddEntity()
    {
        Datas.OtherQueue.CheckLogic(Proxy.Now);
        Datas.EnemyQueue.CheckLogic(Proxy.Now);

        if (needClearMonster)
            RunFrame(Proxy.KillAllMonsterAtFrame, _ => KillAllMonster());
        needClearMonster = false;
    }

    /// <summary>Brings an entity into the battle now, also one that was to come later.</summary>
    public void AddEntity(AttributeEntity data)
    {
        if (Datas.IsOnField(data))
            return;

        Datas.RemoveAddList(data);

        // The scripts are told of it, and may clear the battle.
        var life = data.Life;
        Proxy.AddEntity(data);
        if (data.IsDestory || data.Life != life)
            return;

        Stage.Current.Add(data);
        data.OnRenderInit();
    }

    public void AddDelayEntity(AttributeEntity data) => Proxy.AddEntityAfter(data, data.DelayFrame);

    /// <summary>Takes an entity out of the battle now.</summary>
    public void DeleteEnity(AttributeEntity data)
    {
        Proxy.DeleteList.Remove(data);
        Leave(data);
    }

    static void Leave(AttributeEntity data)
    {
        Proxy.DeleteEntity(data);
        data.Clear(Datas);
        data.IsDelete = true;
        Stage.Current.Remove(data);
    }

    void LogicDeleteEntity()
    {
        var hasGuestLeft = false;
        while (Proxy.DeleteList is [.., var last])
        {
            Proxy.DeleteList.RemoveAt(Proxy.DeleteList.Count - 1);
            hasGuestLeft |= last is AttributeEnemy;
            Leave(last);
        }

        if ((Proxy.CheckAllAttackDead(true) || hasGuestLeft) && !Proxy.IsGuaji())
            CheckEnd();
    }

    /// <summary>Asks the scripts whether it is over. Where an end of the lanes has a skill for its own end, that one comes first.</summary>
    public void CheckEnd()
    {
        if (IsBattleRunning && !(Datas.EndPointsMgr.IsHasDeadEndPoints && Datas.comWallHP.IsEnd()))
            Facade.DispatchLuaCtrl(ConstCtrl.BattleCheckEnd);
    }

    public void InitEntity(AttributeEntity entity) => entity.Skills?.Clear(entity, Datas);

    public void KillAllMonster()
    {
        var attacks = Datas.Attacks;
        for (var i = 0; i < attacks.Count; i++)
        {
            if (attacks.GetIndex(i) is AttributeEnemy enemy)
                enemy.GiveUp(null);
        }
    }

    public int GetBrushMonsterNum() => GetCurUndeadMonsterNum() + Datas.EnemyQueue.Count;

    public int GetCurUndeadMonsterNum()
    {
        var count = 0;
        for (var i = 0; i < Datas.Attacks.Count; i++)
            count += Datas.Attacks.GetIndex(i) is AttributeEnemy { IsStateDead: false } ? 1 : 0;
        return count;
    }
}
