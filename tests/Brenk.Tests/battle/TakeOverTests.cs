namespace Brenk.Tests;

/// <summary>What is left to whoever comes after a tower that was improved or sold.</summary>
public sealed class TakeOverTests : IDisposable
{
    const float Value = 5;

    readonly SmallBattle mBattle = new("""
        CfgSkill {
            1:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":60.0,"damageType":PhysicalAttack,"target":1,"buttleId":1,"limitOfReleaseTimes":1},
            2:{"type":SkillRangedAttack,"probability":100,"attackRange":5.0,"waitTime":0.5,"damageType":PhysicalAttack,"target":1,"buttleId":2},
            3:{"type":SkillBuff}}
        CfgBullet {1:{"moveSpeed":30.0,"affect":1,"isExplodeAffect":1},2:{"moveSpeed":30.0,"firstHurtRate":1.0}}
        CfgAffect {1:{"effectId":1,"skillId":2,"hp":1}}
        CfgEffect {1:{"type":ChaseHit,"res":1}}
        CfgTarget {1:{"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConNearest,eConNumber],"num":1}}
        CfgBuffRule {0:{"type":Value}}
        CfgBuff {1:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"targetSelect":1,"targetType":-1,"effect":1}}
        """);

    readonly Stage mStage = Stage.Current;

    public void Dispose()
    {
        Stage.Current = mStage;
        mBattle.Dispose();
    }

    [Fact]
    public void WhatATrickHasGivenWorksAtOnceAndIsSeenOnTheModel()
    {
        var last = Strengthened();
        Stage.Current = new StageWithoutModels();
        var next = Improve(Improve(last));
        Assert.Equal(Value, next.GetBuffValue(eAttribute.PhysicalAttack));
        mBattle.Step(5);
        Assert.Equal((Value, 0), (next.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));

        next.IsFinishRender = true;
        mBattle.Step(5);
        Assert.Equal((Value, 1), (next.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));
        mBattle.Step(300);
        Assert.Equal((0, 0), (next.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));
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

    /// <summary>However long ago that was.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlaceGoesOnHurting(bool isSold)
    {
        var guest = mBattle.Guest(hp: 1_000_000, speed: 0, at: 23);
        var tower = mBattle.Tower(skills: 1);
        mBattle.StepUntil(() => mBattle.Datas.Affects.Count == 1);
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
        var trick = SkillMgr.Instance.GetSkill(3)!;
        trick.TriggerType = eSkillCastType.Energy;
        BuffMgr.AddBuff(1, tower, tower, trick, mBattle.Datas);
        mBattle.Step(5);
        Assert.Equal((Value, 1), (tower.GetBuffValue(eAttribute.PhysicalAttack), mBattle.Datas.Effects.Count));
        return tower;
    }

    AttributeTower Improve(AttributeTower tower) => Leave(tower, mBattle.Tower());

    AttributeTower Leave(AttributeTower last, AttributeTower next)
    {
        mBattle.Battle.DeleteEnity(last);
        next.TakeOver(last);
        return next;
    }

    /// <summary>They are still being loaded, or cannot be.</summary>
    sealed class StageWithoutModels : Stage
    {
        public override void Add(AttributeEntity entity) { }
    }
}
