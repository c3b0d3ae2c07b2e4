namespace Brenk;

/// <summary>The living guests at one moment, for the scripts to put them back later.</summary>
[Lua]
public sealed class BattleMonsterInfo
{
    readonly record struct MonsterRecord(int Id, long Hp, long MaxHp, int PosX, int PosZ, int Line, int NextIndex, int AngleY);

    readonly List<MonsterRecord> mRecords = [];

    public void InitData()
    {
        mRecords.Clear();
        var attacks = BattleProxy.Instance.Datas.Attacks;
        for (var i = 0; i < attacks.Count; i++)
        {
            if (attacks.GetIndex(i) is AttributeEnemy { IsStateDead: false } enemy)
                mRecords.Add(Record(enemy));
        }
    }

    static MonsterRecord Record(AttributeEnemy enemy)
    {
        // Boxes and those who stand still have no lane.
        var way = enemy.GetComp<ComForward>() is { HasLine: true } forward ? forward : null;
        var pos = enemy.PosCurrent * 100;
        var angle = enemy.IsFinishRender ? (int)enemy.AngleY : 0;
        return new(enemy.ConfigId, enemy.Hp, enemy.MaxHp, (int)pos.X, (int)pos.Z, way?.AttackPaths.Id ?? 0, way?.NextAttackPathIndex ?? 0, angle);
    }

    public int GetRecordNum() => mRecords.Count;
    public int GetRecordId(int i) => mRecords[i].Id;
    public float GetRecordHp(int i) => mRecords[i].Hp;
    public float GetRecordMaxHp(int i) => mRecords[i].MaxHp;

    // In hundredths. Scripts see the field as a page: what goes away from the camera is y.
    public int GetRecordPosX(int i) => mRecords[i].PosX;
    public int GetRecordPosY(int i) => mRecords[i].PosZ;

    public int GetRecordLine(int i) => mRecords[i].Line;
    public int GetRecordNext(int i) => mRecords[i].NextIndex;
    public int GetRecordAngleY(int i) => mRecords[i].AngleY;

    public void Clear() { }
}
