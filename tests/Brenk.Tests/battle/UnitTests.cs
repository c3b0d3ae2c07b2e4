/*
 * Runs guests, towers and effects through short battles and checks their numbers, their entry, the
 * marks set on them and their looks. The tests put entities into mBattle, let frames go by where
 * time matters, and read Datas, the log or what the scripts were told. Durations in the tables are
 * seconds while a step is a thirtieth of one, so 1.0 there is 30 steps here. Send queues a guest
 * for a given frame, whereas Guest and Tower add theirs directly.
 */
using System.Reflection;

namespace Brenk.Tests;

/// <summary>Who takes part, from the row to the field.</summary>
public sealed class UnitTests : IDisposable
{
    const string Tables = """
        CfgEffect {1:{"type":ChaseHit,"res":1,"delayTime":0.5},2:{"type":NoChaseExplode,"res":1,"point":4},3:{"type":ChaseHit,"res":1},4:{"type":SceneCenter,"res":1}}
        CfgEffectTime {1:{"time":2.0}}
        CfgMonsterGoTo {1:{"delayTo":1.0,"gotoPos":0,"standTime":1.0}}
        CfgSkill {1:{"type":SkillBuff}}
        CfgCameraShake {1:{"duration":1.0}}
        CfgBuff {1:{"type":weight,"mathType":PerType,"value":50.0,"duration":1.0,"buffType":BuffValue,"targetType":-1}}
        """;

    readonly SmallBattle mBattle = new(Tables);

    public void Dispose()
    {
        // One test lowers this static limit to 1, which would otherwise hold for later tests too.
        GameSettings.PVEMonsterMaxCount = 30;
        mBattle.Dispose();
    }

    [Fact]
    public void TheirIdsKeepAllDigits()
    {
        // Too long for a float, which has steps of 16 at this size and would give back 230001008.
        const int Long = 230_001_003;
        var guest = mBattle.Guest();
        // Reflection picks up new int properties of AttributeEnemy by itself, but not inherited
        // ones. The check for NotEmpty keeps the test from passing with nothing to look at.
        var numbers = typeof(AttributeEnemy).GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(property => property.PropertyType == typeof(int) && property is { CanRead: true, CanWrite: true }).ToList();
        numbers.ForEach(property => property.SetValue(guest, Long));
        Assert.NotEmpty(numbers);
        Assert.Empty(numbers.Where(property => !Equals(property.GetValue(guest), Long)).Select(property => property.Name));
    }

    [Fact]
    public void ScriptsAndBuffsReachThemByNumber()
    {
        var guest = mBattle.Guest(speed: 0);
        guest.SetBasicData(eAttribute.ConsumeLife, 3);
        guest.weight = 4;
        BuffMgr.AddBuff(1, guest, guest, null, mBattle.Datas);
        mBattle.Step(5);
        // The buff is worth 50 per cent of the weight set above: 4 * 50 / 100 = 2. Five frames are
        // well within its second.
        Assert.Equal((3, 2f), (guest.ConsumeLife, guest.GetBuffValue(eAttribute.weight)));
    }

    [Fact]
    public void AScriptThatAsksForAnyTowerLeavesTheDiceAlone()
    {
        mBattle.Tower();
        var state = UtilBattle.Random.Rng.State;
        Assert.NotNull(mBattle.Battle.GetRandomTowerData());
        // The battle's dice are seeded, so drawing from them for a script's question would change
        // every roll that follows.
        Assert.Equal(state, UtilBattle.Random.Rng.State);
    }

    [Fact]
    public void GuestsComeAtTheirTimeAndWaitForRoom()
    {
        GameSettings.PVEMonsterMaxCount = 1;
        Send(0);
        Send(10);
        mBattle.Step(2);
        Assert.Equal(1, mBattle.Datas.Attacks.Count);
        // By now frame 10 is past and the second guest is due, but the only place is taken.
        mBattle.Step(30);
        Assert.Equal(1, mBattle.Datas.Attacks.Count);
        mBattle.Battle.KillAllMonster();
        // The count alone would not do, because a dead guest can still be in Attacks for a while.
        mBattle.StepUntil(() => mBattle.Datas.Attacks.Count == 1 && !mBattle.Datas.Attacks.GetIndex(0).IsDead, 200);
        Assert.Equal(2, mBattle.Told.Count(told => told.StartsWith("OnAddMonster 2001")));
    }

