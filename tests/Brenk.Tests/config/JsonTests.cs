/*
 * Pins down what Json makes of handwritten, broken and extreme input. The tolerant cases go
 * through Deserialize and straight back through Serialize, so the expected text shows the value
 * that was understood. Other cases must throw, and the last test starts from C# values instead, to
 * show which types change on the way through text.
 */
namespace Brenk.Tests;

public class JsonTests
{
    [Theory]
    [InlineData("""{"a":1,"b":[true,null,"x"]}""", """{"a":1,"b":[true,null,"x"]}""")]
    [InlineData("""{007:1,-5:2,1.5:3}""", """{7:1,-5:2,2:3}""")]                        // ids stand without quotes
    [InlineData("""{"a":[],"b":{},"a2":[ , ]}""", """{"a":null,"b":null,"a2":null}""")] // nothing in it is nothing
    [InlineData("""[1 2,,3,]""", "[1,2,3]")]                                            // commas do not matter
    [InlineData("""{"a":1,"a":2}""", """{"a":2}""")]
    [InlineData("""[1e5,1.5e5,1x,9999999999]""", "[0,150000,0,9999999999]")]            // exponents need a point
    [InlineData("""{"a":maybe,"b":[1,maybe,[2]],"c":3}""", """{"a":null,"b":null,"c":3}""")]
    [InlineData("""{"a":{"b" 1,"c":["}"]},"d":{e:1},"f":2}""", """{"a":null,"d":null,"f":2}""")]
    [InlineData("""{"a":{"b":1""", "null")]
    [InlineData(""" "\"\u4e2d\t\q\u12" """, """ "\"\u4e2d\t12" """)]
    [InlineData(""" "never ends""", """ "never ends" """)]
    [InlineData("""{"a":1,"b":["never ends""", "null")]
    [InlineData("", "null")]
    public void ReadsWhatPeopleWrite(string json, string result) =>
        Assert.Equal(result.Trim(), Json.Serialize(Json.Deserialize(json)).Replace("\n", "").Replace("  ", "").Replace("\": ", "\":").Replace(": ", ":"));

    /// <summary>
    /// The keys of one object are either numbers or quoted names, whichever comes first, and a
    /// number must fit an int: 9999999999 is above 2147483647.
    /// </summary>
    [Theory]
    [InlineData("""{1:1,"a":2}""")]
    [InlineData("""{"a":1,1:2}""")]
    [InlineData("""{9999999999:1}""")]
    public void RefusesMixedAndHugeKeys(string json) => Assert.ThrowsAny<SystemException>(() => Json.Deserialize(json));

    [Fact]
    public void RefusesEndlessDepthWithoutADeadProcess() =>
        Assert.Throws<InsufficientExecutionStackException>(() => Json.Deserialize(new string('[', 10_000_000)));

    [Fact]
    public void WritesWhatItReadsBack()
    {
        // 0.1f comes back as the double 0.1, not 0.10000000149, so a float must be written in its
        // short form; 'c' comes back as a text.
        object?[] values = [long.MaxValue, 0.1f, 1e-5f, 1e300, -0.1, "茶 \"\\\n\u0001", true, 'c', null, new Dictionary<int, object?> { [3] = 1L }];

        var read = (List<object?>)Json.Deserialize(Json.Serialize(values))!;

        Assert.Equal([long.MaxValue, 0.1, 1e-5, 1e300, -0.1, "茶 \"\\\n\u0001", true, "c", null], read[..^1]);
        Assert.Equal(1L, ((Dictionary<int, object?>)read[^1]!)[3]);
    }
}
