namespace Brenk;

/// <summary>What has happened in a battle, for the screens after it.</summary>
[Lua]
public sealed partial class BattleDamageRecord
{
    public int TotalDamage { get; set; }

    public void AddRecord(int attackId, int damage) => throw new NotImplementedException();
    public void AddSkillCastRecord(PVESkill skill) => throw new NotImplementedException();
    public void AddHeroSkillRecord(int heroId, int skillId) => throw new NotImplementedException();
    public void AddKillMonsterRecord(int monsterId) => throw new NotImplementedException();
    public void AddMonsterDeadSkillIdRecord(PVEMonsterDeadInfo info) => throw new NotImplementedException();
    public void AddMonsterSkillInterrupt(int skillId) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
    public void ClearHeroSkillRecord() => throw new NotImplementedException();
    public void ClearMonsterDeadSkillIdRecord() => throw new NotImplementedException();
}
