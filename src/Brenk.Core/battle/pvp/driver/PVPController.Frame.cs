namespace Brenk;

// One frame.
public sealed partial class PVPController
{
    /// <summary>One frame of the engine; the timers call it while the battle runs.</summary>
    void Update(object? data)
    {
        var battle = BattleModel.Instance.Battle;
        var steps = Now < DatasInstance.JumpFrame ? JumpSpeed : BattleModel.Instance.BattleSpeed;
        try
        {
            for (var i = 0; i < steps && BattleModel.Instance.Battle == battle; i++)
                UpdateState();
            PVPRenderCtrl.Instance.UpdateRender(DatasInstance);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }

    public void UpdateState()
    {
        switch (DatasInstance.Status)
        {
            case BattleStatus.BattleRunning:
                UpdateLogic();
                CheckIsEnd();
                break;
            case BattleStatus.BattleEnd:
                if (--DatasInstance.EndTime > 0)
                    UpdateLogic();
                else
                    DatasInstance.Status = BattleStatus.BattleShowResult;
                break;
            case BattleStatus.BattleShowResult:
                ShowResult();
                break;
        }
    }

    void UpdateLogic()
    {
        if (DatasInstance.IsPauseNow)
            return;

        DatasInstance.UpdateLogic(DatasInstance);
        if (DatasInstance.FinalAttackAtkEntity == null)
            CheckAutoCastSkill();
        CheckAddDelayLogic();
        CheckDeleteLogic(IsRender);
        BattleModel.Instance.Execute();
    }

    void CheckAddDelayLogic()
    {
        DatasInstance.HeroDelayList.CheckLogic(Now);
        DatasInstance.OtherDelayList.CheckLogic(Now);
    }

    bool HandleAddHero(AttributeBase entity, int now) => now >= entity.AppearFrame && Enter((PVPEntity)entity);
    bool HandleAddOther(AttributeBase entity, int now) => (((PVPEntity)entity).Source?.Now ?? now) >= entity.AppearFrame && Enter((PVPEntity)entity);

    bool Enter(PVPEntity entity)
    {
        DatasInstance.AddEntity(entity);
        if (IsRender)
            PVPRenderCtrl.Instance.Add(entity, DatasInstance);
        return true;
    }

    void CheckDeleteLogic(bool isRender)
    {
        var count = DatasInstance.DeleteList.Count;
        for (var i = 0; i < count && i < DatasInstance.DeleteList.Count; i++)
        {
            var entity = DatasInstance.DeleteList[i];
            if (entity is PVPEntityRole role)
                OnHeroDead(role, isRender);
            entity.Clear(DatasInstance);
            DeleteEntity(entity, false);
        }

        DatasInstance.DeleteList.Clear();
    }

    public void OnHeroDead(PVPEntityRole entity, bool needRenderer) { }

    public void DeleteEntity(PVPEntity entity, bool isRender)
    {
        entity.OnGotDelete();
        PVPRenderCtrl.Instance.Remove(entity);
        DatasInstance.RemoveEntity(entity);
        if (entity is not PVPEntityRole)
            BattleFactory.Dispose(entity);
    }

    bool CheckIsEnd()
    {
        var datas = DatasInstance;
        datas.Result = eBattleResult.Null;
        if (datas.RemainingBattleFrame < 1)
            datas.Result = datas.GetRealPartnerCount(eBattleSide.Defense, true) < 1 ? eBattleResult.Win : eBattleResult.Fail;
        else if (datas.HeroDelayList.Count > 0)
            return false;
        else if (datas.IsAllAttackSideDead)
            datas.Result = eBattleResult.Fail;
        else if (datas.IsAllDefenseSideDead)
            datas.Result = eBattleResult.Win;
        else
            return false;

        datas.Status = BattleStatus.BattleEnd;
        return true;
    }

    void ShowResult()
    {
        PVPRenderCtrl.Instance.SetTimeScale(1);
        PVPRenderCtrl.Instance.ClearCamRes();
        DatasInstance.Status = BattleStatus.None;
        Facade.DispatchLuaCtrl(ConstCtrl.PVPBattleEnd, (int)DatasInstance.Result);
        EndClear();
    }

    /// <summary>Whether his death decides it.</summary>
    public bool CheckIsLastDead(PVPEntity attack, PVPEntity defenseDead) => false;
}
