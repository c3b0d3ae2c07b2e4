/*
 * Plays small battles and checks the frame, the energy, the roles in the field and the result they
 * lead to. A test lines up its generals, calls Begin, moves on with Step or StepUntil, and lets
 * End play the rest and give the result. Roles enter the field only when frames are played, so a
 * hit or a cast has to wait for the first steps. Hit points of 1,000,000 keep a general standing
 * to the time limit, while AddHp(-100) fells one with the default. The last frame is read from the
 * shared BattleModel.Instance, after End.
 */
namespace Brenk.Tests;

/// <summary>How a contest goes from its line-up to its result.</summary>
public sealed class CourseTests
{
    /// <summary>
    /// Has to equal the first key of CfgSkill and the ids in Tables. The text "pvpNeedEnergy":2, in
    /// there must stay exactly as it is, because one test cuts it out by Replace to make the trick
    /// free, and Replace changes nothing when it finds no match.
    /// </summary>
    const int Trick = 50;

    /// <summary>A trick that costs 2 points of energy and is ready at once.</summary>
    const string Tables = """
        CfgSkill {
            50:{"type":101,"skillType":PVPActiveSkill,"skillTriggerType":Active,"pvpNeedEnergy":2,"probability":100,"attackRange":60,"implementTime":1,
                "waitTime":1,"buttleId":50,"target":50,"damageType":PhysicalAttack,"skillDamage":[1],"splitDamage":1},
            51:{"type":101,"attackRange":6,"implementTime":0.5,"waitTime":0.5,"buttleId":50,"target":50,"skillDamage":[1],"splitDamage":1}}
        CfgTarget {50:{"num":1,"conTypes":[NotSide,Nearest,Number]}}
        CfgBullet {50:{"moveSpeed":45,"point":1,"res":1}}
        """;

    /// <summary>
    /// Searches the record of all frames, so it stays true once a cast has been noted, however long
    /// ago that was.
    /// </summary>
    static bool HasCast(SmallContest contest) => contest.Datas.Record.DictEvent.Values.Any(events => events.Exists(unit => unit is CastAtkActiveSkill));

    [Theory]
    [InlineData(true, false, eBattleResult.Fail)]
    [InlineData(false, true, eBattleResult.Win)]
    [InlineData(true, true, eBattleResult.Fail)]        // nobody is there to win
    public void ASideWithNobodyHasLost(bool isAttackEmpty, bool isDefenseEmpty, eBattleResult result)
    {
        using var contest = new SmallContest();
        if (!isAttackEmpty)
            contest.General(eBattleSide.Attack);
        if (!isDefenseEmpty)
            contest.General(eBattleSide.Defense);

        // With both sides empty the result is still Fail, so the empty attacking side has to count
        // before the empty defending one.
        Assert.Equal(result, contest.Begin().End());
    }

