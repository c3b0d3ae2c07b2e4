namespace Brenk.Tests;

/// <summary>How generals live, fall and come back.</summary>
public sealed class GeneralTests : IDisposable
{
    const int Entered = 45;

    readonly SmallContest mContest = new();
    readonly PVPEntityRole mGeneral;
    readonly PVPEntityRole mFoe;

    public GeneralTests()
    {
        mGeneral = mContest.General(eBattleSide.Attack, hp: 1000);
        mFoe = mContest.General(eBattleSide.Defense, hp: 1000);
    }

    public void Dispose() => mContest.Dispose();

    PVPEntityRole AddImage(int lifeTime, int delay = 0)
    {
        var image = mContest.Clone(eBattleSide.Attack, 2, delay);
        var life = image.GetComp<PVPComClone>()!;
        (life.CloneParent, life.CloneLifeTime) = (mGeneral, lifeTime);
        mGeneral.CheckAndAddComp<PVPComClone>();
        mGeneral.AddCloneEntity(image);
        return image;
    }

    bool IsOnField(PVPEntity general) => mContest.Datas.GetRole(general.ID) != null;

    static void Kill(PVPEntityRole general) => general.AddHp(-general.Hp, null, false);

    [Fact]
    public void AskingForHisHealthChangesNothing()
    {
        mContest.Begin().Step(Entered);
        mGeneral.SetBaseData(400, eAttribute.MaxHp);
        Assert.Equal((1000, 1000), (mGeneral.Hp, mGeneral.Hp));
        mContest.Step();
        Assert.Equal(400, mGeneral.Hp);
    }

    [Fact]
    public void WhoFallsLiesForAWhileAndMakesRoomForAReserve()
    {
        var (image, late) = (AddImage(lifeTime: 900), AddImage(lifeTime: 900, delay: 60));
        var (next, last) = (mContest.Reserve(eBattleSide.Attack, 2).ID, mContest.Reserve(eBattleSide.Attack, 2).ID);
        mContest.Begin().Step(Entered);
        Kill(mGeneral);
        mContest.Step(2);
        Assert.Equal(eAnimationState.Dead, mGeneral.AnimationState);
        Assert.True(image.IsDead);

        // One that was still on its way does not even come.
        mContest.Step(20);
        Assert.Null(mContest.Datas.Get(late.ID));
        mContest.Step(68);
        Assert.True(IsOnField(mGeneral));
        mContest.Step(2);
        Assert.False(IsOnField(mGeneral) || IsOnField(image));

        // Only he himself can be brought back.
        Assert.Equal([mGeneral], mContest.Datas.DeadRoleList);
        Assert.Equal((true, false), (mContest.Battle.IsReserveHeroInBattle(next), mContest.Battle.IsReserveHeroInBattle(last)));
        Assert.NotNull(mContest.Datas.GetRole(next));

        mContest.Battle.RebornDeadRole(mGeneral, 0.5f, null);
        mContest.Step(2);
        Assert.Equal((true, 500, false), (IsOnField(mGeneral), mGeneral.Hp, mGeneral.IsDead));
        mContest.Step(100);
        Assert.True(IsOnField(mGeneral));
    }

    [Fact]
    public void AnImageFadesWhenItsTimeIsOver()
    {
        var image = AddImage(lifeTime: 60);
        mContest.Begin().Step(58);
        Assert.True(IsOnField(image));
        mContest.Step(8);
        Assert.Equal((false, true), (IsOnField(image), IsOnField(mGeneral)));
    }

    [Fact]
    public void AnImageIsNotTakenForWhoStandsInThatPlace()
    {
        var image = AddImage(lifeTime: 900);
        var second = mContest.General(eBattleSide.Attack, image.PosIndex);
        mContest.Begin();
        Assert.Equal(second.ID, mContest.Battle.GetRoleId(0, second.PosIndex));
        mContest.Step(Entered);
        Assert.Equal(second.ID, mContest.Battle.GetRoleId(0, second.PosIndex));
    }

    [Fact]
    public void OneChanceToStandUpAgain()
    {
        mContest.Begin().Step(Entered);
        var chance = mGeneral.AddComp<PVPComDeadRevive>();
        (chance.ReviveProbablity, chance.ReviveHpRatio) = (100, 0.3f);
        Kill(mGeneral);
        mGeneral.TryRevive();
        mContest.Step(100);
        Assert.Equal((300, false, true), (mGeneral.Hp, mGeneral.IsDead, IsOnField(mGeneral)));

        Kill(mGeneral);
        mGeneral.TryRevive();
        Assert.True(mGeneral.IsDead);
    }

    [Fact]
    public void BlowsAreRememberedAndEnemiesMakeHimFlinch()
    {
        mContest.Begin().Step(Entered);
        mGeneral.OnGotBulletHit(mGeneral, -100, null);
        Assert.Equal(0, mGeneral.HurtFrame);
        mGeneral.OnGotBulletHit(mFoe, -200, null);
        Assert.Equal(mGeneral.Now + 10, mGeneral.HurtFrame);
        mGeneral.AddHp(0, null, false);
        Assert.Equal((700, 3, 300), (mGeneral.Hp, mGeneral.BeAttackedCounter, mGeneral.GetBasicData(eAttribute.SumGotDamageValue, 0)));
        mContest.Step();
        Assert.Equal(eAnimationState.GotHurt, mGeneral.AnimationState);
        mContest.Step(11);
        Assert.Equal(eAnimationState.Idle, mGeneral.AnimationState);
    }

    [Fact]
    public void NobodyLeavesTheFieldAndAllMoveAtOnce()
    {
        mContest.Begin().Step(Entered);
        var before = mGeneral.BaseData.Position;
        mGeneral.SetPos(new Vector3(1000, 0, 5), mContest.Datas);
        Assert.Equal(before, mGeneral.BaseData.Position);
        mContest.Step();
        Assert.Equal(new Vector3(mContest.Datas.mMap.HorizontalMinMax.Y, 0, 5), mGeneral.BaseData.Position);
    }

    [Fact]
    public void ASheepIsHimselfAgainWhenItsTimeIsOver()
    {
        mContest.Begin().Step(Entered);
        var sheep = mGeneral.AddComp<PVPComSheep>();
        sheep.InitSheepData(1, 2, 0, 0, 1, mGeneral);
        sheep.TurnSheep(mGeneral);
        mContest.Step(60);
        Assert.True(mContest.Battle.IsEntityTurnSheep(mGeneral.ID));
        mContest.Step(2);
        Assert.False(mContest.Battle.IsEntityTurnSheep(mGeneral.ID));
    }
}
