/*
 * Tests how ComForward finds places and picks the next point, without a battle or a clock. The
 * constructor lays four points, and xUnit builds a new instance for each case, so no walk carries
 * over into another. GetData measures a signed distance along the lane, while NextPos depends on
 * the next index and the direction.
 */
namespace Brenk.Tests;

/// <summary>Walking a lane that goes 10 ahead, 10 to the side and 10 ahead again.</summary>
public class LaneTests
{
    readonly ComForward mWalk = new() { AttackPaths = new AttackLine(1) };

    public LaneTests()
    {
        mWalk.AttackPaths.AddPoint(new Vector3(0, 0, 0));
        mWalk.AttackPaths.AddPoint(new Vector3(0, 0, 10));
        mWalk.AttackPaths.AddPoint(new Vector3(10, 0, 10));
        mWalk.AttackPaths.AddPoint(new Vector3(10, 0, 20));
    }

    [Theory]
    [InlineData(0, 4, 10, 2)]
    [InlineData(3, 7, 10, 2)]
    [InlineData(6, 10, 10, 3)]              // exactly on a point: its section is behind him
    [InlineData(9, 10, 13, 3)]
    [InlineData(99, 10, 20, 3)]
    [InlineData(-3, 1, 10, 2)]
    [InlineData(-7, 0, 7, 1)]
    [InlineData(-99, 0, 0, 1)]
    public void FindsPlacesAheadAndBehind(float distance, float x, float z, int next)
    {
        mWalk.NextAttackPathIndex = 2;

        // From (4, 10) it is 6 to the corner ahead and 4 to the one behind. So 9 ends 3 beyond the
        // first, at (10, 13), and -7 ends 3 before the second, at (0, 7).
        var place = mWalk.GetData(distance, new Vector3(4, 0, 10));

        Assert.Equal((x, z), (MathF.Round(place.Pos.X, 4), MathF.Round(place.Pos.Z, 4)));
        Assert.Equal(next, place.NextIndex);
    }

    [Fact]
    public void WhoIsSentElsewhereForgetsHisDetour()
    {
        mWalk.NextPos = new Vector3(-5, 0, 0);
        mWalk.NextAttackPathIndex = 2;
        Assert.Equal(new Vector3(10, 0, 10), mWalk.NextPos);
    }

    [Fact]
    public void TurnsBackToThePointJustPassed()
    {
        mWalk.NextAttackPathIndex = 2;
        mWalk.IsReverseForward = true;
        Assert.Equal(new Vector3(0, 0, 10), mWalk.NextPos);

        mWalk.GoNextPoint();                // there; the lane goes on with the same point
        mWalk.GoNextPoint();
        Assert.Equal(new Vector3(0, 0, 0), mWalk.NextPos);
        mWalk.GoNextPoint();
        Assert.Equal(0, mWalk.NextAttackPathIndex);

        // He stands at index 0 now, so turning forward again must aim at point 1.
        mWalk.IsReverseForward = false;
        Assert.Equal(new Vector3(0, 0, 10), mWalk.NextPos);
    }
}
