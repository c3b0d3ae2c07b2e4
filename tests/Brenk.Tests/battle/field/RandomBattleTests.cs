/*
 * Plays battles made up from a seed and demands that none throws, that nobody is left after the
 * final killing, and that BattleFactory counts no entity after disposal. Play sets up towers and
 * guests, then lets Interfere meddle before each of 600 steps, while Answer reacts to what the
 * battle tells the scripts; End kills the guests and steps on until Left is empty. The choices
 * come from one Rng in the order of the calls, so adding or removing a draw changes what a seed
 * plays.
 */
namespace Brenk.Tests;

/// <summary>Battles of rows that nobody would write. Whatever they do, the battle goes on, ends and leaves nobody behind.</summary>
public sealed class RandomBattleTests
{
    const int Frames = 600;

    [Fact]
    public void RunToTheirEnd() => PlayAll(1, 12);

    /// <summary>
    /// Goes on where the short run stops, with seeds 13 to 1012, and runs only when asked for.
    /// </summary>
    [Fact(Explicit = true)]
    public void AThousandRunToTheirEnd() => PlayAll(13, 1000);

    /// <summary>In every other one, some numbers are as wrong as a slip of the finger can make them.</summary>
    static void PlayAll(int first, int count)
    {
        var faults = new List<string>();
        for (var seed = first; seed < first + count; seed++)
        {
            // A failed assertion is an exception too, so one bad battle does not hide the others.
            // The seed in the message is enough to play it again.
            try
            {
                new RandomBattle(seed).Play();
            }
            catch (Exception e)
            {
                faults.Add($"Battle {seed}: {e.Message}");
            }
        }

        Assert.Empty(faults);
    }

    sealed class RandomBattle(int seed)
    {
        const int Rows = RandomTables.Rows;
        /// <summary>
        /// Each arriving guest takes one life, so with a million the battle is not lost before its
        /// frames are over.
        /// </summary>
        const int Lives = 1_000_000;

        readonly Rng mRng = new(seed);
        SmallBattle mBattle = null!;

        /// <summary>
        /// Every read draws again, so three Ids in one call are mostly three different rows. The
        /// upper bound is exclusive, which gives 1 to 40.
        /// </summary>
        int Id => mRng.Int(1, Rows + 1);

        public void Play()
        {
            // Even seeds get tables with slips, odd ones do not.
            using (mBattle = new SmallBattle(new RandomTables(seed, hasSlips: seed % 2 == 0).ToString(), Lives))
            {
                // The battle draws from a generator of its own. Without this seed, mRng alone
                // would not make a run repeatable.
                UtilBattle.Random.SetSeed(seed);
                SetUp();
                for (var frame = 0; frame < Frames; frame++)
                {
                    Interfere();
                    mBattle.Step();
                }

                End();
            }

            // Stands behind the using block because the count must be taken after the battle is
            // disposed.
            Assert.Equal(0, BattleFactory.Count);
        }

        void SetUp()
        {
            mBattle.OnTold = Answer;
            mBattle.Proxy.AddBirthPoint(-20, 0, 0);
            mBattle.Proxy.AddBirthPoint(0, 0, 5);
            mBattle.Proxy.AddBirthPoint(10, 0, -5);
            mBattle.Battle.AddAttackPath(2, 0, 0, 10);
            mBattle.Battle.AddAttackPath(2, 0, 0, 0);
            mBattle.Battle.AddAttackPath(2, 20, 0, 0);
            mBattle.Battle.AddLineOnly([2], SmallBattle.End);
            mBattle.Proxy.IsAutoFight = mRng.Int(0, 2) == 0;
            mBattle.Battle.AddArtifactSkill(Id, 1, 1);
            mBattle.Battle.AddEndPointsSkillByTriggerSkill(Id);

            for (var i = 0; i < 4; i++)
            {
                var tower = mBattle.Tower(mRng.Float(-15, 15), mRng.Float(-8, 8), mRng.Int(1, 100), Id, Id, Id);
                tower.EnergyRecovorPerFrame = 1;
            }

            for (var i = 0; i < 12; i++)
            {
                // One in four times AddOther also puts a box, a statue, a wanderer and an NPC on
                // the field. It still returns an ordinary enemy, so the loop adds its 12 guests
                // either way.
                var guest = Guest(mRng.Int(0, 4) == 0 ? AddOther() : mBattle.Battle.GetEnemy(Id));
                mBattle.Battle.SetEnemyData(guest, mRng.Int(0, 300), mRng.Int(1, 3), mRng.Int(0, 3), null);
            }
        }

