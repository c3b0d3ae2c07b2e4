/*
 * Checks when an audio source counts as playing and where its sound resumes, using a headless game
 * stepped at ten frames a second. The clips hold 1000 samples at 1000 a second, so each lasts one
 * second, or ten steps. The second test restarts the engine with Ear as its sound backend, which
 * notes the position each voice is started from.
 */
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

        // Four frames before the pause and five after it make 0.9 s, so the sound is still on. The
        // twenty paused frames don't count, and two more frames pass the end.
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

    [Fact]
    public void WhatPlaysGoesOnWithTheNextDevice()
    {
        using var game = new Headless();
        var (silence, ear) = (Engine.Backend, new Ear());
        // The running backend was read before this stop, because the new start reuses all of it
        // except the sound.
        Engine.Stop();
        Engine.Start(silence with { Sound = ear }, new EngineOptions());
        Clock.TargetRate = 10;
        var clip = new AudioClip("second", new Sound(1000, 1, new short[1000]));
        new SceneObject("music").Add(new AudioSource { Clip = clip, Loop = true }).Play();
        game.Step(13);
        ear.Device++;
        game.Step(2);

        // After the change of device the voice starts again where it would have been: 14 frames
        // are 1.4 s, which in a looping clip of one second is 0.4.
        Assert.Equal([0, 0.4f], ear.Heard, (a, b) => MathF.Abs(a - b) < 0.01f);
    }

    sealed class Ear : ISound
    {
        public List<float> Heard { get; } = [];
        public int Device { get; set; }

        public int Play(AudioClip clip, float volume, bool loop, float from)
        {
            Heard.Add(from);
            // Voices are numbered from 1, so no voice gets the number 0.
            return Heard.Count;
        }

        public void Change(int voice, float volume, bool paused) { }
        public void Stop(int voice) { }
        public float Taken(int voice) => 0;
    }
}
