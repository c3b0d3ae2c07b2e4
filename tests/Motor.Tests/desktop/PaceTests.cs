namespace Motor.Tests;

public sealed class PaceTests
{
    const double Frame = 1 / 30.0;

    /// <summary>Seconds for the work of a frame and of a picture; a screen with a rate lets a picture wait for its next turn.</summary>
    [Theory]
    [InlineData(0.005, 0.001, 60, 60)]
    [InlineData(0.005, 0.001, 59.94, 59.94)]
    [InlineData(0.005, 0.001, 75, 75)]
    [InlineData(0.005, 0.001, 144, 144)]
    [InlineData(0.005, 0.001, 30, 30)]      // as many as there are frames
    [InlineData(0.030, 0.001, 60, 30)]      // no time for more
    [InlineData(0.010, 0.010, 60, 30)]
    public void ThereAreAsManyPicturesAsTheScreenShowsAndTimeAllows(double work, double picture, double screen, double wanted)
    {
        var run = new Run(screen);
        run.Play(10, _ => (work, picture));
        var (frames, pictures) = run.Play(20, _ => (work, picture));

        Assert.Equal(wanted, pictures / 20.0, 0.3);
        Assert.Equal(30, frames / 20.0, 0.3);
    }

    /// <summary>Whatever happens, as many frames come as the machine can make: rules never wait for pictures.</summary>
    [Fact]
    public void ASlowMachineKeepsItsFrames()
    {
        var run = new Run(60);
        run.Play(10, _ => (0.005, 0.001));
        Assert.True(run.Pace.IsSmooth);

        var (frames, _) = run.Play(60, _ => (0.010, 0.021));
        Assert.Equal(30, frames / 60.0, 0.3);
    }

    sealed class Run(double screen)
    {
        double now;

        public Pace Pace { get; } = new();

        public (int Frames, int Pictures) Play(double seconds, Func<double, (double Work, double Picture)> cost)
        {
            var (end, frames, pictures) = (now + seconds, 0, 0);
            while (now < end)
            {
                var isNew = Pace.Next(now, Frame, 1 / screen);
                now = Math.Max(now, Pace.Due);
                var (work, picture) = cost(now);
                now += (isNew ? work : 0) + picture;
                Pace.Note(isNew ? work : 0, picture);
                frames += isNew ? 1 : 0;
                pictures++;
                if (Pace.IsSmooth)
                    now = Math.Ceiling(now * screen) / screen;
            }

            return (frames, pictures);
        }
    }
}