    [Fact]
    public void LanesBesideAreMadeForThem()
    {
        var guest = mBattle.Battle.SetEnemyData(mBattle.Battle.GetEnemy(2001), 0, SmallBattle.Lane, 1, null);
        Assert.Equal(UtilBattle.GetSplitPathIndex(SmallBattle.Lane, 1), guest.GetComp<ComForward>()!.AttackPaths.Id);
        Assert.NotEqual(0, guest.PosCurrent.Z);

        // There are two, and whoever asks for a third walks on the lane itself.
        var points = guest.GetComp<ComForward>()!.AttackPaths.Count;
        var other = mBattle.Battle.SetEnemyData(mBattle.Battle.GetEnemy(2001), 0, SmallBattle.Lane, 3, null);
        // The number of points is compared as well, because asking again must not add points to
        // the side lane that the first guest walks on.
        Assert.Equal((SmallBattle.Lane, points), (other.GetComp<ComForward>()!.AttackPaths.Id, guest.GetComp<ComForward>()!.AttackPaths.Count));
    }

    [Fact]
    public void NobodyEntersTwice()
    {
        var guest = Send(0);
        mBattle.Battle.SetEnemyData(guest, 2, SmallBattle.Lane, 0, null);
        mBattle.Battle.AddEntity(guest);
        mBattle.Step(5);
        // Told leaves out a nil value, so this message is the bare name of its key and can be
        // compared as a whole.
        Assert.Equal((1, 0), (mBattle.Told.Count(told => told == "AttackerSpawm"), mBattle.Datas.EnemyQueue.Count));
    }

    [Fact]
    public void EnergyIsNeverBelowNothing()
    {
        var tower = mBattle.Tower();
        tower.SetBuffData(eAttribute.PVEMaxEnergy, -50);
        tower.CurEnergy = 20;
        tower.AddEnergy(5);
        // The maximum, pushed down by 50, stops at 0, and the current energy is held to it:
        // neither the 20 set nor the 5 added remain.
        Assert.Equal((0, 0), (tower.CurEnergy, tower.MaxEnergy));
    }

    [Fact]
    public void EffectsStayWithTheirOwnerAndEnd()
    {
        var (tower, guest) = (mBattle.Tower(), mBattle.Guest(speed: 3));
        var effect = UtilEffect.CreateEffect(1, tower, guest, 1, default, 2)!;
        mBattle.Step(29);
        Assert.Equal(0, mBattle.Datas.Effects.Count);
        mBattle.Step(10);
        // The guest is walking, so being within 0.2 of him after 39 frames means that the effect
        // moves along and was not left where it was created.
        Assert.Equal(guest.PosCurrent.X, effect.PosCurrent.X, 0.2f);
        mBattle.Step(130);
        Assert.Equal(0, mBattle.Datas.Effects.Count);

        // The height of 9 is replaced by 0.4 for this type. The next one, a SceneCenter, ignores
        // the given place altogether.
        Assert.Equal(0.4f, UtilEffect.CreateEffect(2, tower, null, 1, new Vector3(1, 9, 1), 1)!.PosCurrent.Y);
        Assert.Equal(default, UtilEffect.CreateEffect(4, tower, null, 1, new Vector3(1, 9, 1), 1)!.PosCurrent);
        // Checked just before effect 3, so that the message found below must come from it: a
        // ChaseHit without anybody to hit stays at the origin and logs that.
        Assert.Empty(mBattle.Log.Lines);
        Assert.Equal(default, UtilEffect.CreateEffect(3, tower, null, 1, new Vector3(1, 9, 1), 1)!.PosCurrent);
        Assert.Contains(mBattle.Log.Lines, line => line.Contains("没有受击者"));
    }

