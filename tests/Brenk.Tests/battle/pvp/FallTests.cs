/*
 * Plays short fights to check what happens to a general's skills, images and side once he falls.
 * Begin writes the skill under test into the tables as skill 9, sets up the general, a friend and
 * an enemy, and lets the contest run for 45 frames before handing back a Fight. Each test then
 * casts or takes health away, steps frame by frame and reads the outcome. Time is counted in
 * frames, thirty to a second, so the numbers of steps are part of what is tested.
 */
namespace Brenk.Tests;

/// <summary>What becomes of somebody's doings when he falls, and what he does as he falls.</summary>
public sealed class FallTests
{
    const string Tables = """
        CfgTarget {1:{"conTypes":[NotSide]},3:{"conTypes":[AllDead]}}
        CfgBullet {1:{"moveSpeed":90.0,"firstHurtRate":1.0}}
        """;

    /// <summary>
    /// Fields that skills 8 and 9 share. The target is left out because Second brings its own and
    /// Begin adds one for skill 9.
    /// </summary>
    const string Row = "\"buttleId\":1,\"skillDamage\":[1.0],\"attackRange\":99.0,\"skillstartTime\":999.0";

    // The second skill of some: ten bullets in a row.
    const string Second = "\"target\":1,\"type\":101,\"damageType\":PhysicalAttack,\"atkCountType\":TriggerMultipleAttack,\"atkCountTrigger\":1,\"bulletList\":[1,1,1,1,1,1,1,1,1,1],\"attackInterval\":0.1";

    readonly record struct Fight(SmallContest Contest, PVPEntityRole General, PVPEntityRole Enemy) : IDisposable
    {
        /// <summary>
        /// Looked up among the general's own skills, so CastCount does not include what the enemy
        /// casts with his skill 9.
        /// </summary>
        public PVPSkillBase Skill => General.SkillData!.GetSkillById(9)!;
        public bool IsOnField => Contest.Datas.GetRole(General.ID) != null;
        public void Dispose() => Contest.Dispose();

        /// <summary>
        /// Takes one frame itself, which callers must count: Cast and then Step(11) make twelve.
        /// </summary>
        public void Cast(PVPEntityRole caster)
        {
            PVPSkillMgr.CastSkill(caster, caster.SkillData!.GetSkillById(9), Contest.Datas, true);
            Contest.Step();
        }
    }

    /// <summary>
    /// The attack is the enemy's and the target belongs to skill 9 only. Doubled braces in the
    /// string stand for single ones, giving {9:{...},8:{...}}.
    /// </summary>
    static Fight Begin(string skill, int attack = 10, int target = 1)
    {
        var contest = new SmallContest($"{Tables}\nCfgSkill {{9:{{{Row},\"target\":{target},{skill}}},8:{{{Row},{Second}}}}}");
        var general = contest.General(eBattleSide.Attack, skills: 9);
        // This friend is still standing when the general has fallen, so the attackers are not all
        // gone.
        contest.General(eBattleSide.Attack, 2);
        var enemy = contest.General(eBattleSide.Defense, hp: 1000, attack: attack, skills: 9);
        contest.Begin(3000).Step(45);
        return new Fight(contest, general, enemy);
    }

    /// <summary>Ten bullets, three frames apart. He falls after twelve frames, or sends them as he falls.</summary>
    [Theory]
    [InlineData("\"type\":PVPSkillMultipleAttack", eSkillTriggerType.CDSkills, 970)]
    [InlineData("\"type\":PVPSkillMissileAttackFixBulletCount", eSkillTriggerType.CDSkills, 970)]
    [InlineData("\"type\":PVPSkillAttackFixBulletCount", eSkillTriggerType.CDSkills, 950)]
    [InlineData("\"type\":PVPSkillMultipleAttack", eSkillTriggerType.DieSkill, 900)]
    [InlineData("\"type\":PVPSkillAttackFixBulletCount", eSkillTriggerType.DieSkill, 900)]
    [InlineData("\"type\":101,\"atkCountType\":CastAnotherSkill,\"atkCountTrigger\":1,\"atkCountSkill\":8", eSkillTriggerType.CDSkills, 960)]
    [InlineData("\"type\":101,\"atkCountType\":CastAnotherSkill,\"atkCountTrigger\":1,\"atkCountSkill\":8", eSkillTriggerType.DieSkill, 900)]
    public void TheDeadDoNotShoot(string type, eSkillTriggerType moment, long left)
    {
        using var fight = Begin($"{type},\"count\":10,\"attackInterval\":0.1,\"skillTriggerType\":{moment}");
        // With DieSkill nobody casts: the fall itself must set the skill off.
        if (moment != eSkillTriggerType.DieSkill)
            fight.Cast(fight.General);
        fight.Contest.Step(11);
        fight.General.AddHp(-100, null, false);
        // Ten bullets leave within 27 frames, so 80 give the last one time to land. Each takes 10
        // health: 970 means three got through, 900 all ten.
        fight.Contest.Step(80);
        Assert.Equal(left, fight.Enemy.Hp);
    }

