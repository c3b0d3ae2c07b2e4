/*
 * Fixes the rules of the number and truth conversions in UtilObject and of a few small helpers for
 * polygons, heaps, packed numbers and centres. The tests need no game and share no state.
 */
namespace Brenk.Tests;

public class ValueTests
{
    /// <summary>
    /// Halves go to the even neighbour, so 1.5 and 2.5 both give 2. Unreadable text gives 0, and a
    /// long keeps only its low 32 bits: (1L &lt;&lt; 32) + 5 gives 5.
    /// </summary>
    [Theory]
    [InlineData(null, 0)]
    [InlineData("", 0)]
    [InlineData("abc", 0)]
    [InlineData(" 42 ", 42)]
    [InlineData("1.5", 2)]
    [InlineData("2.5", 2)]
    [InlineData("1e3", 1000)]
    [InlineData(2.5, 2)]
    [InlineData(3.7, 4)]
    [InlineData(-1.5f, -2)]
    [InlineData(true, 0)]
    [InlineData((1L << 32) + 5, 5)]
    [InlineData((byte)7, 7)]
    [InlineData(eQueueType.Backstage, 1)]
    public void ReadsWholeNumbers(object? value, int number) => Assert.Equal(number, UtilObject.ToInt(value));

    [Fact]
    public void RefusesWhatCannotBeRead()
    {
        Assert.Throws<OverflowException>(() => UtilObject.ToInt("3e10"));
        // Stricter than ToInt, which reads empty text as 0.
        Assert.Throws<FormatException>(() => UtilObject.ToFloat(""));
        Assert.Throws<FormatException>(() => UtilObject.ToBool("1"));
        Assert.False(UtilObject.ToBool(1));
        Assert.True(UtilObject.ToBool(" True "));
        Assert.Equal((0, 3, 1.5f), (UtilObject.ToFloat(null), UtilObject.ToFloat(3L), UtilObject.ToFloat("1.5")));
    }

    [Theory]
    [InlineData(0.5f, 0.5f, true)]
    [InlineData(1.5f, 0.5f, false)]
    [InlineData(0, 0.5f, false)]
    [InlineData(1, 0.5f, true)]
    public void KnowsWhatLiesInAPolygon(float x, float y, bool inside)
    {
        Vector2[] square = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        // The edges are not alike: a point on the left one, x = 0, is outside, and one on the
        // right, x = 1, is inside.
        Assert.Equal(inside, Polygon.isBelong(square, new Vector2(x, y)));
    }

    [Fact]
    public void AHeapKeepsTheLargestOnTop()
    {
        var heap = new Heap<string>();
        Assert.Null(heap.Max);
        foreach (var item in (string[])["3", "7", "5"])
            heap.Add(item);
        // Taking the top away lets "5" rise; removing what is not there changes nothing.
        heap.Remove("7");
        heap.Remove("not there");
        Assert.Equal(("5", 2), (heap.Max, heap.Count));
    }

    [Fact]
    public void PacksNumbersIntoWords()
    {
        var set = new Index2Bin();
        Assert.True(set.Dif(31));
        Assert.False(set.Dif(31));
        Assert.True(set.Dif(30));
        // A word holds 31 numbers, so 30 is the highest bit used in the first word and 31 the
        // lowest bit of the second.
        Assert.Equal([1 << 30, 1], set.Get());
    }

    /// <summary>
    /// The centre is the middle of the box around the points, not their mean: y runs from 0 to 4
    /// and gives 2, where the mean would be 5/3.
    /// </summary>
    [Fact]
    public void FindsTheCentreOfPoints() =>
        Assert.Equal(new Vector3(1, 2, -1), UtilMath.GetCenterForPoints([new(0, 0, 0), new(2, 4, -2), new(1, 1, -1)]));
}