    [Fact]
    public void ClonesOfOneSideDoNotHideTheOtherAtTheTimeLimit()
    {
        using var contest = new SmallContest();
        contest.General(eBattleSide.Attack, hp: 1_000_000);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        for (var i = 0; i < 2; i++)
            contest.Clone(eBattleSide.Attack);

        // Three stand against one when the 30 frames are over, but the one defending general still
        // holds the field, so it is a draw and therefore Fail.
        Assert.Equal(eBattleResult.Fail, contest.Begin(frames: 30).End());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhenTimeIsUpClonesAndReservesHoldNoField(bool isReserve)
    {
        using var contest = new SmallContest();
        contest.General(eBattleSide.Attack, hp: 1_000_000);
        var fallen = contest.General(eBattleSide.Defense);
        var other = isReserve ? contest.Reserve(eBattleSide.Defense) : contest.Clone(eBattleSide.Defense, 2);
        contest.Begin(frames: 300).Step(2);
        fallen.AddHp(-100, null, false);
        // Waits until the fallen general is out of the list and only the clone or the reserve is
        // left in it. Ending earlier would not show how the time limit treats that one alone.
        contest.StepUntil(() => contest.Datas.DefenseGenerals.Count == 1 && contest.Datas.GetRole(other.ID) != null);
        // The end comes at 300 and not before, so whoever is left keeps the contest going. He does
        // not count when time is up, though, or this would be a draw and Fail.
        Assert.Equal((eBattleResult.Win, 300), (contest.End(), BattleModel.Instance.LastEndTime));
    }

    [Fact]
    public void WhoFallsJustBeforeTheTimeIsOverHasLost()
    {
        using var contest = new SmallContest();
        contest.General(eBattleSide.Attack);
        var foe = contest.General(eBattleSide.Defense);
        contest.Begin(frames: 200).Step(150);
        foe.AddHp(-100, null, false);
        // The foe falls at frame 150, yet the contest runs on to its limit of 200. The result must
        // come from his being dead by then, not from an end that his fall brought about.
        Assert.Equal((eBattleResult.Win, 200), (contest.End(), BattleModel.Instance.LastEndTime));
    }

    [Fact]
    public void ACastIsPaidAtOnceAndHappensInTheNextFrame()
    {
        using var contest = new SmallContest(Tables);
        var caster = contest.General(eBattleSide.Attack, hp: 1_000_000, skills: Trick);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Begin(frames: 9000);
        contest.Battle.CastHeroActiveSkill(caster.ID);
        Assert.False(contest.Battle.IsActiveSkilling);      // he is not there yet

        // The trick costs 2, so a cast at 3 leaves 1, and the payment can be told from a cast that
        // was refused.
        contest.StepUntil(() => contest.Battle.GetEnergyForAtkSide() == 3);
        contest.Battle.CastHeroActiveSkill(caster.ID);
        Assert.Equal((1, false), (contest.Battle.GetEnergyForAtkSide(), contest.Battle.IsAnyHalfPausing()));

        // The others stand still until it is over.
        contest.Step();
        Assert.True(contest.Battle.IsAnyHalfPausing());
        // Two clocks are compared: the battle time stands still during the half pause, while the
        // caster's own frames go on, 60 for 60 steps.
        var (left, now) = (contest.Battle.GetCurBattleTime(), caster.Now);
        contest.Step(60);
        Assert.Equal((left, now + 60), (contest.Battle.GetCurBattleTime(), caster.Now));
        contest.StepUntil(() => !contest.Battle.IsAnyHalfPausing(), 100);
        Assert.False(contest.Battle.IsActiveSkilling);
    }

    /// <summary>
    /// Throws from the middle of a cast, to show what a failing display leaves behind.
    /// </summary>
    sealed class Broken : PVPNoBridging
    {
        public override void CheckShowSkillCastInfo(PVPEntity en, PVPSkillBase skill) => throw new InvalidOperationException();
    }

    [Fact]
    public void ATrickThatFailsTakesNobodyElseHis()
    {
        using var contest = new SmallContest(Tables);
        var caster = contest.General(eBattleSide.Attack, hp: 1_000_000, skills: Trick);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Begin(frames: 9000).StepUntil(() => contest.Battle.GetEnergyForAtkSide() == 3);
        PVPRenderCtrl.Instance = new Broken();
        contest.Battle.CastHeroActiveSkill(caster.ID);
        // The order given above only queues the cast, so the exception comes out of the step that
        // carries it out. The mark that somebody is casting must be gone afterwards, or no other
        // trick could start.
        Assert.Throws<InvalidOperationException>(() => contest.Step());
        Assert.False(contest.Battle.IsActiveSkilling);
    }

    [Fact]
    public void AnEventMayBringAnotherForItsFrame()
    {
        using var contest = new SmallContest(Tables);
        var caster = contest.General(eBattleSide.Attack, hp: 1_000_000, skills: Trick);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Battle.AddBattleEvent(400, (int)ePVPBattleEvent.ShowAtkSkillInfo, $"{caster.ID}");
        contest.OnTold = _ =>
        {
            // The handler takes itself off before it adds the event, so that news of the new event
            // cannot make it add another.
            contest.OnTold = null;
            contest.Battle.AddBattleEvent(contest.Now, (int)ePVPBattleEvent.CastAtkActiveSkill, $"{caster.ID}");
        };
        contest.Begin(frames: 9000, isWatch: true).Step(400);
        // Energy 1 is what is left of 3 after the cost of 2, so the cast was carried out within
        // frame 400 itself, although it was added while that frame's events were being handled.
        Assert.Equal((1, true), (contest.Battle.GetEnergyForAtkSide(), contest.Battle.IsAnyHalfPausing()));
    }

    [Fact]
    public void TheOtherSideCastsByItselfAndTheOwnOnlyWhenAsked()
    {
        using var contest = new SmallContest(Tables);
        contest.General(eBattleSide.Attack, hp: 1_000_000, skills: Trick);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Begin(frames: 9000).Step(600);
        // Lack of energy is not the reason: by frame 400 a caster under the same settings has the
        // 2 points he needs, and here 600 have passed.
        Assert.False(HasCast(contest));

        contest.Battle.SetAutoFight(true);
        contest.Step(600);
        Assert.True(HasCast(contest));
    }

    [Fact]
    public void WrongEventsAreLeftOutAndToldOnce()
    {
        using var contest = new SmallContest();
        contest.General(eBattleSide.Attack, hp: 1_000_000);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        // One entry for each way to be wrong: a type that is not taken, a frame below 1, an
        // argument that is no number or is out of range, and a list with too few parts, too many
        // or NaN. All ten together give a single line in the log.
        foreach (var (frame, type, argument) in new[]
        {
            (9, 3, "1"), (9, 99, ""), (0, 5, "1"), (-5, 5, "1"), (9, 5, "one"), (9, 5, ""), (9, 7, "2"), (9, 8, "0_1_2"), (9, 8, "0_1_NaN_0_0"), (9, 8, "0_1_1_1_1_1"),
        })
            contest.Battle.AddBattleEvent(frame, type, argument);
        Assert.Empty(contest.Datas.Record.DictEvent);
        Assert.Single(contest.Log.Lines, line => line.Contains("left out"));

        // Of those that can be read, none does harm.
        for (var i = 0; i < 1_000_000; i++)
            contest.Battle.AddBattleEvent(int.MaxValue - i, 5, "1");
        // These are well formed but may name a role that does not exist, such as 77 or -1. Only
        // frame 9 lies within the 60 that are played; the million events before are near
        // int.MaxValue, so the contest must end without reaching them.
        foreach (var (type, argument) in new[] { (5, "1"), (5, "77"), (5, "-1"), (6, "77"), (7, "0"), (8, "1_5_10_0_-10") })
            contest.Battle.AddBattleEvent(9, type, argument);
        Assert.Equal(eBattleResult.Fail, contest.Begin(frames: 60, isWatch: true).End());
    }

    [Theory]
    [InlineData(nameof(ConstCtrl.PVPHeroDie))]
    [InlineData(nameof(ConstCtrl.PVPBattleEvent))]
    [InlineData(nameof(ConstCtrl.PVPBattleEnd))]
    public void ScriptsMayBeginTheNextBattleWhenTheyHearOfThisOne(string moment)
    {
        using var contest = new SmallContest(Tables);
        var fallen = contest.General(eBattleSide.Defense);
        contest.General(eBattleSide.Attack);
        contest.Battle.AddBattleEvent(10, (int)ePVPBattleEvent.ShowAtkSkillInfo, "1");
        // Starts a whole new battle from inside a message of the old one. When the handler
        // returns, the rest of the old frame still unwinds, and it must not touch the new battle.
        contest.OnTold = told =>
        {
            if (!told.StartsWith(moment))
                return;

            contest.OnTold = null;
            contest.Battle.Clear();
            contest.General(eBattleSide.Attack, hp: 1_000_000);
            contest.General(eBattleSide.Defense, hp: 1_000_000);
            contest.Battle.AddGodSkill(Trick);
            contest.Begin(frames: 90);
        };
        contest.Begin().Step(10);
        // If the event at frame 10 has already started the next battle, the fallen general belongs
        // to the old one and must not be put on the new list. Otherwise his removal brings news of
        // his death and, as he is the only defender, of the end.
        if (contest.OnTold != null)
            contest.Datas.AddDelete(fallen);
        contest.StepUntil(() => contest.OnTold == null);
        // Both clocks at 0 show that the rest of the old frame moved neither the new contest nor
        // its god, who is there because AddGodSkill was called before Begin.
        Assert.Equal((0, 0, BattleStatus.BattleRunning), (contest.Now, contest.Datas.PVPGod!.Now, contest.Datas.Status));

        contest.Step(60);
        // One general a side: nobody of the old line-up and no pending removal has come over.
        Assert.Equal((60, 1, 1), (contest.Now, contest.Datas.AttackGenerals.Count, contest.Datas.DefenseGenerals.Count));
    }

    [Fact]
    public void WhoComesFromFarOutsideWalksInAndStays()
    {
        using var contest = new SmallContest(Tables);
        // Skill 51 reaches only 6, so he has to come close, where the 60 of the other trick might
        // spare him the walk.
        var late = contest.General(eBattleSide.Attack, hp: 1_000_000, skills: 51);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Battle.SetRolePos(late.ID, -60, 0, 0);
        contest.Begin(frames: 9000);
        // Starting at -60 makes the first step count too. Were he set straight onto the edge at
        // -25, that step would measure 35 and break the upper limit of 1; the lower limit of 0.01
        // shows that he moved at all.
        var (before, longest) = (-60f, 0f);
        for (var i = 0; i < 900; i++)
        {
            contest.Step();
            var x = late.BaseData.Position.X;
            (longest, before) = (Math.Max(longest, Math.Abs(x - before)), x);
        }

        Assert.InRange(before, -25, 25);
        Assert.InRange(longest, 0.01f, 1);
    }

    [Fact]
    public void ItHurriesStandsStillAndJumps()
    {
        using var contest = new SmallContest();
        contest.General(eBattleSide.Attack, hp: 1_000_000);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Battle.SetJumpFrame(60);
        contest.Begin(frames: 9000).Step(2);
        // The first two steps cover the whole jump to frame 60. From there AddSpeed makes each
        // step worth two frames, so ten steps lead to 80.
        Assert.Equal(60, contest.Now);
        contest.Battle.AddSpeed();
        contest.Step(10);
        Assert.Equal(80, contest.Now);

        // Each pause has to be taken back.
        contest.Battle.Pause();
        contest.Battle.Pause();
        contest.Battle.Resume();
        contest.Step(10);
        // Two pauses and one resume leave one pause open, so ten steps change nothing. After the
        // second resume a step is worth two frames again, which gives 82: the speed outlives a
        // pause.
        Assert.Equal(80, contest.Now);
        contest.Battle.Resume();
        contest.Step();
        Assert.Equal(82, contest.Now);

        // The next one does not hurry.
        contest.Battle.Clear();
        contest.General(eBattleSide.Attack, hp: 1_000_000);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        contest.Begin(frames: 9000).Step(2);
        // Two steps give 2, neither 4 nor 60, so Clear has dropped both the speed and the jump.
        Assert.Equal(2, contest.Now);
    }

    /// <summary>
    /// Counts the shakes that reach the stage.
    /// </summary>
    sealed class Shaken : Stage
    {
        public int Times { get; private set; }
        public override void Shake(float seconds, float x, float z, Curve curve) => Times++;
    }

    [Fact]
    public void ASkippedContestEndsUnfeltAndTheNextIsSeenAgain()
    {
        using var contest = new SmallContest("""CfgCameraShake {1:{"duration":1.0}}""");
        contest.General(eBattleSide.Attack, hp: 1_000_000);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        var (before, table) = (Stage.Current, new Shaken());
        Stage.Current = table;
        contest.Begin(frames: 900);
        contest.Battle.PlayCamShake(1, 0.1f);
        contest.Battle.PlayCamShake(1, 1);      // its moment comes when nobody looks any more
        contest.Step(10);
        Assert.True(contest.Battle.Skip());
        // Skipping works once; a second call is refused while the first is still in force.
        Assert.False(contest.Battle.Skip());
        Assert.False(PVPController.IsRender);

        contest.Step(2);
        // The tuple is evaluated from left to right, so IsRender is read after End has finished
        // and turned it on again.
        Assert.Equal((eBattleResult.Fail, true), (contest.End(), PVPController.IsRender));
        Stage.Current = before;
        Assert.Equal(1, table.Times);
    }

    [Fact]
    public void AReserveTakesThePlaceOfWhoFell()
    {
        using var contest = new SmallContest();
        var fallen = contest.General(eBattleSide.Attack, 1);
        var friend = contest.General(eBattleSide.Attack, 2);
        contest.General(eBattleSide.Attack, 3, hp: 1_000_000);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        // ToArray puts both reserves into the line-up here and just once. Left lazy, the query
        // would add new ones whenever it was read.
        var reserves = Enumerable.Range(0, 2).Select(_ => contest.Reserve(eBattleSide.Attack).ID).ToArray();
        contest.Begin(frames: 9000).Step(2);

        fallen.AddHp(-100, null, false);
        contest.StepUntil(() => contest.Datas.GetRole(fallen.ID) == null);
        contest.Step();
        // The third general has hit points enough to keep the side alive, so the reserve comes for
        // the empty place and not because the side would be lost.
        Assert.Equal((true, false), (contest.Battle.IsReserveHeroInBattle(reserves[0]), contest.Battle.IsReserveHeroInBattle(reserves[1])));
        Assert.NotNull(contest.Datas.GetRole(reserves[0]));

        // One at a time.
        friend.AddHp(-100, null, false);
        contest.StepUntil(() => contest.Datas.GetRole(friend.ID) == null);
        contest.Step();
        // The first reserve is still fighting, so the second has to wait although another place is
        // free.
        Assert.False(contest.Battle.IsReserveHeroInBattle(reserves[1]));

        // Once, who fell may rise again.
        contest.Battle.RebornDeadRole(fallen, 0.5f, null);
        contest.Battle.RebornDeadRole(fallen, 1, null);
        contest.Step();
        // Half of the 100 he began with. The second call, which asked for all of it, has no
        // effect, or he would have 100.
        Assert.Equal(50, ((PVPEntity)contest.Datas.GetRole(fallen.ID)!).Hp);
    }

    [Fact]
    public void ASideIsNotLostWhileSomebodyWaits()
    {
        using var contest = new SmallContest();
        var fallen = contest.General(eBattleSide.Attack);
        contest.General(eBattleSide.Defense, hp: 1_000_000);
        var reserves = Enumerable.Range(0, 2).Select(_ => contest.Reserve(eBattleSide.Attack)).ToArray();
        contest.Begin(frames: 9000).Step(2);
        foreach (var next in reserves)
        {
            fallen.AddHp(-100, null, false);
            contest.StepUntil(() => contest.Datas.GetRole(next.ID) != null, 200);
            // The reserve who came in is the next to fall, so the second one comes only after the
            // first is gone.
            fallen = next;
        }

        fallen.AddHp(-100, null, false);
        Assert.Equal(eBattleResult.Fail, contest.End());
        // An end by frame 500, far below the limit of 9000, shows that the side lost because
        // nobody was left to wait, not because time ran out.
        Assert.InRange(BattleModel.Instance.LastEndTime, 0, 500);
    }

    /// <summary>It costs nothing and is ready before its pause is over.</summary>
    [Fact]
    public void TricksCannotStretchAContestForEver()
    {
        using var contest = new SmallContest(Tables.Replace("\"pvpNeedEnergy\":2,", ""));
        contest.General(eBattleSide.Attack, hp: 1_000_000, skills: Trick);
        contest.General(eBattleSide.Defense, hp: 1_000_000, skills: Trick);
        Assert.Equal(eBattleResult.Fail, contest.Begin(frames: 200).End());
        // The limit is 200 frames of battle time, which stands still in half pauses. LastEndTime
        // counts the paused frames as well, and 1000 is where they are cut off here, though the
        // next trick is always ready.
        Assert.Equal(1000, BattleModel.Instance.LastEndTime);
    }

    [Fact]
    public void TheLogsSayWhoFightsAndWhoHasDoneWhat()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var before = Host.PersistentData;
        (Host.PersistentData, ConstPVP.LOGBattle) = (folder, true);
        // The contest is declared inside the try, so it is disposed before the finally block
        // resets the shared settings and deletes the folder it logs to.
        try
        {
            using var contest = new SmallContest(Tables);
            contest.General(eBattleSide.Attack, attack: 77, skills: Trick);
            contest.Begin(frames: 30).End();
            // Single also fails on a second file, so each log must have been written exactly once.
            // The attack of 77 was chosen above to be found again in this text.
            var start = File.ReadAllText(Directory.GetFiles(folder + "/Log/Start").Single());
            Assert.Contains("4 77", start);
            Assert.Contains($"key {Trick}", start);
            Assert.Contains("attack damage:", File.ReadAllText(Directory.GetFiles(folder + "/Log/End").Single()));
        }
        finally
        {
            (Host.PersistentData, ConstPVP.LOGBattle) = (before, false);
            Directory.Delete(folder, true);
        }
    }
}
