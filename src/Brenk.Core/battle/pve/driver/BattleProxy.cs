namespace Brenk;

/// <summary>The battle against guests: its field, its people and the rules that the scripts have set.</summary>
[Lua]
public sealed partial class BattleProxy : Proxy<BattleProxy>
{
    /// <summary>No timer.</summary>
    public const int None = -1;

    public BattleMap Map { get; } = new();
    public BattleDatas Datas { get; } = new();
    public BattleDamageRecord DamageRecord { get; } = new();
    public BattleMonsterInfo? monsterInfo { get; private set; }

    public int Now => BattleModel.Instance.Now;
    public PRandom ComRandom => UtilBattle.Random;

    /// <summary>The timer that drives the battle; −1: it does not run.</summary>
    public int Timer { get; set; } = None;

    // Factors of damage. What is 0 is off.
    public float PhyAtkDamageFactor { get; set; }
    public float MagAtkDamageFactor { get; set; }
    public float MonsterImmuneSkillDamage { get; set; }
    public int AttackCountCutDamage { get; set; }
    public float AttackCountCutDamageFactor { get; set; }
    public float NormalSkillMissChance { get; set; }
    public bool IsForceNoCrit { get; set; }
    public bool IsMonsterImmuneControl { get; set; }

    /// <summary>Buffs that every guest has.</summary>
    public List<int> ListBuffForEnemy { get; } = [];

    // How it goes.
    public bool IsWin { get; set; }
    public bool IsEndPointProtect { get; set; }
    public bool IsNpcDead { get; set; }
    public bool IsNpcArrive { get; set; }
    public float NpcHealth { get; set; }

    /// <summary>The player cannot do this while the guide does.</summary>
    public bool IsGuideRunning { get; set; }

    /// <summary>A tap on a guest marks it for the towers.</summary>
    public bool IsCanSetFire { get; set; }

    /// <summary>The energy of a kill does not wait for the ball that carries it.</summary>
    public bool InstanceGetEnergy { get; set; }
    public int KillAllMonsterAtFrame { get; set; }

    // What is shown.
    public bool IsShowBlackBlock { get; set; } = true;
    public bool IsShowKillBubble { get; set; }
    public float FlagHpOffset { get; set; }
    public string CutSceneResName { get; set; } = "";

    /// <summary>Where a wave is written down; errors name it.</summary>
    public string BrushInfo { get; set; } = "";

    // Pauses nest.
    int mPauseCount;

    public bool IsPause
    {
        get => mPauseCount > 0;
        set => mPauseCount = Math.Max(0, mPauseCount + (value ? 1 : -1));
    }

    /// <summary>Counts how often all pauses were forgotten at once. Whoever wants to end his own sees by it whether it still counts.</summary>
    public int PauseAge { get; private set; }

    public void ForcePause() => SetPauses(1);
    public void ClearPause() => SetPauses(0);

    void SetPauses(int count)
    {
        mPauseCount = count;
        PauseAge++;
    }

    // Who plays.
    bool mIsAutoFight;
    public bool IsGuaji() => Datas.IsGuaji;
    public bool IsAutoFight { get => IsGuaji() || mIsAutoFight; set => mIsAutoFight = value; }

    /// <summary>The pieces of broken guests, by their number.</summary>
    public Dictionary<int, List<EntityRef<AttributePieceEnemy>>> MonsterPieceDict { get; } = [];

    public void AddBirthPoint(float x, float y, float z) => Map.AddBirthPoint(x, y, z);
    public void AddUnNormalLine(int index) => Map.AddUnNormalLine(index);

    // More would be over before anybody saw it, or hold up the game for good.
    const int MostSteps = 10;

    /// <summary>Steps of the rules in each frame.</summary>
    public void SetSpeed(int s)
    {
        BattleModel.Instance.BattleSpeed = Math.Min(s, MostSteps);
        CalAttributes(Datas.Attacks);
        CalAttributes(Datas.Defense);
        CalAttributes(Datas.Towers);
    }

    static void CalAttributes<T>(PVEAttributes<T> entities) where T : AttributeEntity
    {
        for (var i = 0; i < entities.Count; i++)
            entities.GetIndex(i).CalAttribute();
    }

    /// <summary>Monsters that have died, by their id.</summary>
    readonly HashSet<int> mMonsterDead = [];
    public void AddDeadMonster(int monsterId) => mMonsterDead.Add(monsterId);
    public void RemoveDeadMonster(int monsterId) => mMonsterDead.Remove(monsterId);
    public bool IsEntityDead(int idEntity) => mMonsterDead.Contains(idEntity);
    public bool IsEntityInBattle(int idEntity) => Datas.GetEntity(idEntity) != null;
    public bool IsEntityNear(int idEntity, float x, float y, float z) =>
        Datas.GetEntity(idEntity) is { } entity && Vec.Distance(entity.PosCurrent, new Vector3(x, y, z)) <= 4;

    public void InitBattleMonsterInfo() => (monsterInfo ??= new BattleMonsterInfo()).InitData();
    public void AddEnemyBuff(List<int> table) => ListBuffForEnemy.AddRange(table);

    /// <summary>Timers in seconds that end with the battle.</summary>
    readonly List<int> mInBattleTimers = [];
    public void AddInBattleTimer(int id) => mInBattleTimers.Add(id);

    void ClearInBattleTimer()
    {
        foreach (var id in mInBattleTimers)
            Gamer.Get<CompTimer>()?.RemoveTime(id);
        mInBattleTimers.Clear();
    }

    /// <summary>What the scripts set before each battle stays.</summary>
    public override void Clear()
    {
        foreach (var queue in mCacheQueues)
            queue.Clear();
        Map.Clear();
        Datas.Clear();
        DeleteList.Clear();
        MonsterPieceDict.Clear();

        PhyAtkDamageFactor = 0;
        MagAtkDamageFactor = 0;
        MonsterImmuneSkillDamage = 0;
        AttackCountCutDamageFactor = 0;
        NormalSkillMissChance = 0;
        IsMonsterImmuneControl = false;
        IsEndPointProtect = false;
        ListBuffForEnemy.Clear();

        DamageRecord.Clear();
        mMonsterDead.Clear();
        mNeedNotDie.Clear();
        mMoreNeedNotDie = 0;
        ClearInBattleTimer();
        Timer = None;
    }
}
