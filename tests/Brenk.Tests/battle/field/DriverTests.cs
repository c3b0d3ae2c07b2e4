/*
 * Checks how one engine frame is divided into battle steps, turns of the entities and a single
 * picture at the end. Step runs a frame, in which SetSpeed decides how many battle steps are
 * taken; Now counts those steps. Actor is an entity whose turn is whatever the test gives it, and
 * Watcher is a stage that counts finished frames and notes which actors were shown. Watcher is put
 * into the static Stage.Current by the constructor, and Dispose replaces it and returns the speed
 * to 1.
 */
namespace Brenk.Tests;

/// <summary>The frames of a battle, and who has his turn in them.</summary>
public sealed class DriverTests : IDisposable
{
    readonly SmallBattle mBattle = new();
    readonly Watcher mStage = new();

    public DriverTests() => Stage.Current = mStage;

    public void Dispose()
    {
        mBattle.Proxy.SetSpeed(1);
        mBattle.Dispose();
        Stage.Current = new Stage();
    }

    [Fact]
    public void APauseSkipsStepsButNotThePicture()
    {
        mBattle.Proxy.SetSpeed(3);
        mBattle.Step();
        Assert.Equal((3, 1), (mBattle.Now, mStage.Frames));

        var actor = Add();
        actor.Turn = mBattle.Battle.PauseBattle;
        mBattle.Step();
        // The actor pauses in the first of three steps. The other two are skipped, so Now goes
        // from 3 to 4, but the frame still ends with its picture.
        Assert.Equal((4, 2), (mBattle.Now, mStage.Frames));
        Assert.Equal([actor], mStage.Seen);

        // Who is gone leaves even now.
        mBattle.Proxy.AddDeleteAttr(actor);
        mBattle.Step(2);
        // Frames that begin under a pause take no step and draw nothing, yet they still remove
        // entities marked for deletion.
        Assert.Equal((4, 2, false), (mBattle.Now, mStage.Frames, mBattle.Proxy.IsEntityInBattle(actor.ID)));
    }

    [Fact]
    public void PausesNestAndTheEndIsOne()
    {
        mBattle.Battle.PauseBattle();
        mBattle.Battle.PauseBattle();
        mBattle.Battle.ResumeBattle();
        Assert.True(mBattle.Proxy.IsPause);

        // One pause is left, so the second of these calls is one too many and must not be saved
        // up. If it were, it would cancel the pause that EndBattle brings, and the step below
        // would move the clock.
        mBattle.Battle.ResumeBattle();
        mBattle.Battle.ResumeBattle();
        mBattle.Battle.EndBattle();
        // StartBattle does not lift the pause of EndBattle. It takes a ResumeBattle, and a single
        // one is enough.
        mBattle.Battle.StartBattle();
        mBattle.Step();
        Assert.Equal(0, mBattle.Now);

        mBattle.Battle.ResumeBattle();
        mBattle.Step();
        Assert.Equal(1, mBattle.Now);
    }

