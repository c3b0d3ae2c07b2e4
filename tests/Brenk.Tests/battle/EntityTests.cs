/*
 * Runs a guest from the battle's factory through its life: health, buffs, shield, disappearance,
 * reuse and components. The constructor gives it 1000 health for each test, and Dispose clears the
 * factory's entities afterwards. Three small components at the end record or disturb updates, to
 * show that NotifyUpdate copes with removal, failure and disposal in the middle of a round.
 */
namespace Brenk.Tests;

/// <summary>What every entity of a battle can do, shown by a guest.</summary>
public sealed class EntityTests : IDisposable
{
    readonly AttributeEnemy mGuest = BattleFactory.Create<AttributeEnemy>();

    public EntityTests()
    {
        mGuest.InitAttri(7);
        mGuest.InitHp(1000);
    }

    public void Dispose() => BattleFactory.Clear<AttributeEntity>();

    [Theory]
    [InlineData(100, 0, 0, 600)]
    [InlineData(900, 0, 0, 1000)]           // never above the maximum
    [InlineData(100, 30, 0, 570)]
    [InlineData(100, 100, 0, 500)]
    [InlineData(100, 30, 2, 300)]           // a heal that hurts is not weakened besides
    [InlineData(-100, 30, 2, 400)]
    [InlineData(-500, 0, 0, 0)]
    public void HealthChanges(int amount, int antiHeal, int healChangeToDamage, long hp)
    {
        // Halfway, so that there is room to heal and to hurt. An AntiHeal of 30 leaves 70 of 100,
        // which gives 570. With HealChangeToDamage at 2 the same heal takes 200 instead, which
        // gives 300, while plain damage of 100 ignores both numbers and gives 400.
        mGuest.SetHp(500);
        mGuest.SetBuffData(eAttribute.AntiHeal, antiHeal);
        mGuest.SetBuffData(eAttribute.HealChangeToDamage, healChangeToDamage);

        mGuest.AddHp(amount, null, false);

        Assert.Equal(hp, mGuest.Hp);
        Assert.Equal(hp == 0, mGuest.IsDead);
    }

    [Fact]
    public void HugeHealthCanBeTakenAtOnceAndComesBackOnlyWithLife()
    {
        // More than an int can hold, so an amount cut to 32 bits would leave the guest alive or
        // with the wrong health.
        mGuest.InitHp(5_000_000_000);
        mGuest.AddHp(-mGuest.Hp, null, false);
        Assert.True(mGuest.IsDead);
        // A heal does nothing for the dead and reports 0; only SetReBornWithHp brings health back.
        Assert.Equal(0, mGuest.AddHp(100, null, false));

        mGuest.SetReBornWithHp(100, null);
        Assert.Equal((100L, false), (mGuest.Hp, mGuest.IsDead));
    }

    [Fact]
    public void BuffsAddByTheRuleOfEachNumber()
    {
        mGuest.PhysicalDefense = 80;
        mGuest.SetBuffData(eAttribute.PhysicalDefense, 40);
        // 80 and 40 would make 120, but defence ends at 100.
        Assert.Equal(100, mGuest.PhysicalDefense);

        mGuest.SetBuffData(eAttribute.AttackSpeed, 0.5f);
        Assert.Equal(1.5f, mGuest.AttackSpeed);

        mGuest.SetMoveSpeed(3);
        mGuest.SetBuffData(eAttribute.MoveSpeed, -1.5f);
        mGuest.CalAttribute();
        // The buff is not simply subtracted, which would leave 1.5. The speed ends at a small
        // positive 0.05 and the animation at 0.5, so a slowed entity still moves.
        Assert.Equal((0.05f, 0.5f, true), (mGuest.MoveSpeed, mGuest.AnimationSpeed, mGuest.IsSlowDown));

        mGuest.SetBuffData(eAttribute.Stunning, 1);
        mGuest.SetBuffData(eAttribute.Frozen, -1);
        mGuest.CalAttribute();
        // Stunning stops movement and skills altogether, below the least speed of a slowed one. A
        // buff value of -1 for Frozen reads back as 0.
        Assert.Equal((0f, false, 0f), (mGuest.MoveSpeed, mGuest.IsCanReleaseSkill, mGuest.GetBuffValue(eAttribute.Frozen)));
    }

    [Fact]
    public void ShieldsEndWithTheirBar()
    {
        mGuest.AddDamageShield(50);
        mGuest.AddDamageShield(-20);
        // The maximum is one more than the 50 added, and stays there while the shield falls to 30.
        Assert.Equal((30, 51), (mGuest.DamageShield, mGuest.MaxDamageShield));

        mGuest.AddDamageShield(-80);
        // Taking 80 from 30 stops at 0, and the maximum falls back to 1 with it.
        Assert.Equal((0, 1), (mGuest.DamageShield, mGuest.MaxDamageShield));
    }

