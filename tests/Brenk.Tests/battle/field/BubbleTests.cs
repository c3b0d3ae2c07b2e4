/*
 * Checks which bubbles a battle hands to the stage, for which speaker and at what time.
 * Stage.Current is static, so the constructor puts a listening Ears there and Dispose sets a plain
 * Stage again once the battle has ended. The tests read what Ears has gathered.
 */
namespace Brenk.Tests;

/// <summary>Who says what, and when.</summary>
public sealed class BubbleTests : IDisposable
{
    readonly SmallBattle mBattle = new();
    readonly Ears mStage = new();

    public BubbleTests() => Stage.Current = mStage;

    public void Dispose()
    {
        mBattle.Dispose();
        Stage.Current = new Stage();
    }

    [Fact]
    public void ALineWaitsForItsTimeAndNeedsItsSpeaker()
    {
        var (tower, other) = (mBattle.Tower(), mBattle.Tower());
        var line = new BubbleUnit { text = "tea?", delay = 2 };
        mBattle.Battle.GenBubbleCSByData(line, tower.ID, true);
        mBattle.Battle.GenBubbleCSByData(line, other.ID, true);
        line.text = "now";
        mBattle.Battle.GenBubbleCSByData(line, tower.ID, false);
        // Her line is already waiting, and must be dropped because its speaker is gone when it
        // falls due.
        mBattle.Battle.DeleteEnity(other);

        mBattle.Step(59);
        // The last argument decides whether the delay of 2 seconds counts: with false the line
        // comes at once. The waiting one is due at step 60 and still says "tea?", although the
        // same unit was changed after the call.
        Assert.Equal(["now"], mStage.Heard);
        mBattle.Step(2);
        Assert.Equal(["now", "tea?"], mStage.Heard);

        mBattle.Battle.SetIsGuaji(true);
        mBattle.Battle.GenBubbleCSByData(line, tower.ID, false);
        Assert.Equal(2, mStage.Heard.Count);
    }

    /// <summary>
    /// Only one tower suits each scaleX, so the choice among the towers is certain here. The right
    /// one gets another icon than the unit asks for.
    /// </summary>
    [Theory]
    [InlineData(-1, "right")]
    [InlineData(1, "left")]
    public void TheTowerHasRoomForItsBubble(int scaleX, string speaker)
    {
        mBattle.Tower(x: -5).Name = "left";
        mBattle.Tower(x: 5, z: 16).Name = "right";
        mBattle.Battle.SetTowerRndBubbles(new BubbleData { BubbleUnits = { new BubbleUnit { text = "hot!", icon = "own", scaleX = scaleX } } });

        Assert.Equal(speaker, ((AttributeEntity)mStage.Last!.Target!).Name);
        Assert.Equal(speaker == "right" ? "Maopao_4" : "own", mStage.Last.Icon);
    }

    sealed class Ears : Stage
    {
        public List<string> Heard { get; } = [];
        public BattleBubbleData? Last { get; private set; }

        /// <summary>
        /// A null bubble empties Last but leaves no entry in Heard.
        /// </summary>
        public override void Bubble(int entityId, BattleBubbleData? bubble)
        {
            Last = bubble;
            if (bubble != null)
                Heard.Add(bubble.Txt);
        }
    }
}
