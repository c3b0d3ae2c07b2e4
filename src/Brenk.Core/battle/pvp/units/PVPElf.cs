namespace Brenk;

/// <summary>Helps one side. Its skills are aimed at a place.</summary>
public sealed class PVPElf : PVPVirtualEntity
{
    readonly List<int> mSeen = [];

    /// <summary>It is there at once.</summary>
    public void SetPos(Vector3 position)
    {
        BaseData.TargetPosition = position;
        BaseData.InitPos(position);
    }

    public PVPSkillBase? GetSkill(int skillID) => SkillData?.GetSkillById(skillID);
    public float GetCD(int skillID) => GetSkill(skillID) is { } skill ? skill.PercentCD(skill.SourceEntity ?? this) : 0;

    public bool IsCanCastAnySkill()
    {
        foreach (var skills in SkillData!.AllSkills.Values)
        {
            foreach (var skill in skills)
            {
                if (skill.IsCanCast(this, true))
                    return true;
            }
        }

        return false;
    }

    public bool HasTargetAtPos(int skillID, Vector3 position, PVPDatas datas)
    {
        if (GetSkill(skillID) is not { } skill || !skill.IsCanCast(this, true))
            return false;

        using var glance = new Glance(this, datas);
        return Look(skill, position, datas);
    }

    /// <summary>For whoever aims: the ids of those whom the skill would meet there. Good until the next question.</summary>
    public List<int> GetTargetsAt(int skillID, Vector3 position, PVPDatas datas)
    {
        mSeen.Clear();
        if (GetSkill(skillID) is not { } skill)
            return mSeen;

        using var glance = new Glance(this, datas);
        Look(skill, position, datas);
        return mSeen;
    }

    /// <summary>Whom the skill would meet there.</summary>
    bool Look(PVPSkillBase skill, Vector3 position, PVPDatas datas)
    {
        SetPos(position);
        TargetData!.SetRange(eRangeType.Circle, skill.AttackRange, skill.AttackRange);
        PVPSkillMgr.SelectTargetsByCastSkill(mSeen, skill.GetTargetID(this), this, datas);
        return mSeen.Count > 0;
    }

    /// <summary>Puts it down for the next frame.</summary>
    public void CastSkill(int skillID, Vector3 position)
    {
        var argument = CastElfSkill.Write(Side, skillID, position);
        PVPController.Instance.CastEvent(ePVPBattleEvent.CastElfSkill, argument);
        if (PVPController.IsRender)
            Facade.DispatchLuaView(ConstView.OnPVPCastElfSkill, ID, skillID, argument);
    }

    /// <summary>The cast itself, if it can.</summary>
    public void TryCastSkill(int skillID, PVPDatas datas)
    {
        if (GetSkill(skillID) is { } skill && skill.IsCanCast(this, true))
            CastWithFocus(skill, datas);
    }

    /// <summary>Aims at somebody by chance. True: it will cast.</summary>
    public bool CastSkillAuto(PVPDatas datas)
    {
        foreach (var skills in SkillData!.AllSkills.Values)
        {
            foreach (var skill in skills)
            {
                if (!skill.IsCanCast(this, true) || FindPlace(skill, datas) is not { } place)
                    continue;

                CastSkill(skill.SkillConfigId, place);
                return true;
            }
        }

        return false;
    }

    Vector3? FindPlace(PVPSkillBase skill, PVPDatas datas)
    {
        using var glance = new Glance(this, datas);
        var isOwnSide = (skill.Config?.ElfSkillTargetSide ?? 0) == 0;
        var side = isOwnSide == (Side == eBattleSide.Attack) ? eBattleSide.Attack : eBattleSide.Defense;
        if (PVPController.Instance.GetRandomPosBySide(side) is not { } somebody || !Look(skill, somebody, datas))
            return null;

        return datas.Get(mSeen[0])?.BaseData.Position ?? default;
    }

    /// <summary>To look is not yet to act: afterwards the dice and the elf are as before, since nobody looks in a battle that is played again.</summary>
    readonly struct Glance : IDisposable
    {
        readonly PVPElf mElf;
        readonly Vector3 mPlace;
        readonly (int General, int Damage) mCursors = PVPRndUtil.Cursors;

        public Glance(PVPElf elf, PVPDatas datas)
        {
            (mElf, mPlace) = (elf, elf.BaseData.Position);
            PVPRndUtil.InitSeed((datas.Seed + datas.Now) % PVPRnd.Count);
        }

        public void Dispose()
        {
            mElf.SetPos(mPlace);
            PVPRndUtil.Cursors = mCursors;
        }
    }
}
