namespace Brenk;

// One frame.
public sealed partial class PVPController
{
    const int JumpSpeed = 30;

    /// <summary>One frame of the engine; the timers call it while the battle runs.</summary>
    void Update(object? data)
    {
        var battle = BattleModel.Instance.Battle;
        var steps = Now < DatasInstance.JumpFrame ? JumpSpeed : BattleModel.Instance.BattleSpeed;
        for (var i = 0; i < steps && BattleModel.Instance.Battle == battle; i++)
            Step();
        PVPRenderCtrl.Instance.UpdateRender(DatasInstance);
    }

    /// <summary>What fails in one step does not stop the battle, watched or skipped.</summary>
    void Step()
    {
        try
        {
            UpdateState();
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
                if (DatasInstance.Status == BattleStatus.BattleRunning)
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

        UtilBattle.Debug($"[updatelogic] frame {Now} DatasInstance.RemainingBattleFrame  {DatasInstance.RemainingBattleFrame}");
        NoteHash();
        if (!IsRender)
            ForgetTips();

        // Whatever the scripts are told of may lead them to end this battle, or to begin another.
        var battle = BattleModel.Instance.Battle;
        mIsInFrame = true;
        try
        {
            DatasInstance.UpdateLogic(DatasInstance);
            if (BattleModel.Instance.Battle == battle && !IsDecided())
                CheckAutoCastSkill();
            if (BattleModel.Instance.Battle == battle)
                CheckAddDelayLogic();
            if (BattleModel.Instance.Battle == battle)
                CheckDeleteLogic(IsRender);
        }
        finally
        {
            // Half pauses end by these.
            mIsInFrame = false;
            if (BattleModel.Instance.Battle == battle)
            {
                BattleModel.Instance.Execute();
                PayForNextCasts();
            }
        }
    }

    /// <summary>The last blow has been struck, unless somebody stands again where all had fallen.</summary>
    bool IsDecided()
    {
        if (DatasInstance.FinalAttackAtkEntity != null && GetUndeadCount(DatasInstance.AttackGenerals) > 0 && GetUndeadCount(DatasInstance.DefenseGenerals) > 0)
            DatasInstance.ClearFinalDamage();
        return DatasInstance.FinalAttackAtkEntity != null;
    }

    void CheckAddDelayLogic()
    {
        DatasInstance.HeroDelayList.CheckLogic(Now);
        DatasInstance.OtherDelayList.CheckLogic(Now);
    }

    bool HandleAddHero(AttributeBase entity, int now) => now >= entity.AppearFrame && Enter((PVPEntity)entity);

    bool HandleAddOther(AttributeBase entity, int now)
    {
        var other = (PVPEntity)entity;
        if ((other.Source?.Now ?? now) >= entity.AppearFrame)
            return Enter(other);
        if (other is not PVPEntityBullet { Owner.IsDead: true, SouceSkill.OutlivesOwner: false })
            return false;

        // He has fallen before he could send it.
        DeleteEntity(other, false);
        return true;
    }

    bool Enter(PVPEntity entity)
    {
        DatasInstance.AddEntity(entity);
        if (IsRender)
            PVPRenderCtrl.Instance.Add(entity, DatasInstance);
        return true;
    }

    void CheckDeleteLogic(bool isRender)
    {
        var battle = BattleModel.Instance.Battle;
        var list = DatasInstance.DeleteList;
        var count = list.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                Leave(list[i], isRender);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
                if (BattleModel.Instance.Battle == battle)
                    DatasInstance.RemoveEntity(list[i]);
            }

            if (BattleModel.Instance.Battle != battle)
                return;
        }

        list.Clear();
    }

    void Leave(PVPEntity entity, bool isRender)
    {
        if (entity is PVPEntityRole role)
        {
            var battle = BattleModel.Instance.Battle;
            OnHeroDead(role, isRender);
            if (BattleModel.Instance.Battle != battle)
                return;

            if (role.IsCanReborn)
                DatasInstance.DeadRoleList.Add(role);

            // For an image or a reserve nobody comes in, unless his side would have nobody left.
            if (role.IsCanReborn || DatasInstance.GetGenerals(role.Side).Count <= 1)
                CheckReserveRoleBySide(role.Side);
        }

        entity.Clear(DatasInstance);
        DeleteEntity(entity, false);
    }

    public void OnHeroDead(PVPEntityRole entity, bool needRenderer)
    {
        Facade.DispatchLuaCtrl(ConstCtrl.PVPHeroDie, (int)entity.Side, (entity.StationItem?.Order ?? 0) + 1);

        // Whom his death has brought in comes in the same frame.
        CheckAddDelayLogic();
    }

    public void DeleteEntity(PVPEntity entity, bool isRender)
    {
        entity.OnGotDelete();
        PVPRenderCtrl.Instance.Remove(entity);
        DatasInstance.RemoveEntity(entity);

        // A general may rise again.
        if (entity is not PVPEntityRole)
            BattleFactory.Dispose(entity);
    }

    bool CheckIsEnd()
    {
        var datas = DatasInstance;
        datas.Result = eBattleResult.Null;
        if (datas.RemainingBattleFrame < 1)
            datas.Result = HasDefender() ? eBattleResult.Fail : eBattleResult.Win;
        else if (datas.HeroDelayList.Count > 0)
            return false;
        else if (datas.IsAllAttackSideDead)
            datas.Result = eBattleResult.Fail;
        else if (datas.IsAllDefenseSideDead)
            datas.Result = eBattleResult.Win;
        else
            return WarnOfLastOne();

        datas.Status = BattleStatus.BattleEnd;
        return true;
    }

    /// <summary>Images and reserves do not count, nor does whoever has fallen and still lies there.</summary>
    bool HasDefender()
    {
        foreach (var general in DatasInstance.DefenseGenerals)
        {
            if (!general.IsDead && general is not (PVPEntityClone or PVPEntityReserve))
                return true;
        }

        return false;
    }

    bool WarnOfLastOne()
    {
        if (IsRender && DatasInstance.FinalAttackAtkEntity == null && DatasInstance.GetRealPartnerCount(eBattleSide.Attack, true) == 1)
            PVPRenderCtrl.Instance.ShowRedUIItem();
        return false;
    }

    void ShowResult()
    {
        PVPRenderCtrl.Instance.SetTimeScale(1);
        PVPRenderCtrl.Instance.ClearCamRes();
        Log(WriteEnd, eLogType.End);
        DatasInstance.Status = BattleStatus.None;

        // The scripts may begin the next battle at once.
        var battle = BattleModel.Instance.Battle;
        Facade.DispatchLuaCtrl(ConstCtrl.PVPBattleEnd, (int)DatasInstance.Result);
        if (BattleModel.Instance.Battle != battle)
            return;

        EndClear();
        PVPRenderCtrl.Instance.End(DatasInstance);
    }

    public int GetUndeadCount(SlotMap<PVPEntity> generals)
    {
        var count = 0;
        foreach (var general in generals)
            count += general.Hp > 0 ? 1 : 0;
        return count;
    }

    public int GetReserveCount(eBattleSide side) => DatasInstance.GetReserveCount(side);

    /// <summary>Whether his death decides it. Then nobody casts by himself any more.</summary>
    public bool CheckIsLastDead(PVPEntity attack, PVPEntity defenseDead)
    {
        if (DatasInstance.HasFighter(defenseDead.Side) || !DatasInstance.GetGenerals(defenseDead.Side).ContainsKey(defenseDead.ID))
            return false;

        if (DatasInstance.FinalAttackAtkEntity == null)
            DatasInstance.RecordFinalDamage(attack);
        return true;
    }
}
