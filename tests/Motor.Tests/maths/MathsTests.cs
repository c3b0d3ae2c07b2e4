/*
 * Checks the maths helpers for angles, vectors, numbers, text hashes, curves and rays against
 * values worked out by hand or taken from System.Numerics and Math. The tests hold no state and
 * need no running engine, so they can run in any order. Vectors are compared by distance through
 * Near, because rotations leave small float errors.
 */
namespace Motor.Tests;

public class MathsTests
{
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 200, 310)]
    [InlineData(300, 45, 170)]
    [InlineData(90, 120, 0)]        // straight down: y takes the whole turn
    [InlineData(270, 35, 0)]
    public void AnglesComeBackFromARotation(float x, float y, float z)
    {
        var euler = new Vector3(x, y, z);
        var rotation = Angles.ToRotation(euler);

        Near(euler, Angles.ToEuler(rotation), 0.01f);
        // Look is given only a direction, so it can't restore the roll about it. For that reason
        // only the turned forward axis is compared here, not the whole rotation.
        Near(Vector3.Transform(Vector3.UnitZ, rotation), Vector3.Transform(Vector3.UnitZ, Angles.Look(Vector3.Transform(Vector3.UnitZ, rotation))));
    }

    [Fact]
    public void TurnsGoTheRightWay()
    {
        // These three lines fix the signs: a positive y turns forward (+Z) to the right (+X), a
        // positive x tips it down, a positive z lifts the right side.
        Near(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, 90, 0))));
        Near(-Vector3.UnitY, Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(90, 0, 0))));
        Near(Vector3.UnitY, Vector3.Transform(Vector3.UnitX, Angles.ToRotation(new Vector3(0, 0, 90))));
        Near(new Vector3(0.5f, 0, 0.8660254f), Vec.TurnY(Vector3.UnitZ, 30));
        // The shorter way round, with its sign: 350 - 10 is 340, which is the same turn as -20.
        Assert.Equal(-20, Angles.Difference(10, 350));
        Assert.Equal(90, Vec.Angle(Vector3.UnitX, Vector3.UnitY), 1e-4f);
    }

    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    [InlineData(-0.6f, -1)]
    public void RoundsHalvesToEven(float value, int expected) => Assert.Equal(expected, Numbers.Round(value));

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(3e9f)]
    public void RoundsNothingThatIsNoInt(float value) => Assert.Throws<OverflowException>(() => Numbers.Round(value));

    [Theory]
    [InlineData("", 371857150)]
    [InlineData("abc", 1099313834)]
    public void NamesHaveTheHashThatScriptsKnow(string text, int hash) => Assert.Equal(hash, TextHash.Of(text));

    /// <summary>
    /// The quotient is compared with 1, so the error allowed is relative. 1234.5 to the power of
    /// -2.25 is about 1e-7, and a plain difference of 1e-6 would let even 0 pass.
    /// </summary>
    [Theory]
    [InlineData(2, 10)]
    [InlineData(0.3f, 1.7f)]
    [InlineData(1234.5f, -2.25f)]
    [InlineData(-3, 3)]
    public void PowersAreExactEnough(float value, float power) =>
        Assert.Equal(1, Numbers.Pow(value, power) / Math.Pow(value, power), 1e-6);

    [Fact]
    public void CurvesPassThroughTheirKeys()
    {
        // The keys are given out of order, so the curve has to sort them itself. Before the first
        // and after the last key it holds their values: 1 at -1, and 5 at 9.
        var curve = new Curve(new CurveKey(2, 5), new CurveKey(0, 1), new CurveKey(1, 3, 2, 2));

        Assert.Equal([1, 1, 3, 5, 5], new[] { -1f, 0, 1, 2, 9 }.Select(curve.At));
        // The two slopes that face each other are both 1, which makes the cubic a straight line.
        // The outer slopes are 0 and must not count.
        Assert.Equal(0.3f, new Curve(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0)).At(0.3f), 1e-6f);
        Assert.Equal(0, new Curve().At(1));
    }

    [Fact]
    public void RaysMeetPlanesAndBoxes()
    {
        // The direction has length 2, and results are counted in such lengths: from y = 4 the
        // plane at 0 is 2 away, and the top of the box at 1 is 1.5 away.
        var ray = new Ray(new Vector3(0, 4, 0), new Vector3(0, -2, 0));

        Assert.Equal(2, ray.Meet(new Plane(Vector3.UnitY, 0)));
        // The ray runs parallel to this plane, and 0 is the answer for no meeting.
        Assert.Equal(0, ray.Meet(new Plane(Vector3.UnitX, 1)));
        Assert.True(ray.Hits(new Bounds(Vector3.Zero, new Vector3(2)), out var distance));
        Assert.Equal(1.5f, distance);
        // This box lies behind the start, since the ray goes down from 4, so it doesn't count as
        // hit.
        Assert.False(ray.Hits(new Bounds(new Vector3(0, 9, 0), new Vector3(2)), out _));
    }

    static void Near(Vector3 expected, Vector3 actual, float by = 1e-5f) =>
        Assert.True(Vector3.Distance(expected, actual) < by, $"{actual} in place of {expected}");
}
