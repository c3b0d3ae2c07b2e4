namespace Motor.Tests;

public sealed class PaceTests
{
    const double Frame = 1 / 30.0;

    /// <summary>Seconds for the work of a frame and of a picture; a screen with a rate lets a picture wait for its next turn.</summary>
    [Theory]
    [InlineData(0.005, 0.001, 60, 60)]
    [InlineData(0.005, 0.001, 59.94, 59.94)]
    [InlineData(0.005, 0.001, 50, 50)]      // fewer than two for each frame
    [InlineData(0.005, 0.001, 75, 75)]
    [InlineData(0.005, 0.001, 144, 144)]
    [InlineData(0.005, 0.001, 30, 30)]      // as many as there are frames
    [InlineData(0.030, 0.001, 60, 30)]      // no time for more
    [InlineData(0.010, 0.010, 60, 30)]
    [InlineData(0.008, 0.001, 165, 135)]    // each frame takes longer than one of them
    [InlineData(0.010, 0.001, 120, 90)]
    public void ThereAreAsManyPicturesAsTheScreenShowsAndTimeAllows(double work, double picture, double screen, double wanted)
    {
        var run = new Run(screen);
        run.Play(10, (work, picture));
        var (frames, pictures) = run.Play(20, (work, picture));

        Assert.Equal(wanted, pictures / 20.0, 0.3);
        Assert.Equal(30, frames / 20.0, 0.3);
    }

    /// <summary>Rules never wait for pictures, even if only the clock shows how long a graphics card takes for them.</summary>
    [Theory]
    [InlineData(0.021)]
    [InlineData(0.001)]
    public void ASlowMachineKeepsItsFrames(double seen)
    {
        var run = new Run(60);
        run.Play(10, (0.005, 0.001));
        Assert.True(run.Pace.IsSmooth);

        var (frames, _) = run.Play(60, (0.010, 0.021), seen);
        Assert.Equal(30, frames / 60.0, 0.3);
    }

    sealed class Run(double screen)
    {
        double now;

        public Pace Pace { get; } = new();

        public (int Frames, int Pictures) Play(double seconds, (double Work, double Picture) cost, double? seen = null)
        {
            var (end, frames, pictures) = (now + seconds, 0, 0);
            while (now < end)
            {
                var isNew = Pace.Next(now, Frame, 1 / screen);
                now = Math.Max(now, Pace.Due);
                var work = isNew ? cost.Work : 0;
                now += work + cost.Picture;
                Pace.Note(work, seen ?? cost.Picture);
                frames += isNew ? 1 : 0;
                pictures++;
                if (Pace.IsSmooth)
                    now = Math.Ceiling(now * screen) / screen;
            }

            return (frames, pictures);
        }
    }
}
