/*
 * Plays battles of a single guest on a SmallBattle with its rows given as text, stepping until a
 * condition holds: once with nobody in the guest's way, once against a tower with skill 1.
 */
namespace Brenk.Tests;

/// <summary>Small battles from their first guest to their last.</summary>
public sealed class PlayTests : IDisposable
{
    readonly SmallBattle mBattle = new("""
        CfgSkill {
            1:{"type":SkillRangedAttack,"skillType":TowerNormalSkill,"probability":100,"attackRange":50.0,"implementTime":0.4,"waitTime":0.6,"buttleId":1,"target":1,"damageType":PhysicalAttack,"skillDamage":[1.0]}}
        CfgBullet {1:{"moveSpeed":24.0,"point":1,"res":1,"firstHurtRate":1.0}}
        CfgTarget {1:{"num":1,"conTypes":[eConUnSameSide,eConIsAttackAndDead,eConAttackRange,eConLast,eConNumber]}}
        """);

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void WhoeverArrivesTakesALife()
    {
        mBattle.Guest(speed: 4);
        // StepUntil gives the number of steps taken, so this also pins down how long the walk
        // lasts at speed 4.
        Assert.InRange(mBattle.StepUntil(() => mBattle.Lives == 9), 299, 303);
        mBattle.StepUntil(() => mBattle.Proxy.IsAttackAllDeadAndDisappear, 60);
    }

    [Fact]
    public void ATowerShootsUntilTheGuestIsDead()
    {
        var guest = mBattle.Guest(hp: 30);
        mBattle.Tower(attack: 10, skills: 1);
        // At attack 10 and skillDamage 1.0, three hits use up the 30 hp.
        mBattle.StepUntil(() => guest.IsDead, 200);
        Assert.Equal(10, mBattle.Lives);
    }
}
