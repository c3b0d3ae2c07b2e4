/*
 * Casts powers that need no weapon and checks what they leave behind: places on the ground, buffs,
 * links between guests, deaths and returns. Most tests put guests on the lane with mBattle.Guest,
 * set a power off through Cast, which goes straight to BattleController, and step the battle until
 * its effect must show. Others start the power by a hit or call InitSacrifice and SetReBornWithHp
 * directly. Places reads the resulting spots back as text. A guest's x is his "at" minus 20, and
 * 30 frames make a second.
 */
namespace Brenk.Tests;

/// <summary>What guests do without a weapon.</summary>
public sealed class PowerTests : IDisposable
{
    /// <summary>
    /// The rows hang together by id: skills 7 and 8 give buff 1, whose 5 points the tests read
    /// back; 5 and 9 lay affects 1 and 2; 6 does nothing but include 5. Buff 2 is what calls a dead
    /// guest back.
    /// </summary>
    readonly SmallBattle mBattle = new("""
        CfgSkill {
            1:{"type":SkillSpawnAffectOnGrid,"cellCount":4,"cellAffec":1,"delayTime":0.2},
            2:{"type":SkillSelfDestroy,"selfDestroySkill":1,"summonId":1},
            3:{"type":SkillSacrifice,"target":1,"attackRange":5.0,"damageId":1},
            4:{"type":SkillLifeLink},
            5:{"type":SkillCreateAffectAtBirthPoint,"movePoint":[1,0],"cellAffec":1},
            6:{"type":SkillIncludeSkill,"atkCountSkill":5},
            7:{"type":SkillBuff,"target":1,"attackRange":9.0,"buffArr":[1]},
            8:{"type":SkillSummonAffect,"allyBuff":[1],"allyRadius":5.0},
            9:{"type":SkillCreateAffectAtBirthPoint,"movePoint":[0],"cellAffec":2,"returnDistance":4.0}}
        CfgBuffRule {0:{"type":Value}}
        CfgBuff {
            1:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"targetSelect":1,"targetType":-1},
            2:{"type":ReBornOnBuff,"value":50.0,"duration":99.0,"targetType":-1}}
        CfgTarget {1:{"num":-1,"conTypes":[eConSelectSameSize,eExcludeSelf,eConAttackRange]}}
        CfgSummon {1:{"type":4}}
        CfgDamage {1:{"DevourPer":0.5}}
        CfgAffect {1:{"effectId":1,"hp":1},2:{"effectId":1,"hp":1,"returnRadius":2}}
        CfgEffect {1:{"type":NoChaseExplode,"res":1},540901:{"type":NoChaseExplode,"res":1}}
        """);

    public void Dispose() => mBattle.Dispose();

    /// <summary>
    /// Four places lie 3 apart. At 13 the guest stands at x = -7 and the next point is 0: two
    /// places fit into those 7, at 0 and -3, and the other two go on to 3 and 6. At 19 only 1 is
    /// left, so all four lie beyond the point. At 39 he is at 19, just before the turn at 20, and
    /// the trail runs back from there.
    /// </summary>
    [Theory]
    [InlineData(13, "0 -3 3 6")]            // from the next point back to him, then on along the lane
    [InlineData(0, "-20 -17 -14 -11")]      // all of them fit before the next point
    [InlineData(19, "3 6 9 12")]            // none does
    [InlineData(39, "17 14 11 8")]          // where it turns back
    public void ATrailLiesAheadOnTheLane(float at, string cells)
    {
        mBattle.Battle.AddAttackPath(SmallBattle.Lane, 0, 0, 0);
        Cast(1, mBattle.Guest(speed: 0, at: at));
        // The delayTime of 0.2 seconds is 6 frames: nothing may lie there after 5, everything
        // after 7.
        mBattle.Step(5);
        Assert.Equal(0, mBattle.Datas.Affects.Count);
        mBattle.Step(2);
        Assert.Equal(cells, Places());
    }

    /// <summary>
    /// Places follow the order of movePoint, which is [1,0], and not that of the birth points;
    /// hence 8 before 4.
    /// </summary>
    [Fact]
    public void PlacesAreLaidWhereGuestsAppear()
    {
        mBattle.Proxy.AddBirthPoint(4, 0, 0);
        mBattle.Proxy.AddBirthPoint(8, 0, 0);
        Cast(5, mBattle.Guest());
        mBattle.Step();
        Assert.Equal("8 4", Places());
    }

