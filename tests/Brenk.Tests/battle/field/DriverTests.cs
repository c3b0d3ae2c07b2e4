namespace Brenk.Tests;

public sealed class DriverTests : IDisposable
{
    readonly SmallBattle mBattle = new();

    public void Dispose() => mBattle.Dispose();

    [Fact]
    public void RunsAsManyStepsAsItIsFast()
    {
        mBattle.Step(2);
        mBattle.Proxy.SetSpeed(3);
        mBattle.Step(2);
        Assert.Equal(8, mBattle.Now);
        mBattle.Proxy.SetSpeed(1);
    }
}