    [Fact]
    public void EffectsOfBuffsTakeTurns()
    {
        var guest = mBattle.Guest(speed: 0, hp: 1000);
        guest.AddBuffEffect(1, guest, guest);
        guest.AddBuffEffect(3, guest, guest);
        // Added twice but taking one turn: with two turns for it, the third look would show 3
        // again and not 1. Each adding needs its own removal, so the effect is still there after
        // the first.
        guest.AddBuffEffect(3, guest, guest);
        mBattle.Step(20);
        Assert.Equal([1], Shown());
        mBattle.Step(31);
        Assert.Equal([3], Shown());
        mBattle.Step(31);
        Assert.Equal([1], Shown());

        guest.RemoveBuffEffect(3);
        mBattle.Step(10);
        Assert.Equal(2, mBattle.Datas.Effects.Count);
        guest.RemoveBuffEffect(3);
        mBattle.Step(10);
        Assert.Equal(1, mBattle.Datas.Effects.Count);

        // Effects waiting for their turn stay in Effects and are only invisible, hence the filter.
        int[] Shown() => [.. Enumerable.Range(0, mBattle.Datas.Effects.Count).Select(mBattle.Datas.Effects.GetIndex).Where(effect => effect.GetVisible()).Select(effect => effect.ConfigId)];
    }

    [Fact]
    public void AMarkIsSetAndTakenAwayByTheSameTouch()
    {
        var (one, other) = (mBattle.Guest(speed: 0), mBattle.Guest(speed: 0, at: 5));
        mBattle.Proxy.IsCanSetFire = true;
        mBattle.Battle.OnSetFire(one);
        mBattle.Battle.OnSetFire(other);
        Assert.Equal((other.ID, other.ID), (mBattle.Datas.FireId, mBattle.Datas.FocusID));
        mBattle.Battle.OnSetFire(other);
        Assert.Equal((-1, -1), (mBattle.Datas.FireId, mBattle.Datas.FocusID));
        // With the permission gone a touch still moves the focus, but no longer sets the fire
        // mark.
        mBattle.Proxy.IsCanSetFire = false;
        mBattle.Battle.OnSetFire(one);
        Assert.Equal((-1, one.ID), (mBattle.Datas.FireId, mBattle.Datas.FocusID));
    }

    [Fact]
    public void ASkillCanSendItsOwnerBackToABirthPoint()
    {
        mBattle.Proxy.AddBirthPoint(-20, 0, 0);
        var guest = mBattle.Guest(speed: 3, at: 15);
        var jump = TriggerAction.GetTriggerAction(eTriggerType.MonsterGoto, 1, [1], null, mBattle.Datas);
        Assert.True(jump.Run(guest, mBattle.Datas, []));
        // The jump waits for delayTo, 30 frames, and then holds him for standTime, another 30. He
        // is still there at frame 56, and by 116 he has had about 55 frames to walk at 0.1 each,
        // far past -19.
        mBattle.Step(31);
        Assert.Equal(-20, guest.PosCurrent.X, 0.2f);
        mBattle.Step(25);
        Assert.Equal(-20, guest.PosCurrent.X, 0.2f);
        mBattle.Step(60);
        Assert.True(guest.PosCurrent.X > -19);

        // An unknown type fails as soon as the action is requested, before any Run, and the
        // message names the skill to look for.
        var error = Assert.Throws<InvalidDataException>(() => TriggerAction.GetTriggerAction((eTriggerType)99, 5, null, null, mBattle.Datas));
        Assert.Equal("trigger effect error skillID 5 triggerType 99", error.Message);
    }

    [Fact]
    public void SheepLookLikeSheep()
    {
        var (guest, stage, before) = (mBattle.Guest(), new Shapes(), Stage.Current);
        Stage.Current = stage;
        var sheep = guest.AddComp<ComSheep>();
        sheep.InitSheepData(2002, 1, false, 0, 0, 1);
        sheep.TurnSheep(guest);
        sheep.RestoreShape(guest);
        Stage.Current = before;
        // First the number of the new model, then null, with which RestoreShape asks for the
        // guest's own look.
        Assert.Equal([2002, null], stage.Models);
    }

    sealed class Shapes : Stage
    {
        public List<int?> Models { get; } = [];
        public override void ChangeShape(AttributeEntity entity, int? model) => Models.Add(model);
    }

    AttributeEnemy Send(int frame)
    {
        var guest = mBattle.Battle.GetEnemy(2001);
        // The tables here have no row for a monster, so its life is set by hand.
        guest.InitHp(100);
        return mBattle.Battle.SetEnemyData(guest, frame, SmallBattle.Lane, 0, null);
    }
}
