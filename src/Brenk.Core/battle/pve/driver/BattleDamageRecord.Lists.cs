namespace Brenk;

// Scripts read a record by place. They have it written down first, and it stays so while the battle goes on.
public sealed partial class BattleDamageRecord
{
    public int GetSkillTypeCastedCountAndInitList() => mSkillTypeCasted.WriteDown();
    public int GetSkillType(int index) => mSkillTypeCasted[index].Key;
    public int GetSkillTypeCount(int index) => mSkillTypeCasted[index].Value;

    public int GetMonsterRecordCountAndInitList() => mMonsterKillCount.WriteDown();
    public int GetMonsterKillId(int index) => mMonsterKillCount[index].Key;
    public int GetMonsterKillCount(int index) => mMonsterKillCount[index].Value;

    public int GetMonsterSkillInterruptRecordCountAndInitList() => mSkillIdInterrupt.WriteDown();
    public int GetMonsterSkillInterruptId(int index) => mSkillIdInterrupt[index].Key;
    public int GetMonsterSkillInterruptCount(int index) => mSkillIdInterrupt[index].Value;

    public void InitHeroSkillRecord() => mHeroSkillRecord.WriteDown();
    public int GetHeroSkillRecordCount() => mHeroSkillRecord.Count;
    public int GetHeroSkillRecordId(int index) => mHeroSkillRecord[index].Id;
    public int GetHeroSkillRecordCountByIndex(int index) => mHeroSkillRecord[index].Counts.Length;
    public int GetHeroSkillRecordId(int index, int skillIndex) => mHeroSkillRecord[index].Counts[skillIndex].Key;
    public int GetHeroSkillRecordCastNum(int index, int skillIndex) => mHeroSkillRecord[index].Counts[skillIndex].Value;

    public void InitMonsterDeadRecord() => mSkillIdMonsterIdAmount.WriteDown();
    public int GetMonsterDeadRecordCount() => mSkillIdMonsterIdAmount.Count;
    public int GetMonsterDeadRecordId(int index) => mSkillIdMonsterIdAmount[index].Id;
    public int GetMonsterDeadRecordCountByIndex(int index) => mSkillIdMonsterIdAmount[index].Counts.Length;
    public int GetMonsterDeadRecordMonsertId(int index, int skillIndex) => mSkillIdMonsterIdAmount[index].Counts[skillIndex].Key;
    public int GetMonsterDeadRecordAmount(int index, int skillIndex) => mSkillIdMonsterIdAmount[index].Counts[skillIndex].Value;

    /// <summary>How often something has happened, in the order in which it first did.</summary>
    sealed class Counter
    {
        readonly OrderedDictionary<int, int> mCounts = [];
        KeyValuePair<int, int>[] mWritten = [];

        public KeyValuePair<int, int> this[int index] => mWritten[index];
        public KeyValuePair<int, int>[] Counts => [.. mCounts];
        public void Add(int key) => mCounts[key] = mCounts.GetValueOrDefault(key) + 1;
        public void Clear() => mCounts.Clear();

        public int WriteDown()
        {
            mWritten = Counts;
            return mWritten.Length;
        }
    }

    /// <summary>The same for each of several.</summary>
    sealed class Counters
    {
        readonly OrderedDictionary<int, Counter> mCounters = [];
        (int Id, KeyValuePair<int, int>[] Counts)[] mWritten = [];

        public int Count => mWritten.Length;
        public (int Id, KeyValuePair<int, int>[] Counts) this[int index] => mWritten[index];
        public void Clear() => mCounters.Clear();

        public void Add(int id, int key)
        {
            if (!mCounters.TryGetValue(id, out var counter))
                mCounters[id] = counter = new Counter();
            counter.Add(key);
        }

        public void WriteDown() => mWritten = [.. mCounters.Select(entry => (entry.Key, entry.Value.Counts))];
    }
}
