/*
 * Checks what follows once a bullet has its targets: damage, buffs, pushes and hits that come
 * later. Explode makes a bullet by hand, names its targets and enters ActionDamageEnemy directly,
 * so neither flight nor search takes part. Whatever is due later needs steps of the battle.
 */
namespace Brenk.Tests;

/// <summary>How a bullet hurts those whom it has found.</summary>
public sealed class HitTests : IDisposable
{
    const string Tables = """
        CfgBuffRule {0:{"type":Value}}
        CfgBuff {
            1:{"type":PhysicalAttack,"mathType":IntType,"value":5.0,"duration":9.0,"targetSelect":1,"targetType":-1},
            2:{"type":ExtraDamage,"mathType":IntType,"value":5.0,"duration":9.0,"targetType":-1}}
        CfgSkill {1:{"type":SkillBuff,"damageType":PhysicalAttack,"slowFrameTimeForDefend":0.1,"buffArr":[1],"killbuffArr":[2]}}
        CfgBullet {1:{"firstHurtRate":1.0},2:{"firstHurtRate":2.0,"ejectionTime":0.1}}
        CfgKnock {1:{"type":EveryDirection,"weight":9,"distance":4,"totalTime":1.0,"knockCount":2}}
        """;

    readonly SmallBattle mBattle = new(Tables);
    readonly AttributeTower mTower;

    public HitTests()
    {
        mTower = mBattle.Tower(attack: 10);
    }

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void AllAreHitAtOnceAndBuffsFollow()
    {
        var (weak, strong, other) = (mBattle.Guest(hp: 10), mBattle.Guest(hp: 100), mBattle.Tower());
        Explode(1, weak, strong);

        // Targets are dealt with in the order given. The weak one dies first, which brings the
        // tower buff 2 and its 5 extra damage, so the strong one loses 10 + 5.
        Assert.Equal((true, 85), (weak.IsDead, strong.Hp));      // the kill has made the tower stronger
        Assert.Equal(2, mTower.GetComp<ComAttack>()!.MultiAttackFactor);
        Assert.Equal((5, 5), (strong.GetBuffValue(eAttribute.PhysicalAttack), mTower.ExtraDamage));
        Assert.Equal((3, mTower), (strong.GetComp<ComBeAttack>()!.HurtFrame, strong.GetComp<ComBeAttack>()!.Attack));
        Assert.Equal(0, other.GetBuffValue(eAttribute.PhysicalAttack));
    }

    [Fact]
    public void APushInPartsGoesOnAlthoughTheFirstHadHardlyBegun()
    {
        var guest = mBattle.Guest();
        mBattle.Step();
        // The push comes from one unit further along X, so the guest moves towards negative X, by
        // the distance 4 of the row.
        StateKnock.KnockEnemyWithKnockId(1, guest, guest.PosCurrent + Vector3.UnitX);
        var knock = guest.GetComp<CommonComKnock>()!;
        StateKnock.GoOn(guest, knock);
        Assert.Equal(-4, knock.EndPos.X - knock.StartPos.X, 0.01f);
    }

    [Fact]
    public void LaterHitsComeAlthoughTheBulletIsGone()
    {
        var guests = Enumerable.Range(0, 3).Select(_ => mBattle.Guest(hp: 100, speed: 0)).ToArray();
        mBattle.Step(5);
        // Row 2 doubles the damage to 20, and its ejectionTime puts a few frames between one
        // target and the next.
        var bullet = Explode(2, guests);
        mBattle.Battle.DeleteEnity(bullet);
        guests[1].SetAsDead();

        mBattle.Step();
        Assert.Equal([80, 100, 100], guests.Select(guest => guest.Hp));
        mBattle.Step(5);
        // The second guest died before its turn and is passed over, but the third is still hit.
        Assert.Equal([80, 100, 80], guests.Select(guest => guest.Hp));
        mBattle.Step(5);
        Assert.True(bullet.IsDestory);
    }

    AttributeBullet Explode(int id, params AttributeEntity[] targets)
    {
        var bullet = BattleFactory.Create<AttributeBullet>();
        bullet.InitAttri(id);
        bullet.SourceSkill = SkillMgr.Instance.GetSkill(1);
        mBattle.Battle.AddEntity(bullet);

        var attack = bullet.GetComp<ComAttack>()!;
        attack.SkillId = 1;
        // The attacker and the targets must be known before OnEnter, which reads them to deal the
        // damage.
        attack.SetNormalAttack(mTower, targets[0]);
        foreach (var target in targets)
            attack.AddDamageTarget(target);
        new ActionDamageEnemy().OnEnter(bullet, mBattle.Datas);
        return bullet;
    }
}
