namespace Brenk;

/// <summary>Everybody and everything in the contest.</summary>
public sealed partial class PVPDatas : IBattleData
{
    public const int MaxEnergy = 5;

    // How it goes.
    public int mTimer { get; set; }
    public ComTimer mComTimer { get; } = new();
    public BattleStatus Status { get; set; }
    public eBattleResult Result { get; set; }
    public int Seed { get; set; }
    public int EntryShowFrames { get; set; }
    public int EndTime { get; set; }

    /// <summary>The battle runs faster until this frame.</summary>
    public int JumpFrame { get; set; }

    /// <summary>A record is played again; nobody casts by himself.</summary>
    public bool IsWatchMode { get; set; }

    /// <summary>The player's side casts by itself, too.</summary>
    public bool AutoFight { get; set; }

    public PVPBattleRecordMgr Record { get; } = new();

    // Who fights.
    public SlotMap<PVPEntity> AttackGenerals { get; } = new();
    public SlotMap<PVPEntity> DefenseGenerals { get; } = new();

    /// <summary>Bullets, bombs and effects.</summary>
    public CommonAttributes<PVPEntity> Others { get; } = new();

    public EntityQueue HeroDelayList { get; } = new();
    public EntityQueue OtherDelayList { get; } = new();
    public List<PVPEntity> DeleteList { get; } = [];
    public List<PVPEntity> DeadRoleList { get; } = [];

    /// <summary>By side.</summary>
    public SlotMap<List<PVPEntityRole>> ReserveRoleDict { get; } = new();
    public SlotMap<PVPArtifactSkill> mArtifactSkillDic { get; } = new();
    public SlotMap<PVPElf> _dictElf { get; } = new();
    public PVPGod? PVPGod { get; set; }

    /// <summary>Who struck the last blow. Nobody casts by himself after it.</summary>
    public PVPEntity? FinalAttackAtkEntity { get; private set; }

    /// <summary>Who takes part of the damage of his side, by side.</summary>
    public SlotMap<PVPEntity> DictCurrent { get; } = new();

    public List<int> CowardHeroList { get; } = [];
    public int CountCloneEntity { get; private set; }
    public int CountReserveEntity { get; private set; }

    // Where.
    public PVPStation Station { get; } = new();
    public PVPMap mMap { get; } = new();
    public PVPMap GetMap() => mMap;
    public void SetMapSize(int x, int y) => mMap.SetMapSize(x, y);

    // When.
    public int Now => BattleModel.Instance.Now;
    public int StartBattleFrame { get; private set; }

    /// <summary>How long half pauses may take, in lengths of the fight itself. Only what goes beyond that counts against its time.</summary>
    const int MostPauses = 4;

    public int RemainingBattleFrame => StartBattleFrame + (int)Math.Min(
        ConstPVP.PVPBattleMaxFrame - BattleModel.Instance.UINow, (MostPauses + 1L) * ConstPVP.PVPBattleMaxFrame - Now);

    /// <summary>What remained as the last blow fell, until then what remains now. Whoever gets up again lets it count on.</summary>
    public int FramesLeftToDecide { get; private set; }

    void NoteTimeLeft()
    {
        if (HeroDelayList.Count > 0 || HasFighter(eBattleSide.Attack) && HasFighter(eBattleSide.Defense))
            FramesLeftToDecide = RemainingBattleFrame;
    }

    public int mPauseCount { get; set; }
    public bool IsPauseNow => mPauseCount > 0 || RemainingBattleFrame < 1;
    public void Pause() => mPauseCount++;
    public void Resume() => mPauseCount--;
    public void ClearPause() => mPauseCount = 0;

    public void RecordFinalDamage(PVPEntity entity) => FinalAttackAtkEntity = entity;
    public void ClearFinalDamage() => FinalAttackAtkEntity = null;

    public void Start()
    {
        StartBattleFrame = 0;
        FramesLeftToDecide = RemainingBattleFrame;
        AttackGenerals.Clear();
        DefenseGenerals.Clear();
    }

    public void Clear()
    {
        mComTimer.Clear();
        BattleFactory.Clear<PVPBase>();
        mLastIds.Clear();
        AttackGenerals.Clear();
        DefenseGenerals.Clear();
        HeroDelayList.Clear();
        OtherDelayList.Clear();
        Others.Clear();
        DeleteList.Clear();
        DeadRoleList.Clear();
        ReserveRoleDict.Clear();
        DictCurrent.Clear();
        mMap.Clear();
        ClearFinalDamage();
        Record.Clear();
        ClearEnergy();
        CowardHeroList.Clear();
        mArtifactSkillDic.Clear();
        _dictElf.Clear();
        PVPGod = null;
        CountCloneEntity = 0;
        CountReserveEntity = 0;
        JumpFrame = 0;
    }
}
