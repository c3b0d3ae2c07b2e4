namespace Motor.Tests;

public sealed class AudioSourceTests
{
    [Fact]
    public void SoundsEndAfterTheirTrueLength()
    {
        using var game = new Headless();
        Clock.TargetRate = 10;
        Clock.Scale = 5;                         // sounds don't care
        var source = new SceneObject("voice").Add(new AudioSource { Clip = new AudioClip("second", new Sound(1000, 1, new short[1000])) });
        source.Play();

        game.Step(4);
        source.Pause();
        game.Step(20);
        source.Play();
        game.Step(5);
        Assert.True(source.IsPlaying);
        game.Step(2);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        game.Step(30);
        Assert.True(source.IsPlaying);
        source.Enabled = false;
        Assert.False(source.IsPlaying);
    }
}