    /// <summary>His last skill takes a second. Who might have lived on goes when it is over, all others a little later.</summary>
    [Theory]
    [InlineData(true, true, 30)]
    [InlineData(true, false, 90)]
    [InlineData(false, true, 30)]
    [InlineData(false, false, 90)]
    public void WhoFallsCastsHisLastSkillOnceAndTakesHisImagesAlong(bool isHit, bool hasAngel, int frames)
    {
        // An attack of 100 lets a single cast of the enemy kill the general, who has 100 health.
        using var fight = Begin("\"type\":101,\"implementTime\":1.0,\"skillTriggerType\":DieSkill", attack: 100);
        var (contest, general) = (fight.Contest, fight.General);
        var image = contest.Clone(eBattleSide.Attack, 3);
        // Only images in this list are tied to him, and the test expects them to die when he does.
        general.CheckAndAddComp<PVPComClone>().cloneList.Add(image);
        if (hasAngel)
            general.AddComp<PVPComDeadRevive>();

        Kill();
        contest.Step(2);
        Assert.Equal((eAnimationState.Dead, 1, true), (general.AnimationState, fight.Skill.CastCount, image.IsDead));
        contest.Step(10);
        Assert.Equal(eAnimationState.Dead, general.AnimationState);
        // The 12 frames stepped since his death are added to those StepUntil counts, so the sum
        // compares with the whole stay of 30 or 90 frames, with four to spare.
        Assert.InRange(contest.StepUntil(() => !fight.IsOnField) + 12, frames, frames + 4);
        Assert.Equal(1, fight.Skill.CastCount);

        // Coming back must make the last skill ready again, so a second fall raises the count from
        // 1 to 2.
        contest.Battle.RebornDeadRole(general, 1, null);
        contest.Step(2);
        Kill();
        contest.Step(2);
        Assert.Equal(2, fight.Skill.CastCount);

        void Kill()
        {
            if (!isHit)
                general.AddHp(-100, null, false);
            else
                fight.Cast(fight.Enemy);
            // A hit needs some frames to arrive after the cast, so wait for the death, 30 frames
            // at most.
            contest.StepUntil(() => general.IsDead, 30);
        }
    }

    [Fact]
    public void ASideIsBeatenWhenNobodyGetsUpAndThenTheClockStops()
    {
        using var fight = Begin("\"type\":PVPDieSkillReborn,\"skillTriggerType\":DieSkill");
        // The first fall is undone by the skill, which brings him back with 300 health. The second
        // is final, as he gets up only once.
        foreach (var isLast in (bool[])[false, true])
        {
            var left = fight.Contest.Battle.GetCurBattleTime();
            fight.Enemy.AddHp(-1000, null, false);
            // Not beaten yet even at the last fall: the side is judged in the frames that follow,
            // after a last skill has had its chance.
            Assert.False(fight.Contest.Battle.IsBeaten(1));
            fight.Contest.Step(2);
            Assert.Equal((isLast, isLast ? 0 : 300), (fight.Contest.Battle.IsBeaten(1), fight.Enemy.Hp));
            // While the fight goes on, two steps cost two frames. Once the side is beaten they
            // cost none.
            Assert.Equal(isLast ? left : left - 2, fight.Contest.Battle.GetFramesLeftToDecide());
        }
    }

    [Fact]
    public void ASkillCanCallBackWhoHasLeftTheField()
    {
        using var fight = Begin("\"type\":PVPSkillSetHp,\"consumehp\":30.0,\"skillTriggerType\":CDSkills", target: 3);
        fight.General.AddHp(-100, null, false);
        // Waiting until he is gone also makes the friend the first of AttackGenerals, which the
        // lookup by index 0 below relies on.
        fight.Contest.StepUntil(() => !fight.IsOnField);

        // A friend stands in his place by now.
        var place = fight.General.BaseData.Position;
        ((PVPEntityRole)fight.Contest.Datas.AttackGenerals.GetIndex(0)!).SetInitPos(place);
        fight.Cast(fight.Enemy);
        fight.Contest.Step();
        // His old place is taken, so he must come back near it, at least 2 away, and not on top of
        // the friend.
        Assert.InRange(Vec.Distance(place, fight.General.BaseData.Position), 2, 8);
        Assert.Equal((true, 30, false), (fight.IsOnField, fight.General.Hp, fight.General.IsDead));
        Assert.Empty(fight.Contest.Datas.DeadRoleList);
    }
}
