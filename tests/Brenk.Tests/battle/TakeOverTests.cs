/*
 * Follows buffs, effects and hurting places from one tower to its successor. Improve builds the
 * next tower with SmallBattle.Tower and hands both to Leave, which deletes the old one and then
 * lets the new one TakeOver from it. Strengthened and Give prepare what is to be handed on.
 * StageWithoutModels holds back the models, so that a test can tell what works at once from what
 * has to wait for a model.
 */
namespace Brenk.Tests;

/// <summary>What is left to whoever comes after a tower that was improved or sold.</summary>
public sealed class TakeOverTests : IDisposable
{
    const float Value = 5;

    /// <summary>
    /// Buffs 2 and 3 share an overlay type, and 3 has the priority, so it holds 2 back for its one
    /// second. Skill 1 may be released only once; what hurts after that is the place it leaves,
    /// through skill 2.
    /// </summary>
    readonly SmallBattle mBattle = new("""
        CfgSkill {
            1:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":60.0,"damageType":PhysicalAttack,"target":1,"buttleId":1,"limitOfReleaseTimes":1},
            2:{"type":SkillRangedAttack,"probability":100,"attackRange":5.0,"waitTime":0.5,"damageType":PhysicalAttack,"target":1,"buttleId":2},
            3:{"type":SkillBuff}}
        CfgBullet {1:{"moveSpeed":30.0,"affect":1,"isExplodeAffect":1},2:{"moveSpeed":30.0,"firstHurtRate":1.0}}
        CfgAffect {1:{"effectId":1,"skillId":2,"hp":1}}
        CfgEffect {1:{"type":ChaseHit,"res":1}}
        CfgTarget {1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber],"num":1}}
        CfgBuffRule {0:{"type":Value},1:{"type":Priority}}
        CfgBuff {
            1:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"targetSelect":1,"targetType":-1,"effect":1},
            2:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"overlayType":1,"probability":0.5,"targetSelect":1,"targetType":-1},
            3:{"type":PhysicalAttack,"mathType":IntType,"value":7.0,"duration":1.0,"overlayType":1,"priority":1,"targetSelect":1,"targetType":-1},
            4:{"type":BuffPlayAnimNow,"animName":"dance","duration":9.0,"targetSelect":1,"targetType":-1}}
        """);

    readonly Stage mStage = Stage.Current;

    public void Dispose()
    {
        // Tests put their own stage into this static property and leave it there, so it is
        // restored here for whoever runs next.
        Stage.Current = mStage;
        mBattle.Dispose();
    }

    [Fact]
    public void WhatATrickHasGivenWorksAtOnceAndIsSeenOnTheModel()
    {
        var (last, stage) = (Strengthened(), new StageWithoutModels());
        Give(4, last);
        Stage.Current = stage;
        // The tower in the middle is replaced before a single frame has passed, so it must hand on
        // even what it has only just received.
        var next = Improve(Improve(last));
        Assert.Equal(Value, next.GetBuffValue(eAttribute.PhysicalAttack));
        mBattle.Step(5);
        Assert.Equal((Value, 0), (next.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));

        // Until now the value counted but no effect existed. With the model there, the effect and
        // the clip have to be made up for.
        next.IsFinishRender = true;
        mBattle.Step(5);
        Assert.Equal((Value, 1, "dance"), (next.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count, stage.Clip));
        mBattle.Step(300);
        Assert.Equal((0, 0), (next.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));
    }

    [Fact]
    public void WhatHasHadItsLuckAndWaitsForAStrongerOneComesBack()
    {
        var tower = mBattle.Tower();
        // Buff 2 takes hold only with a probability of 0.5, so it is given until it does.
        while (tower.buff!.Buffs.Count == 0)
            Give(2, tower);
        Give(3, tower);
        // If every change of tower rolled the 0.5 again, the waiting buff would survive ten of
        // them about once in 1024 runs.
        for (var i = 0; i < 10; i++)
            tower = Improve(tower);
        // Forty frames outlast the one second of buff 3 but not the nine of buff 2, so the value
        // is 5 again and not 7.
        mBattle.Step(40);
        Assert.Equal(Value, tower.GetBuffValue(eAttribute.PhysicalAttack));
    }

    [Fact]
    public void NothingIsLeftTwice()
    {
        var last = Strengthened();
        Stage.Current = new StageWithoutModels();
        var next = Improve(last);
        next.TakeOver(last);
        next.IsFinishRender = true;
        // Ten seconds are more than the nine of the buff. An effect created twice would still be
        // there with nothing left to end it.
        mBattle.Step(300);
        Assert.Equal((0, 0), (next.buff!.Buffs.Count, mBattle.Datas.Effects.Count));
    }

    [Fact]
    public void WhatAScriptHasTakenAwayStaysAway()
    {
        var tower = Strengthened();
        tower.Clear(mBattle.Datas);
        mBattle.Step(2);
        Assert.Equal(0, tower.GetBuffValue(eAttribute.PhysicalAttack));
        Assert.Equal(0, Improve(tower).GetBuffValue(eAttribute.PhysicalAttack));
    }

    /// <summary>Also when the tower that it comes from has been gone for a minute.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlaceGoesOnHurting(bool isSold)
    {
        // Life enough for more than two minutes of hits, so that a death cannot be the reason why
        // the harm stops.
        var guest = mBattle.Guest(hp: 1_000_000, speed: 0, at: 23);
        var tower = mBattle.Tower(skills: 1);
        mBattle.StepUntil(() => mBattle.Datas.Affects.Count == 1);
        // The successors get no skills, so any harm from here on comes from the place and not from
        // a shot of their own.
        tower = Improve(tower);
        Assert.True(IsHurt());
        if (isSold)
            Leave(tower, mBattle.Battle.GetTower(1001, 0, 0, 0, eAttackDamageType.PhysicalAttack));
        else
            Improve(tower);
        Assert.True(IsHurt());

        bool IsHurt()
        {
            mBattle.Step(61 * 30);        // by then the one before is forgotten
            var before = guest.Hp;
            mBattle.Step(60);
            return guest.Hp < before;
        }
    }

    AttributeTower Strengthened()
    {
        var tower = mBattle.Tower();
        Give(1, tower);
        mBattle.Step(5);
        Assert.Equal((Value, 1), (tower.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));
        return tower;
    }

    void Give(int buff, AttributeTower tower)
    {
        var trick = SkillMgr.Instance.GetSkill(3)!;
        trick.TriggerType = eSkillCastType.Energy;
        BuffMgr.AddBuff(buff, tower, tower, trick, mBattle.Datas);
    }

    AttributeTower Improve(AttributeTower tower) => Leave(tower, mBattle.Tower());

    AttributeTower Leave(AttributeTower last, AttributeTower next)
    {
        // The old tower is deleted first, so deleting must leave on it what TakeOver is about to
        // read. Clear is different: after it there is nothing to hand on.
        mBattle.Battle.DeleteEnity(last);
        next.TakeOver(last);
        return next;
    }

    /// <summary>They are still being loaded, or cannot be.</summary>
    sealed class StageWithoutModels : Stage
    {
        /// <summary>The last one that a model has played.</summary>
        public string? Clip { get; private set; }

        public override void Add(AttributeEntity entity) { }
        /// <summary>
        /// Clips played before the model is ready are dropped, so "dance" can only come from a call
        /// made after IsFinishRender was set.
        /// </summary>
        public override void PlayClip(AttributeEntity entity, string clip) => Clip = entity.IsFinishRender ? clip : Clip;
    }
}