        AttributeEnemy Guest(AttributeEnemy guest)
        {
            guest.InitHp(mRng.Int(1, 2000));
            guest.SetMoveSpeed(mRng.Float(0.5f, 8));
            guest.DefenseType = mRng.Int(1, 3);
            guest.ConsumeLife = 1;
            // Independent draws: one guest in two gets a normal skill, one in four a dead skill,
            // one in six shifts its shape and one in six can be called back to life. A guest may
            // have them all.
            if (mRng.Int(0, 2) == 0)
                mBattle.Battle.AddNormalSkill(guest, Id, 1, -1, -1);
            if (mRng.Int(0, 4) == 0)
                mBattle.Battle.AddDeadSkill(guest, Id);
            if (mRng.Int(0, 6) == 0)
                guest.SetShapeShift(Id);
            if (mRng.Int(0, 6) == 0)
                guest.SetAsResurrectable();
            return guest;
        }

        AttributeEnemy AddOther()
        {
            mBattle.Battle.CreateBoxByIdAndPos(mRng.Float(-9, 9), 0, 2, Id, 1).InitHp(50);
            var statue = mBattle.Battle.CreateStaicMonster(mRng.Float(-9, 9), 0, -2, Id);
            statue.InitHp(50);
            mBattle.Battle.SetStaticMonsterData(statue, 1);
            mBattle.Battle.SetWandererMonsterData(mBattle.Battle.CreateWandererMonster(3, 0, 3, Id), 10, null);
            // Guest returns the very object it was given, so the cast back to AttributeNpc holds.
            mBattle.Battle.SetNpcData((AttributeNpc)Guest(mBattle.Battle.GetNpc(Id)), 20, 1, null, "fall", "friend");
            return mBattle.Battle.GetEnemy(Id);
        }

        /// <summary>What players and scripts do meanwhile.</summary>
        void Interfere()
        {
            var datas = mBattle.Datas;
            // The cases are tried from the top. 0 pauses and 1 to 9 resume, so a pause is soon
            // lifted. 13 to 29 put a buff on a guest, but without guests the guard fails and they
            // fall through to the buff between towers. From 40 on, four frames in five, nothing
            // happens.
            switch (mRng.Int(0, 200))
            {
                case 0: mBattle.Battle.PauseBattle(); break;
                case < 10: mBattle.Battle.ResumeBattle(); break;
                case 10: mBattle.Proxy.SetSpeed(mRng.Int(1, 5)); break;
                case 11: mBattle.Battle.ClearBattleEffect(); break;
                case 12: mBattle.Battle.AddSkillById(datas.Towers.GetIndex(0), Id, 1); break;
                case < 30 when datas.Attacks.Count > 0:
                    var guest = datas.Attacks.GetIndex(mRng.Int(0, datas.Attacks.Count));
                    BuffMgr.AddBuff(Id, datas.Towers.GetIndex(0), guest, null, datas);
                    break;
                case < 40: BuffMgr.AddBuff(Id, datas.Towers.GetIndex(0), datas.Towers.GetIndex(1), null, datas); break;
            }
        }

