namespace Brenk;

// How it looks and what it says.
public partial class AttributeTower
{
    // Idle frames, the frame in which it began to amuse itself, after how long it does and for how long.
    public int idleFrameCount { get; set; }

    /// <summary>The timer that turns its face to the player; −1: none runs.</summary>
    public int FaceTimer { get; set; } = BattleProxy.None;
    public int actStartFrame { get; set; }
    public float idleToActFrame { get => mIdleToActFrame; set => mIdleToActFrame = UtilBattle.GetFrameByTime(value); }
    public float ActAnimFrameLength { get => mActAnimFrameLength ?? ModelPoints.ActFrames(this); set => mActAnimFrameLength = UtilBattle.GetFrameByTime(value); }
    int mIdleToActFrame;
    int? mActAnimFrameLength;           // null: as long as its clip

    /// <summary>How it makes its entrance, and whether it does so now.</summary>
    public int ShowUp { get; set; }
    public bool ShowingUp { get; set; }

    public int RestoreShapeFrame { get; private set; }
    public int KillEnemyBuffLevel { get; set; }
    public Vector3 SummonPos { get; set; }

    public string SkillUIPrefab { get; set; } = "ActiveSkillInfo";
    public float SkillUIScale { get; set; } = 1;
    public RangeDisplayData? RangeData { get; set; }

    // Parts of its model, by their place.
    public Dictionary<string, object?> WeaponDict { get; } = [];
    public Dictionary<string, object?> DecorationDict { get; } = [];
    public void AddWeapon(string key, object? value) => WeaponDict[key] = value;
    public void AddDecoration(string key, object? value) => DecorationDict[key] = value;

    /// <summary>What it says with each of its active skills.</summary>
    public BubbleData? listBubbleSkill { get; set; }
    public void SetSkillBubble(BubbleData listBubble) => listBubbleSkill = listBubble;

    void ClearShow()
    {
        idleFrameCount = 0;
        FaceTimer = BattleProxy.None;
        actStartFrame = 0;
        mIdleToActFrame = 0;
        mActAnimFrameLength = null;
        mTalentCastProbablity = 10;
        ShowUp = 0;
        ShowingUp = false;
        RestoreShapeFrame = 0;
        KillEnemyBuffLevel = 0;
        SummonPos = default;
        SkillUIPrefab = "ActiveSkillInfo";
        SkillUIScale = 1;
        RangeData = null;
        WeaponDict.Clear();
        DecorationDict.Clear();
        listBubbleSkill = null;
        LastClickFrozeTime = 0;
    }
}
