/*
 * Checks how TextPlaces picks a place from a list of steps around a wish, with no game running.
 * The projection just drops Z, so field and screen have the same coordinates and the sums can be
 * done by hand. Each test gets its own instance with a new frame begun.
 */
namespace Brenk.Tests;

/// <summary>Room for the numbers over a field.</summary>
public class TextPlacesTests
{
    static readonly Vector2 Size = new(40, 20), Middle = new(500, 300);

    readonly TextPlaces mPlaces = new(point => new Vector2(point.X, point.Y));

    public TextPlacesTests() => mPlaces.IsNewFrame(new Vector2(1136, 640), 50);

    [Fact]
    public void ANumberTakesTheFirstFreeStep()
    {
        mPlaces.Take(new Vector3(Middle, 0), Size, 1);
        mPlaces.Keep(Middle + new Vector2(0, 40), Size);
        // A number lies at the middle and a kept area 40 above it. The step of 45 up ends 5 from
        // that area, while 50 to the side leaves a gap of 10 between widths of 40.
        Assert.Equal((Middle + new Vector2(50, 0), true), Find(Middle, new(0, 0), new(44, 0), new(0, 45), new(50, 0), new(0, -50)));      // 44 apart, two would be read as one
        Assert.Equal((new Vector2(500, 550), true), Find(new Vector2(500, 600), new(0, 0), new(0, -50)));                                 // the clock is above
        Assert.Equal((new Vector2(500, 90), true), Find(new Vector2(500, 40), new(0, 0), new(0, 50)));
    }

    [Fact]
    public void WithoutRoomItCoversAsLittleAsItCan()
    {
        mPlaces.Keep(Middle, new Vector2(200, 100));
        // The area reaches from 400 to 600 and from 250 to 350. Unmoved, all 800 units of the
        // number lie on it; 90 to the side it is 30 by 20, so 600; 50 up it is 40 by 10, so 400,
        // the least.
        Assert.Equal((Middle + new Vector2(0, 50), false), Find(Middle, new(0, 0), new(0, 50), new(90, 0)));
    }

    [Fact]
    public void WhoseTextsHaveEndedLeavesRoom()
    {
        mPlaces.Take(new Vector3(Middle, 0), Size, 1, of: this);
        Assert.False(Find(Middle, default(Vector2)).IsFree);
        mPlaces.Free(this);
        Assert.True(Find(Middle, default(Vector2)).IsFree);
    }

    (Vector2 Place, bool IsFree) Find(Vector2 from, params Vector2[] steps) => (mPlaces.Find(from, steps, Size, out var isFree), isFree);
}
