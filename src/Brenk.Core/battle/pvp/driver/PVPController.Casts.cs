namespace Brenk;

// What players, and those who play by themselves, do.
public sealed partial class PVPController
{
    /// <summary>It happens at the beginning of the next frame.</summary>
    public BattleEventUnit? CastEvent(ePVPBattleEvent e, string arg) => DatasInstance.Record.AddBattleEvent(Now + 1, (int)e, arg);

    public void ExcuteEvent(BattleEventUnit unit, PVPDatas datas)
    {
        if (IsEnd)
            return;

        unit.Run(datas);
        Facade.DispatchLuaCtrl(ConstCtrl.PVPBattleEvent, datas.Now, unit);
    }

    void CheckAutoCastSkill() { }

    public void CastHeroActiveSkill(int roleId) { }
    public void CastArtifactSkill() { }
    public void CastArtifactSkill(int side) { }
    public void CastElfSkill(int side, int skillID, Vector3 pos) { }
}