    [Fact]
    public void PiecesOfAGuestComeBackFromWhereTheyAreAndCastTogether()
    {
        var guest = mBattle.Guest(speed: 0, at: 10);
        var piece = mBattle.Battle.GetPieceEnemy(1, 1, 7, 1, guest);
        mBattle.Battle.SetPieceEnmemyStartPoint(piece, -16, 0, 0);
        piece.InitHp(10);
        mBattle.Battle.AddEntity(piece);
        mBattle.Step(16);
        // Halfway between its start at -16 and the guest at -10. Its start and health are set
        // before AddEntity, so it enters the battle complete.
        Assert.Equal(-13, piece.PosCurrent.X, 0.3f);
        mBattle.Step(20);
        // Skill 7 leaves its own caster out, so the guest can have these 5 points only from the
        // piece.
        Assert.Equal(5, guest.GetBuffValue(eAttribute.PhysicalAttack));
    }

    /// <summary>There is nobody to turn to first.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(6)]         // included in another one
    [InlineData(8)]
    public void TowersHaveSuchPowersToo(int id)
    {
        var tower = mBattle.Tower(skills: id);
        mBattle.Step(10);
        // Skill 6 only wraps skill 5, so the casts are counted on OtherSkill where there is one.
        // None of the rows has a waiting time, which is why 10 frames are enough for several
        // casts.
        Assert.InRange((tower.NormalSkill!.OtherSkill ?? tower.NormalSkill).CastCount, 2, 10);
    }

    /// <summary>
    /// With an allyRadius of 5 around x = 0, the guest at 4 is helped and the one at 6 isn't. The
    /// caster helps himself too, the tower gets nothing.
    /// </summary>
    [Fact]
    public void SomeHelpTheirOwnSideAroundThem()
    {
        AttributeEntity[] all = [mBattle.Guest(at: 20), mBattle.Guest(at: 24), mBattle.Guest(at: 26), mBattle.Tower()];
        Cast(8, all[0]);
        Assert.Equal([5, 5, 0, 0], all.Select(one => one.GetBuffValue(eAttribute.PhysicalAttack)));
    }

    /// <summary>
    /// From x = -3 at speed 3 he would reach 7 in 100 frames. The place at 0 turns him round at its
    /// returnRadius, x = -2, and throws him back by 4, so he keeps walking between -6 and -2.
    /// </summary>
    [Fact]
    public void SomePlacesSendBackWhoComesNear()
    {
        mBattle.Proxy.AddBirthPoint(0, 0, 0);
        Cast(9, mBattle.Tower());
        var guest = mBattle.Guest(speed: 3, at: 17);
        mBattle.Step(100);
        Assert.InRange(guest.PosCurrent.X, -6, -2);
    }

    [Fact]
    public void SomeEndThemselves()
    {
        // The health is beyond the range of a 32-bit int, so the blow he deals himself must not be
        // cut down to one.
        var guest = mBattle.Guest(hp: 5_000_000_000);
        Cast(2, guest);
        Assert.True(guest.IsDead);
        Assert.Contains(mBattle.Told, line => line.StartsWith("BattleEnemySummon"));
    }

    /// <summary>Its power costs it its health, which must not set off the power again.</summary>
    [Fact]
    public void SomeAnswerAHit()
    {
        var guest = mBattle.Guest(hp: 100, speed: 0);
        (guest.HpTriggerSkill, guest.AttackCountTriggerSkill) = (2, 1);
        guest.AddHp(-1, null, false);
        Assert.True(guest.IsDead);
        Assert.Single(mBattle.Told, line => line.StartsWith("BattleEnemySummon"));
    }

    /// <summary>
    /// Skill 3 reaches 5, so the guest 2 away is taken and the one 10 away is left alone. While it
    /// lasts, neither eater nor eaten can be hurt; Clear gives that back to the owner.
    /// </summary>
    [Fact]
    public void SomeLiveOnOthers()
    {
        var (owner, near, far) = (mBattle.Guest(at: 10), mBattle.Guest(at: 12), mBattle.Guest(at: 20));
        var skill = Cast(3, owner);
        Assert.Equal((false, false, true), (owner.IsHurtable, near.IsHurtable, far.IsHurtable));
        skill.Clear(owner, mBattle.Datas);
        Assert.True(owner.IsHurtable);

        Cast(4, owner);
        Assert.Same(near, owner.LifeLink);

        // What they share is given once, and whoever gives himself up dies alone.
        owner.SetHpByPercent(0.5f);
        near.SetHpByPercent(0.5f);
        Cast(4, owner);
        Assert.Equal((50, 50), (owner.Hp, near.Hp));
        // A guest has one partner at a time: linking far to near must also cut the link on the
        // owner's side, or he would go on pointing at someone who no longer points back.
        far.SetLifeLinkTarget(near);
        Assert.Null(owner.LifeLink);
        Cast(2, near);
        Assert.Equal((true, false, null), (near.IsDead, far.IsDead, far.LifeLink));
    }

