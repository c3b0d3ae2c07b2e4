/*
 * Hands the battle records to scripts as counts, keys and values by index. WriteDown must run
 * before the getters of a record, and again to see what was counted since. Casts of heroes and
 * deaths by skill have two levels: the first index picks the hero or skill, the second an entry
 * under it. The hero casts lie in the shared HeroCasts.All, not in this object.
 */
namespace Brenk;

// Scripts read a record by place. They have it written down first, and it stays so while the battle goes on.
public sealed partial class BattleDamageRecord
{
    /// <summary>
    /// Casts of types 2, 2 and 5 make two entries: 2 with count 2, and 5 with count 1.
    /// </summary>
    public int GetSkillTypeCastedCountAndInitList() => mSkillTypeCasted.WriteDown();
    public int GetSkillType(int index) => mSkillTypeCasted[index].Key;
    public int GetSkillTypeCount(int index) => mSkillTypeCasted[index].Value;

    public int GetMonsterRecordCountAndInitList() => mMonsterKillCount.WriteDown();
    public int GetMonsterKillId(int index) => mMonsterKillCount[index].Key;
    public int GetMonsterKillCount(int index) => mMonsterKillCount[index].Value;

    public int GetMonsterSkillInterruptRecordCountAndInitList() => mSkillIdInterrupt.WriteDown();
    public int GetMonsterSkillInterruptId(int index) => mSkillIdInterrupt[index].Key;
    public int GetMonsterSkillInterruptCount(int index) => mSkillIdInterrupt[index].Value;

    public void InitHeroSkillRecord() => HeroCasts.All.WriteDown();
    public int GetHeroSkillRecordCount() => HeroCasts.All.Count;
    public int GetHeroSkillRecordId(int index) => HeroCasts.All[index].Id;
    /// <summary>
    /// Different skills this hero has cast, not casts; it is the bound for skillIndex.
    /// </summary>
    public int GetHeroSkillRecordCountByIndex(int index) => HeroCasts.All[index].Counts.Length;
    /// <summary>
    /// With two indices the id is that of a skill; with one it is the hero's.
    /// </summary>
    public int GetHeroSkillRecordId(int index, int skillIndex) => HeroCasts.All[index].Counts[skillIndex].Key;
    public int GetHeroSkillRecordCastNum(int index, int skillIndex) => HeroCasts.All[index].Counts[skillIndex].Value;

    public void InitMonsterDeadRecord() => mSkillIdMonsterIdAmount.WriteDown();
    public int GetMonsterDeadRecordCount() => mSkillIdMonsterIdAmount.Count;
    public int GetMonsterDeadRecordId(int index) => mSkillIdMonsterIdAmount[index].Id;
    public int GetMonsterDeadRecordCountByIndex(int index) => mSkillIdMonsterIdAmount[index].Counts.Length;
    /// <summary>
    /// Here skillIndex is a place among the victims of the skill, and the result is a monster's
    /// config id.
    /// </summary>
    public int GetMonsterDeadRecordMonsertId(int index, int skillIndex) => mSkillIdMonsterIdAmount[index].Counts[skillIndex].Key;
    public int GetMonsterDeadRecordAmount(int index, int skillIndex) => mSkillIdMonsterIdAmount[index].Counts[skillIndex].Value;
}
