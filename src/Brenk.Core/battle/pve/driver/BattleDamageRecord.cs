namespace Brenk;

/// <summary>What has happened in a battle, for the screens after it.</summary>
[Lua]
public sealed partial class BattleDamageRecord
{
    readonly Dictionary<int, int> mDamage = [];
    readonly Counter mSkillTypeCasted = new();
    readonly Counter mMonsterKillCount = new();
    readonly Counter mSkillIdInterrupt = new();

    /// <summary>For each skill its victims.</summary>
    readonly Counters mSkillIdMonsterIdAmount = new();

    /// <summary>By all towers.</summary>
    public int TotalDamage { get; set; }

    public void AddRecord(int attackId, int damage)
    {
        if (BattleProxy.Instance.Datas.Towers.TryGet(attackId) is not { UniqueId: not 0 } tower)
            return;

        mDamage[tower.UniqueId] = Add(GetDamageByUniqueId(tower.UniqueId), damage);
        TotalDamage = Add(TotalDamage, damage);
    }

    // Battles that go on for hours deal more than an int holds.
    static int Add(int sum, int damage) => (int)Math.Clamp((long)sum + damage, int.MinValue, int.MaxValue);

    public int GetDamageByUniqueId(int id) => mDamage.GetValueOrDefault(id);

    public void AddSkillCastRecord(PVESkill skill)
    {
        if (skill.OwnerTower is not { } tower)
            return;

        mSkillTypeCasted.Add((int)skill.SkillType);
        AddHeroSkillRecord(tower.ConfigId, skill.SkillConfigId);
    }

    public void AddHeroSkillRecord(int heroId, int skillId) => HeroCasts.All.Add(heroId, skillId);
    public void AddKillMonsterRecord(int monsterId) => mMonsterKillCount.Add(monsterId);
    public void AddMonsterDeadSkillIdRecord(PVEMonsterDeadInfo info) => mSkillIdMonsterIdAmount.Add(info.skillId, info.monsterConfigId);
    public void AddMonsterSkillInterrupt(int skillId) => mSkillIdInterrupt.Add(skillId);

    /// <summary>What the heroes have cast stays until the next battle begins.</summary>
    public void Clear()
    {
        TotalDamage = 0;
        mDamage.Clear();
        mSkillTypeCasted.Clear();
        mMonsterKillCount.Clear();
        mSkillIdInterrupt.Clear();
        ClearMonsterDeadSkillIdRecord();
    }

    public void ClearHeroSkillRecord() => HeroCasts.All.Clear();
    public void ClearMonsterDeadSkillIdRecord() => mSkillIdMonsterIdAmount.Clear();
}
