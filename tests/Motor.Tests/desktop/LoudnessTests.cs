/*
 * Plays a constant tone through Loudness, to silence, to half and back to full, so that any
 * difference between neighbouring samples comes from the volume alone.
 */
namespace Motor.Tests;

public sealed class LoudnessTests
{
    /// <summary>Whatever is switched off or on, one sample stands close to the next.</summary>
    [Fact]
    public void AnotherVolumeIsReachedWithoutALeap()
    {
        var tone = new short[8000];
        Array.Fill(tone, (short)10_000);
        var loudness = new Loudness(rate: 44100, channels: 2, volume: 1);

        var heard = Play(loudness, tone, 0);
        Assert.True(loudness.IsSilent);
        Assert.Equal(0, heard[^1]);
        heard = [.. heard, .. Play(loudness, tone, 0.5f), .. Play(loudness, tone, 1)];
        Assert.Equal(10_000, heard[^1]);
        // The parts are joined, so their seams are checked, too. Steps of at most 10 mean that
        // 10,000 takes at least 1,000 samples to fade.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 10));
    }

    static short[] Play(Loudness loudness, short[] tone, float wanted)
    {
        var heard = new List<short>();
        while (heard.Count < tone.Length)
            heard.AddRange(loudness.Apply(tone.AsSpan(heard.Count), wanted));
        return [.. heard];
    }
}