    /// <summary>Those by the clock of the battle, by the engine's frames and by seconds.</summary>
    [Fact]
    public void TimersEndWithTheirBattle()
    {
        var calls = 0;
        mBattle.Battle.RunFrame(2, _ => calls++);
        mBattle.Battle.RunRealFrame(2, _ => calls++);
        mBattle.Proxy.AddInBattleTimer(Gamer.Get<CompTimer>()!.RunTime(0.1f, _ => calls++));
        // Begins another battle before any of the three timers is due. The ten steps that follow
        // are more than 2 frames or 0.1 seconds, so a timer that had survived would raise the
        // count.
        mBattle.Begin(10);
        mBattle.Step(10);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void OneThatCannotBeShownHidesNobodyElse()
    {
        var (broken, other) = (Add(), Add());
        mStage.Broken = broken;
        // Refresh throws an InvalidDataException, while Assert.Throws accepts exactly the type it
        // names. So the driver shows the other actor, finishes the frame, and only then raises an
        // error of its own.
        Assert.Throws<InvalidOperationException>(() => mBattle.Step());
        Assert.Equal([other], mStage.Seen);
        Assert.Equal(1, mStage.Frames);
        // Broken is still set, but the error does not come a second time.
        mBattle.Step();
    }

    [Fact]
    public void ScriptsMaySayThatSomebodyShallLeave()
    {
        mBattle.Guest(speed: 0).IsDelete = true;
        mBattle.Step(2);
        Assert.Equal(0, mBattle.Datas.Attacks.Count);
    }

    /// <summary>
    /// Deletion waits for the next frame. With two steps to a frame the actor marks himself twice,
    /// has both turns and is listed once. The next frame removes him before anybody has a turn, so
    /// the count stays at 2.
    /// </summary>
    [Fact]
    public void WhoeverIsMarkedStaysForTheFrame()
    {
        var actor = Add();
        mBattle.Proxy.SetSpeed(2);
        var turns = 0;
        actor.Turn = () =>
        {
            turns++;
            mBattle.Proxy.AddDeleteAttr(actor);
        };

        mBattle.Step();
        Assert.Equal((2, 1), (turns, mBattle.Proxy.DeleteList.Count));

        mBattle.Step();
        Assert.Equal((2, 0), (turns, mBattle.Datas.Effects.Count));
        Assert.True(actor.IsDestory);
        Assert.Empty(mBattle.Log.Lines);
    }

    /// <summary>
    /// Even at normal speed, with one step to the frame, a box is updated twice but refreshed once.
    /// </summary>
    [Fact]
    public void BoxesHaveTwoTurnsAndOnePicture()
    {
        var turns = 0;
        Add(eEntityCategory.Box, () => turns++);
        mBattle.Step();
        Assert.Equal((2, 1), (turns, mStage.Seen.Count));
    }

    /// <summary>The scripts may do this in the middle of a frame, whoever has led to it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABattleCanBeginAnewInTheMiddleOfAnother(bool isInTurn)
    {
        mBattle.Proxy.SetSpeed(3);
        mBattle.Step();
        var turns = 0;
        var actor = Add(turn: () => turns++);
        Add(turn: () => turns++);
        if (isInTurn)
            actor.Turn = BeginAnew;
        else
            mBattle.OnTold = _ => BeginAnew();

        mBattle.Step();
        // The rest of the old frame is dropped: no old actor has a turn after the restart, the new
        // one has none yet, and the clock stands at 0. Only the next frame takes its three steps,
        // since the speed outlasts the restart.
        Assert.Equal((0, 0, 1), (turns, mBattle.Now, mBattle.Datas.Effects.Count));
        mBattle.Step();
        Assert.Equal((3, 3), (turns, mBattle.Now));

        void BeginAnew()
        {
            // Taken away first, because anything told while the battle is cleared or started would
            // call this again.
            mBattle.OnTold = null;
            mBattle.Battle.Clear();
            mBattle.Battle.StartBattle();
            Add(turn: () => turns++);
        }
    }

    [Fact]
    public void GuestsOnTheFieldCanAllBeKilledLater()
    {
        // More life than an int can hold, so the kill has to cope with large values.
        var guest = mBattle.Guest(hp: 5_000_000_000, speed: 0);
        mBattle.Proxy.KillAllMonsterAtFrame = 3;
        mBattle.Battle.needClearMonster = true;
        // The frame set above is the last on which the guests live; they fall in the step after
        // it.
        mBattle.Step(3);
        Assert.False(guest.IsDead);

        mBattle.Step();
        Assert.True(guest.IsDead);
        mBattle.Proxy.KillAllMonsterAtFrame = 0;
    }

    [Fact]
    public void ScriptsAreAskedForTheEndOnceNobodyIsLeft()
    {
        var guest = mBattle.Guest(speed: 0);
        // Forgets what was told while the battle was set up, so that the list holds only what
        // these steps add.
        mBattle.Told.Clear();
        mBattle.Step(2);
        Assert.Empty(mBattle.Told);

        guest.IsStateDead = true;
        mBattle.Step(2);
        // The scripts are asked again in each step as long as nobody is left, and no more once
        // SetIsGuaji is on.
        Assert.Equal(["BattleCheckEnd", "BattleCheckEnd"], mBattle.Told);

        mBattle.Battle.SetIsGuaji(true);
        mBattle.Step();
        Assert.Equal(2, mBattle.Told.Count);
    }

    [Fact]
    public void IdsComeAgainButNotThoseOfTheLiving()
    {
        var guest = mBattle.Guest();
        // Draws more numbers than the range 1 to 199,999 has, so the counter must start over and
        // pass the guest's id on its way.
        var ids = Enumerable.Range(0, 300_000).Select(_ => mBattle.Datas.ClientAutoID).ToArray();
        Assert.DoesNotContain(guest.ID, ids);
        Assert.Equal((1, 199_999), (ids.Min(), ids.Max()));
    }

    [Fact]
    public void ThePlayersMarkGoesWithItsTarget()
    {
        var guest = mBattle.Guest(speed: 0);
        mBattle.Datas.FocusID = guest.ID;
        mBattle.Step();
        Assert.Same(guest, mBattle.Datas.GetFocusEntity());

        guest.HideView();
        mBattle.Step();
        Assert.False(mBattle.Datas.IsSetedFocusID);
    }

    /// <summary>
    /// Puts an actor on the field. The category is set before AddEntity, and the default places him
    /// among Datas.Effects, whose count the tests read.
    /// </summary>
    Actor Add(eEntityCategory category = eEntityCategory.Effect, Action? turn = null)
    {
        var actor = BattleFactory.Create<Actor>();
        actor.InitAttri(0);
        actor.Category = category;
        actor.Turn = turn;
        mBattle.Battle.AddEntity(actor);
        return actor;
    }

    sealed class Actor : AttributeEntity
    {
        public Action? Turn { get; set; }

        public override void OnUpdate(BattleDatas datas) => Turn?.Invoke();

        protected override void OnDispose()
        {
            base.OnDispose();
            // Lets go of the callback and the test's variables it holds; OnUpdate then does
            // nothing.
            Turn = null;
        }
    }

    sealed class Watcher : Stage
    {
        public int Frames { get; private set; }
        public List<AttributeEntity> Seen { get; } = [];

        public AttributeEntity? Broken { get; set; }

        public override void FrameDone() => Frames++;

        public override void Refresh(AttributeEntity entity)
        {
            if (entity == Broken)
                throw new InvalidDataException("It has no model.");
            // Other entities of the battle are shown too, and would spoil the lists the tests
            // compare.
            if (entity is Actor)
                Seen.Add(entity);
        }
    }
}
