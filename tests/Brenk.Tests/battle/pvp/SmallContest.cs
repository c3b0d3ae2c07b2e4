namespace Brenk.Tests;

/// <summary>
/// A contest small enough to follow, without pictures: a field of 25 cells by 25, and nobody on it yet.
/// Its clock moves only with <see cref="SmallFight.Step"/>.
/// </summary>
public sealed class SmallContest : SmallFight
{
    const string Settings = """
        Other {
            "PVP_MAP_MAX_X":25,"PVP_MAP_MAX_Y":25,"ENERGY_RECOVER_FRAMES":4,"NoTargetEndHalfPauseDelay":3,"MOVE_FORWARD_TIME":1,
            "CLONE_MOVE_FORWARD_TIME":0.5,"PVPEntranceMoveSpeedRateInit":1,"PVPEntranceMoveSpeedRateAdd":0,
            "PVP_BULLET_MOVE_SEED_FACTOR":1,"PVPEndFrame":3,"PVPDelayCaptureStartSkillEffect":2,"BuffIconDelay":0,
            "PVP_ATK_SPEED_MIN":0.2,"PVP_ATK_SPEED_MAX":3,"PVP_MOVE_SPEED":[3,3,3,3,3,3,3,3,3],
            "PVPPosData_SearchRange":[40,40,40,40,40,40,40,40,40],
            "PVP_POS_DATA":{"pos_0_atk":[-10,0,0],"pos_0_def":[10,0,0],"pos_1_atk":[-10,0,6],"pos_1_def":[10,0,6]}}
        """;

    readonly int mMaxTimeBefore = ConstPVP.PVPBattleMaxFrame;

    /// <param name="tables">One table a line: CfgSkill {10:{"type":SkillRepeat}}. All others are empty.</param>
    public SmallContest(string tables = "", int seed = 1) : this(Settings, tables, seed) { }

    internal SmallContest(string settings, string tables, int seed) : base(settings + "\n" + tables)
    {
        Battle.Clear();
        Battle.SetAutoFight(false);
        Battle.SetRndSeed(seed);
    }

    public PVPController Battle => PVPController.Instance;
    public PVPDatas Datas => Battle.DatasInstance;

    /// <summary>Adds a general to a place of his side's line-up, which counts from 1.</summary>
    public PVPEntityRole General(eBattleSide side, int index = 1, int hp = 100, int attack = 10, params int[] skills)
    {
        var general = Add(ePVPEntityType.Role, side, index, hp, attack);
        foreach (var skill in skills)
            Battle.AddSkill(general.ID, skill);
        return general;
    }

    /// <summary>Adds an image, which belongs to nobody yet.</summary>
    public PVPEntityRole Clone(eBattleSide side, int index = 1, int delay = 0) => Add(ePVPEntityType.Clone, side, index, delay: delay);

    /// <summary>Adds somebody who waits beside the field until one of his side has fallen.</summary>
    public PVPEntityRole Reserve(eBattleSide side, int index = 1) =>
        Get(Battle.AddReserveRole(index, (int)side, 10, 0, 0, 0, 0, 0, 100, 100, 0, (int)eAttackDamageType.PhysicalAttack, 0, 1, 1, 0, 0));

    /// <summary>Adds somebody of any kind, who enters after so many frames.</summary>
    public PVPEntityRole Add(ePVPEntityType kind, eBattleSide side, int index = 1, int hp = 100, int attack = 10, int delay = 0) =>
        Get(Battle.AddGenerals(index, (int)side, attack, 0, 0, 0, 0, 0, hp, hp, delay, (int)eAttackDamageType.PhysicalAttack, (int)kind, 1, 1));

    PVPEntityRole Get(int id) => (PVPEntityRole)Datas.Get(id)!;

    /// <summary>Lets those fight who have been added, for so many frames at most.</summary>
    public SmallContest Begin(int frames = 900, bool isWatch = false)
    {
        Battle.SetMaxTime(frames);
        Battle.Start(isWatch);
        return this;
    }

    /// <summary>Plays to the result, as the scripts hear it.</summary>
    public eBattleResult End()
    {
        StepUntil(() => Told.Exists(told => told.StartsWith(nameof(ConstCtrl.PVPBattleEnd))), 40_000);
        return (eBattleResult)int.Parse(Told[^1].Split(' ')[1]);
    }

    protected override void Clear()
    {
        Battle.Clear();
        Battle.SetMaxTime(mMaxTimeBefore);
        Battle.SetAutoFight(false);
    }
}