    [Fact]
    public void StaysUntilItsTimeIsOver()
    {
        mGuest.SetDisappearTime(-3, 2);
        Assert.True(mGuest.IsToDisappear());
        // One more unit is enough to make an entity stay whose time was already over.
        mGuest.AddDisappearTime(1);
        Assert.False(mGuest.IsToDisappear());
        mGuest.SetAsNotDisapear();
        Assert.False(mGuest.IsToDisappear());
    }

    [Fact]
    public void NothingOfItsLifeIsLeftInTheNext()
    {
        var tower = BattleFactory.Create<AttributeTower>();
        tower.InitAttri(1);
        tower.Source = mGuest;
        mGuest.Scale = 3;
        mGuest.SetBuffData(eAttribute.MaxHp, 500);

        BattleFactory.Dispose(mGuest);
        AttributeEnemy next;
        // The factory hands out used objects again, though not necessarily this one first, so it
        // is asked until the same instance returns. Only then do the checks below speak of
        // leftovers.
        do
            next = BattleFactory.Create<AttributeEnemy>();
        while (next != mGuest);
        next.InitAttri(8);

        // The tower must have let go of its source, even though that object lives on under another
        // id. The maximum is 0 because InitHp was not called for the new life.
        Assert.Null(tower.Source);
        Assert.Equal((8, 1f, 0L, false), (next.ConfigId, next.Scale, next.MaxHp, next.IsDead));
    }

    [Fact]
    public void ComponentsJoinAndLeaveBetweenUpdates()
    {
        var counter = mGuest.AddComp<Counter>();
        // Counted from here, not from 0, because Counter keeps its number when it is disposed.
        // That is also why it can still be read after the removal.
        var updates = counter.Updates;
        mGuest.NotifyUpdate(mGuest, 1, BattleProxy.Instance.Datas);
        mGuest.RemoveComp<Counter>();
        mGuest.NotifyUpdate(mGuest, 2, BattleProxy.Instance.Datas);

        Assert.Equal(updates + 1, counter.Updates);
        Assert.Null(mGuest.GetComp<Counter>());
    }

    [Fact]
    public void WhatEndsInATurnCostsNobodyElseHis()
    {
        // The order of adding matters: the remover has its turn before the failing one, and the
        // counter comes last.
        var remover = mGuest.AddComp<Acting>();
        var failing = mGuest.AddComp<Failing>();
        var removed = mGuest.AddComp<Counter>();
        var updates = removed.Updates;
        remover.Act = () => mGuest.RemoveComp<Counter>();
        mGuest.NotifyUpdate(mGuest, 1, BattleProxy.Instance.Datas);
        // Removed earlier in the same round, the counter must not get its turn any more.
        Assert.Equal(updates, removed.Updates);

        remover.Act = null;
        var late = mGuest.AddComp<Counter>();
        updates = late.Updates;
        mGuest.NotifyUpdate(mGuest, 2, BattleProxy.Instance.Datas);
        // The failing one has been called in both rounds, and the counter behind it still got its
        // update in the second.
        Assert.Equal((2, updates + 1), (failing.Updates, late.Updates));

        remover.Act = () => BattleFactory.Dispose(mGuest);
        mGuest.NotifyUpdate(mGuest, 3, BattleProxy.Instance.Datas);
        // Its count is reset by OnDispose, so 0 shows that it was disposed with the guest and not
        // updated afterwards in that round.
        Assert.Equal(0, failing.Updates);
    }

    sealed class Acting : ComUpdateBase
    {
        public Action? Act { get; set; }

        public override void Update(AttributeBase data, int now, IBattleData datas) => Act?.Invoke();
        /// <summary>
        /// Drops the action, which holds on to the test's guest and must not run in a later use.
        /// </summary>
        protected override void OnDispose() => Act = null;
    }

    sealed class Failing : ComUpdateBase
    {
        public int Updates { get; private set; }

        public override void Update(AttributeBase data, int now, IBattleData datas)
        {
            Updates++;
            throw new InvalidOperationException("must not stop the others");
        }

        protected override void OnDispose() => Updates = 0;
    }

    sealed class Counter : ComUpdateBase
    {
        public int Updates { get; private set; }

        public override void Update(AttributeBase data, int now, IBattleData datas) => Updates++;
        protected override void OnDispose() { }
    }
}
