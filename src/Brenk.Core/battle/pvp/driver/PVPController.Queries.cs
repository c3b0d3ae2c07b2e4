namespace Brenk;

// What the battle's screen asks about generals. Whoever is not there has nothing.
public sealed partial class PVPController
{
    readonly Dictionary<int, int> mStartSkillCounts = [];
    readonly HashSet<int> mStartSkills = [];

    Buff? GetExecutingBuff(int id, int index) =>
        DatasInstance.GetRole(id)?.GetBuff() is { } buffs && index >= 0 && index < buffs.ExcutingBuffList.Count ? buffs.ExcutingBuffList[index] : null;

    public int GetExecutingBuffCount(int id) => DatasInstance.GetRole(id)?.GetBuff()?.ExcutingBuffList.Count ?? 0;
    public int GetExecutingBuffId(int id, int index) => GetExecutingBuff(id, index)?.BuffConfigId ?? 0;

    public int GetExecutingBuffLeftTime(int id, int index) =>
        GetExecutingBuff(id, index) is { } buff ? buff.GetLeftTime(DatasInstance.GetRole(id)!.Now) : 0;

    public bool IsEntityBeKnocking(int id) => DatasInstance.GetRole(id)?.GetComp<PVPComKnock>() is { KnockFrames: > 0 };
    public bool IsEntityTurnSheep(int id) => DatasInstance.GetRole(id) is { SheepStateCount: > 0 };

    public float GetHpPercent(int side, int index) => DatasInstance.GetHpPercent((eBattleSide)side, index);
    public float GetCurHp(int side, int index) => DatasInstance.GetCurHp((eBattleSide)side, index);
    public float GetMaxHp(int side, int index) => DatasInstance.GetMaxHp((eBattleSide)side, index);
    public int GetRoleId(int side, int index) => DatasInstance.GetRoleIncludeDelay((eBattleSide)side, index)?.ID ?? 0;

    /// <summary>All of that side lie on the ground, and nobody gets up or comes in for them.</summary>
    public bool IsBeaten(int side)
    {
        foreach (var general in DatasInstance.GetGenerals((eBattleSide)side))
        {
            if (!general.IsDead || !general.BaseData.IsDelete)
                return false;
        }

        return DatasInstance.GetReserveCount((eBattleSide)side) == 0 && DatasInstance.HeroDelayList.Count == 0;
    }

    /// <summary>Where somebody stands.</summary>
    public Vector3 GetPlace(int id) => DatasInstance.Get(id)?.BaseData.Position ?? default;

    public int GetStartSkillEffectCount(int id) => mStartSkillCounts.GetValueOrDefault(id);

    /// <summary>Shows who has begun the battle with how many gifts of his friends.</summary>
    public void CaptureStartSkillEffect()
    {
        mStartSkillCounts.Clear();
        var effects = ConfigMgr.GetConfig<ConfigOther>().FindArray("PVPStartSkillEffect");
        Capture(DatasInstance.AttackGenerals, effects);
        Capture(DatasInstance.DefenseGenerals, effects);
        Facade.DispatchLuaView(ConstView.OnCaptureStartSkillEffect);
    }

    void Capture(SlotMap<PVPEntity> generals, List<object?>? effects)
    {
        foreach (var general in generals)
        {
            mStartSkills.Clear();
            foreach (var buff in general.GetBuff()?.ExcutingBuffList ?? [])
            {
                if (buff.SourceSkill is PVPSkillBase { SourceEntity: { } giver, Config.IsStartSkillWithEffect: 1 } skill && giver.Side == general.Side)
                    mStartSkills.Add(skill.SkillConfigId);
            }

            var count = mStartSkills.Count;
            mStartSkillCounts[general.ID] = count;
            if (count > 0 && count <= effects?.Count)
                CreateEffectOnEntityById(general, UtilObject.ToInt(effects[count - 1]), null);
        }
    }
}