        /// <summary>The scripts make whom others call. Now and then they have had enough, in the middle of it all.</summary>
        void Answer(string told)
        {
            // Two in 1500 messages replace or restart the battle while it is still in the middle
            // of a step. Both return at once, since what was told belongs to the battle that has
            // just ended.
            switch (mRng.Int(0, 1500))
            {
                case 0:
                    mBattle.Begin(Lives);
                    SetUp();
                    return;
                case 1:
                    mBattle.Battle.EndBattle();
                    mBattle.Battle.StartBattle();
                    return;
            }

            // Guests who are called may call others themselves. Above 100, calls go unanswered, or
            // their number could grow without end.
            if (mBattle.Datas.Attacks.Count > 100)
                return;

            var battle = mBattle.Battle;
            if (told.StartsWith("BattleBossSummon") && mBattle.ToldValue<ComBossSummon>() is { } call)
            {
                var guest = Guest(battle.GetEnemy(call.MonsterId));
                battle.SetAttackPathForBossSummon(guest, call);
                battle.AddDelayEntity(guest);
            }
            else if (told.StartsWith("BattleEnemySummon") && mBattle.ToldValue<ComSummon>() is { } summon)
            {
                for (var i = 1; i <= summon.Count; i++)
                    battle.SetAttackPathInSummonAngle(Guest(battle.GetEnemy(Id)), summon, i);
            }
            else if (told.StartsWith("BattleBulletSpawnEnemy") && mBattle.ToldValue<AttributeSpawnBullet>() is { } bullet)
            {
                var guest = Guest(battle.GetEnemy(Id));
                guest.PosCurrent = bullet.PosCurrent;
                battle.SetAttackPathInSpawnBullet(guest, bullet);
                battle.AddDelayEntity(guest);
            }
        }

        /// <summary>Once all guests are killed and all others are gone, nothing goes on.</summary>
        void End()
        {
            // Without this, Answer would go on making guests or start the battle again, and the
            // field might never empty.
            mBattle.OnTold = null;
            mBattle.Proxy.SetSpeed(1);
            for (var i = 0; i < 2000 && Left().Any(); i++)
            {
                // Killing is repeated every 30 steps to reach those who turn up after the last
                // round, such as the revived. Towers and NPCs stay until step 300 and are then
                // removed, as KillAllMonster is not relied on for them.
                if (i % 30 == 0)
                    mBattle.Battle.KillAllMonster();
                if (i == 300)
                    SendAway();
                // A pause from Interfere may still be on, and the steps would then bring nobody
                // closer to the end.
                mBattle.Proxy.ClearPause();
                mBattle.Step();
            }

            if (Left().FirstOrDefault() is { } last)
                Assert.Fail($"{last.GetType().Name} {last.ConfigId} is left.");
        }

        void SendAway()
        {
            // Deleting must shorten the list at once: index 0 is then the next one, and the loop
            // ends.
            while (mBattle.Datas.Towers.Count > 0)
                mBattle.Battle.DeleteEnity(mBattle.Datas.Towers.GetIndex(0));
            while (mBattle.Datas.NPCs.Count > 0)
                mBattle.Battle.DeleteEnity(mBattle.Datas.NPCs.GetIndex(0));
        }

        /// <summary>Everybody whose time does not run out.</summary>
        IEnumerable<AttributeEntity> Left()
        {
            foreach (var list in new[] { mBattle.Datas.Attacks, mBattle.Datas.Effects })
            {
                for (var i = 0; i < list.Count; i++)
                {
                    // A LastDisappearFrame of -1 means that no end is set; whoever has one will go
                    // by itself. An effect is also excused if its source may stay, and a missing
                    // source excuses nothing.
                    if (list.GetIndex(i) is { LastDisappearFrame: -1 } entity && !MayStay(entity) && !MayStay(entity.Source))
                        yield return entity;
                }
            }
        }

        /// <summary>The ends of the lanes, and those who wait to be called back to life.</summary>
        static bool MayStay(AttributeEntity? entity) => entity is AttributeEndPoint || entity is { IsDead: true } && entity.IsResurrectable();
    }
}
