/*
 * Casts the artifact and elf skills, for the player and for sides that play by themselves. An
 * artifact skill takes two steps: PlanArtifactSkill puts an event into the record for the next
 * frame, and when that event runs, CastArtifactSkill(int) does the cast. Elf skills are handed to
 * the elf itself. The automatic checks plan or cast for one side at most in a call, the attacking
 * side first.
 */
namespace Brenk;

// What is cast from outside the field: the great skill of a side, and its elf's.
public sealed partial class PVPController
{
    /// <summary>
    /// Null if the side has none; the getters below then answer 0 or false.
    /// </summary>
    PVPArtifactSkill? MyArtifact => DatasInstance.GetArtifactSkill(eBattleSide.Attack);

    public int GetArtifactSkillId() => MyArtifact?.GetSkillId() ?? 0;
    public int GetArtifactSkillCDFrame() => MyArtifact?.GetCD() ?? 0;
    public int GetArtifactSkillMaxCD() => MyArtifact?.GetMaxCD() ?? 0;
    public bool IsCasted() => MyArtifact is { mIsCasted: true };
    public float GetElfCD(int side, int skillID) => DatasInstance.GetElf((eBattleSide)side)?.GetCD(skillID) ?? 0;

    /// <summary>The player wants it. While it can't be cast, nobody is told of it.</summary>
    public void CastArtifactSkill()
    {
        if (!PVPHalfPauseMgr.IsAnyHalfPausingNow() && IsArtifactReady(eBattleSide.Attack))
            PlanArtifactSkill(eBattleSide.Attack);
    }

    bool IsArtifactReady(eBattleSide side) => DatasInstance.GetArtifactSkill(side)?.IsCanCast(DatasInstance) == true;

    void PlanArtifactSkill(eBattleSide side)
    {
        // The view hears of it now, a frame before the cast.
        if (IsRender)
            Facade.DispatchLuaView(ConstView.OnPVPCastArtifactSkill, (int)side);
        CastEvent(ePVPBattleEvent.CastArtifactSkill, $"{(int)side}");
    }

    /// <summary>Its frame has come.</summary>
    public void CastArtifactSkill(int side)
    {
        if (DatasInstance.GetArtifactSkill((eBattleSide)side) is not { } artifact)
            return;

        UtilBattle.Debug($"【Artifact】 frame {Now} side {side} GetArtifactSkill {artifact.GetSkillId()}");
        artifact.Cast(DatasInstance);
    }

    /// <summary>The player has aimed.</summary>
    public void CastElfSkill(int side, int skillID, Vector3 pos)
    {
        // A place without a target is turned down here, before the elf is asked to cast.
        if (DatasInstance.GetElf((eBattleSide)side) is { } elf && elf.HasTargetAtPos(skillID, pos, DatasInstance))
            elf.CastSkill(skillID, pos);
        else
            Logger.LogInfo("no target");
    }

    /// <summary>
    /// True means that a cast was planned, and CheckAutoCastSkill then leaves the elves out for
    /// this frame.
    /// </summary>
    bool CheckAutoCastArtifactSkill(bool isCheckSelf)
    {
        if (PVPHalfPauseMgr.IsAnyHalfPausingNow())
            return false;

        if (isCheckSelf && IsArtifactReady(eBattleSide.Attack))
            PlanArtifactSkill(eBattleSide.Attack);
        else if (IsArtifactReady(eBattleSide.Defense))
            PlanArtifactSkill(eBattleSide.Defense);
        else
            return false;
        return true;
    }

    void CheckAutoCastElfSkill(bool isCheckSelf)
    {
        if (PVPHalfPauseMgr.IsAnyHalfPausingNow())
            return;

        // An own elf that is ready goes first, and the other side's has to wait for a later call.
        if (isCheckSelf && DatasInstance.GetElf(eBattleSide.Attack) is { } mine && mine.IsCanCastAnySkill())
            mine.CastSkillAuto(DatasInstance);
        else if (DatasInstance.GetElf(eBattleSide.Defense) is { } other && other.IsCanCastAnySkill())
            other.CastSkillAuto(DatasInstance);
    }
}
