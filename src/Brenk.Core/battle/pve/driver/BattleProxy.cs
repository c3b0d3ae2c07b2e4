namespace Brenk;

/// <summary>The battle against guests: its field, its people and the rules that the scripts have set.</summary>
[Lua]
public sealed partial class BattleProxy : Proxy<BattleProxy>
{
    const int None = -1;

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

    public void ForcePause() => mPauseCount = 1;
    public void ClearPause() => mPauseCount = 0;

    // Who plays.
    bool mIsAutoFight;
    public bool IsGuaji() => Datas.IsGuaji;
    public bool IsAutoFight { get => IsGuaji() || mIsAutoFight; set => mIsAutoFight = value; }

    /// <summary>The pieces of broken guests, by their number.</summary>
    public Dictionary<int, List<AttributePieceEnemy>> MonsterPieceDict { get; } = [];

    /// <summary>Guests that may live when the battle ends.</summary>
    public int DontNeedKillCount { get; private set; }

    public void AddBirthPoint(float x, float y, float z) => Map.AddBirthPoint(x, y, z);
    public void AddUnNormalLine(int index) => Map.AddUnNormalLine(index);

    /// <summary>Steps of the rules in each frame.</summary>
    public void SetSpeed(int s) => throw new NotImplementedException();

    /// <summary>Puts an entity into its lists.</summary>
    public void AddEntity(AttributeEntity attr) => throw new NotImplementedException();
    public void AddEntityAfter(AttributeEntity attr, int delayFrameCount)
    {
        attr.AppearFrame = Now + delayFrameCount;
        Datas.Add(attr);
    }

    /// <summary>An entity shall leave with the next frame.</summary>
    public void AddDeleteAttr(AttributeEntity data) => throw new NotImplementedException();

    /// <summary>Takes an entity out of its lists.</summary>
    public void DeleteEntity(AttributeEntity attr) => throw new NotImplementedException();

    /// <summary>The beginning of a step.</summary>
    public void Execute() => throw new NotImplementedException();

    // What the scripts ask, to know whether it is over.
    public bool CheckAllAttackDead(bool ignoreEventBrush) => throw new NotImplementedException();
    public bool IsAttackAllDead => CheckAllAttackDead(true);
    public bool IsAttackAllDeadAndDisappear => throw new NotImplementedException();
    public int GetRemainEnemyCount() => throw new NotImplementedException();
    public bool IsHasEmeny() => Datas.EnemyQueue.Count > 0;
    public bool IsEntityInBattle(int idEntity) => Datas.GetEntity(idEntity) != null;
    public bool IsEntityDead(int idEntity) => mMonsterDead.Contains(idEntity);
    public bool IsEntityNear(int idEntity, float x, float y, float z) => throw new NotImplementedException();
    public void AddDeadMonster(int monsterId) => mMonsterDead.Add(monsterId);
    readonly HashSet<int> mMonsterDead = [];

    public void InitBattleMonsterInfo() => throw new NotImplementedException();
    public void AddEnemyBuff(List<int> table) => ListBuffForEnemy.AddRange(table);

    /// <summary>Timers in seconds that end with the battle.</summary>
    public void AddInBattleTimer(int id) => throw new NotImplementedException();

    public AttributeEntity? GetUndeadMonsterInRange(Vector3 center, float radius, bool needSort) => throw new NotImplementedException();
    public AttributeEntity? GetTowerInRange(Vector3 center, float radius, bool needSort) => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();
}
