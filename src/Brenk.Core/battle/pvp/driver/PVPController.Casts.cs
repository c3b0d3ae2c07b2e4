namespace Brenk;

// What the player does. Nothing happens at once: it goes into the record for the next frame.
public sealed partial class PVPController
{
    bool mIsInFrame;

    /// <summary>No active skill may be cast while the battle is paused.</summary>
    public bool IsNeedCheckGamePause { get; set; } = true;
    public void SetNeedCheckGamePauseToCastActiveSkill(bool value) => IsNeedCheckGamePause = value;

    /// <summary>An active skill is on its way or being shown; until it is over there is no other.</summary>
    public bool IsActiveSkilling { get; set; }

    public int GetEnergyBySide(int side) => side == (int)eBattleSide.Attack ? DatasInstance.EnergyForAtkSide : DatasInstance.EnergyForDefSide;
    public int GetEnergyForAtkSide() => DatasInstance.EnergyForAtkSide;
    public float GetEnergyRatio() => (float)DatasInstance.EnergyForAtkSide / PVPDatas.MaxEnergy;

    public float GetActiveSkillEnergyFrameRate(int side) => (eBattleSide)side switch
    {
        eBattleSide.Attack => DatasInstance.AtkEnergyTotalFrameRate,
        eBattleSide.Defense => DatasInstance.DefEnergyTotalFrameRate,
        _ => 1,
    };

    /// <summary>An event from a record.</summary>
    public void AddBattleEvent(int frame, int eventType, string arg) => DatasInstance.Record.AddBattleEvent(frame, eventType, arg);

    /// <summary>It happens at the beginning of the next frame. A battle that is watched takes everything from its record.</summary>
    public BattleEventUnit? CastEvent(ePVPBattleEvent e, string arg) =>
        DatasInstance.IsWatchMode ? null : DatasInstance.Record.AddBattleEvent(Now + 1, (int)e, arg);

    public void ExcuteEvent(BattleEventUnit unit, PVPDatas datas)
    {
        if (IsEnd)
            return;

        // One that came too late to be paid for before.
        if (unit is CastAtkActiveSkill { IsPaid: false } cast)
            Pay(cast);
        unit.Run(datas);
        Facade.DispatchLuaCtrl(ConstCtrl.PVPBattleEvent, datas.Now, unit);
    }

    /// <summary>By his place in the player's line-up.</summary>
    public bool IsCanCastActiveSkill(int index) => IsCanCastActiveSkill(DatasInstance.GetRoleIncludeDelay(eBattleSide.Attack, index));
    public bool IsCanCastActiveSkillByRoleId(int roleId) => IsCanCastActiveSkill(DatasInstance.Get(roleId));

    bool IsCanCastActiveSkill(PVPEntity? general) =>
        general != null && !PVPHalfPauseMgr.IsAnyHalfPausingNow() && !general.IsMoving &&
        GetUndeadCount(DatasInstance.GetOpponents(general)) > 0 &&
        !(IsNeedCheckGamePause && DatasInstance.IsPauseNow) &&
        general.SkillData?.ActiveSkill is { CurCDSeconds: <= 0 } skill && general.Hp > 0 && skill.IsCanCastByCheckState(general) &&
        CanPay(general, skill);

    /// <summary>Reserves pay nothing.</summary>
    bool CanPay(PVPEntity general, PVPSkillBase skill) => general is PVPEntityReserve || GetEnergyBySide((int)general.Side) >= skill.CastEnergyCost;

    public void CastHeroActiveSkill(int roleId)
    {
        if (IsActiveSkilling || IsEnd || DatasInstance.GetRole(roleId) is not { SkillData: { } skills } general)
            return;

        if (IsRender)
            PVPRenderCtrl.Instance.ShowFloatEffect(roleId);
        if (skills.ActiveSkill is { } skill && CanPay(general, skill) && CastEvent(ePVPBattleEvent.CastAtkActiveSkill, $"{roleId}") is { } cast)
        {
            IsActiveSkilling = true;
            if (!mIsInFrame)
                Pay((CastAtkActiveSkill)cast);
        }

        CastEvent(ePVPBattleEvent.ShowAtkSkillInfo, $"{roleId}");
    }

    /// <summary>A cast is paid for before its frame begins, so that a record that is played again has the same energy at any time.</summary>
    void PayForNextCasts()
    {
        if (!DatasInstance.Record.DictEvent.TryGetValue(Now + 1, out var events))
            return;

        // The scripts hear of each payment and may cast again.
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i] is CastAtkActiveSkill { IsPaid: false } cast)
                Pay(cast);
        }
    }

    void Pay(CastAtkActiveSkill cast)
    {
        cast.IsPaid = true;
        if (DatasInstance.GetRole(cast.Caster) is not { SkillData.ActiveSkill: { } skill } general)
            return;

        skill.SetNow(general);
        if (general is PVPEntityReserve)
            return;

        if (general.Side == eBattleSide.Attack)
            DatasInstance.UseEnergyForAtkSide(skill.CastEnergyCost);
        else
            DatasInstance.UseEnergyForDefSide(skill.CastEnergyCost);
    }
}
