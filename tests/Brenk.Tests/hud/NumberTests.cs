namespace Brenk.Tests;

/// <summary>Numbers that fly up over the field.</summary>
[Collection(RunningGame.Collection)]
public class NumberTests(RunningGame game)
{
    [Fact]
    public void FiveBeginInAFrameAndThirtyAreInTheAir()
    {
        var numbers = DamageTextMgr.Instance;
        game.RunUntil(() => DamageText.TextCount == 0, 300);
        for (var i = 0; i < 40; i++)
            numbers.ShowDamage(Vector3.Zero, i, eDamageTextType.Normal);
        var begun = new List<int>();
        for (var frame = 0; frame < 7; frame++)
        {
            numbers.UpdateLogic();
            begun.Add(DamageText.TextCount);
        }

        Assert.Equal([5, 10, 15, 20, 25, 30, 30], begun);
        game.RunUntil(() => DamageText.TextCount == 0, 300);
        GOMonoPoolMgr.Instance.Clear(nameof(DamageText));
    }
}