    /// <summary>Eaten to the end, or dropped on the way because the other one has gone.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(20)]
    [InlineData(80)]
    public void WhoIsEatenAndCalledBackIsHimselfAgain(int frames)
    {
        var (guest, other) = (mBattle.Guest(speed: 0, at: 10), mBattle.Guest(speed: 0, at: 12));
        // Buff 2 brings him back with 50. Hp is 50 in all three cases and not the 100 he began
        // with, so he has died and returned whether the other one leaves after 20, 80 or 200
        // frames.
        BuffMgr.AddBuff(2, guest, guest, null, mBattle.Datas);
        guest.InitSacrifice(other, 0.5f);
        mBattle.Step(frames);
        mBattle.Battle.DeleteEnity(other);
        mBattle.Step(5);
        Assert.Equal((false, 50, true, true), (guest.IsDead, guest.Hp, guest.IsHurtable, guest.GetVisible()));
    }

    /// <summary>Called back in the very frame of his end, and taken while he was in the air. Nothing hangs on him any more.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]       // another one was quicker
    public void WhoIsCalledBackAtOnceLivesOnTheGround(int damage)
    {
        var (guest, other) = (mBattle.Guest(speed: 0, at: 10), mBattle.Guest(speed: 0, at: 12));
        // Lifted by 3 so that the check of Y below means something: his return has to put him on
        // the ground. With a damage of 100 he dies from the hit while being eaten, with 0 from
        // being eaten.
        guest.PosCurrent += new Vector3(0, 3, 0);
        guest.InitSacrifice(other, 0.5f);
        mBattle.Step(20);
        guest.AddHp(-damage, null, false);
        mBattle.StepUntil(() => guest.IsDead, 200);
        guest.SetReBornWithHp(50, null);
        mBattle.Step(5);
        Assert.Equal((false, 50, 0, 0), (guest.IsDead, guest.Hp, guest.PosCurrent.Y, mBattle.Datas.Effects.Count));
    }

    /// <summary>A buff that comes late finds his body. He is one more to be killed again.</summary>
    [Fact]
    public void WhoIsCalledBackWhereHeLiesStays()
    {
        var guest = mBattle.Guest(speed: 0);
        guest.AddHp(-100, null, false);
        mBattle.Step(10);
        Assert.Equal(0, mBattle.Battle.GetCurUndeadMonsterNum());
        guest.SetReBornWithHp(50, null);
        mBattle.Step(80);
        Assert.Equal((50, 1, false), (guest.Hp, mBattle.Battle.GetCurUndeadMonsterNum(), mBattle.Proxy.IsEntityDead(guest.ID)));
        // The second time he is killed with no step between call and blow, while his return has
        // only begun. He must still leave Attacks, or the battle would go on counting him.
        guest.AddHp(-50, null, false);
        mBattle.Step(10);
        guest.SetReBornWithHp(50, null);
        guest.AddHp(-50, null, false);
        mBattle.StepUntil(() => mBattle.Datas.Attacks.Count == 0, 80);
    }

    /// <summary>Nobody can hurt a guest who lives on others; that must not outlast the power.</summary>
    [Fact]
    public void APowerThatCutsInEndsTheOneBefore()
    {
        var guest = mBattle.Guest();
        guest.Skills!.CastSkillById(3, guest, mBattle.Datas);
        Assert.False(guest.IsHurtable);
        (guest.HpTriggerSkill, guest.HpTiggerSkillPercent) = (4, 1);
        guest.AddHp(-1, null, false);
        Assert.True(guest.IsHurtable);
    }

    /// <summary>
    /// Casts at once, without asking TryCastCheck first, and returns the skill so that a test can
    /// end it with Clear.
    /// </summary>
    static PVESkill Cast(int id, AttributeEntity owner)
    {
        var skill = SkillMgr.Instance.GetSkill(id)!;
        BattleController.Instance.CastSkill(owner, skill);
        return skill;
    }

    string Places() => string.Join(" ", Enumerable.Range(0, mBattle.Datas.Affects.Count).Select(i => MathF.Round(mBattle.Datas.Affects.GetIndex(i).PosCurrent.X)));
}
