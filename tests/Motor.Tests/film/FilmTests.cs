/*
 * Puts a short video file that lies beside the sources through the reader, the decoder, the sound
 * and the player. One test unpacks pictures and samples directly; those of the player go through
 * Play and Wait, which step a headless game while the film's threads work, and compare the events
 * gathered on the way as pairs of number and code. They make their Headless before the player.
 * Damaged copies live in memory or in a temporary file that Dispose deletes.
 */
using System.Runtime.CompilerServices;

namespace Motor.Tests;

/// <summary>The film is one second of red and one of blue, with a sound.</summary>
public sealed class FilmTests : IDisposable
{
    readonly string damaged = Path.GetTempFileName();

    static string Two { get; } = Beside("two.webm");

    /// <summary>
    /// The compiler fills in the path of the source file that calls, so the film is looked for in
    /// the source folder and not among the built files. The sources must still lie where they were
    /// compiled.
    /// </summary>
    static string Beside(string name, [CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, name);

    public void Dispose() => File.Delete(damaged);

    [Fact]
    public void PicturesAndSoundAreUnpacked()
    {
        var film = Film.Read(File.ReadAllBytes(Two));
        Assert.Equal((64, 36, 60), (film.Width, film.Height, film.Pictures.Count));
        using var decoder = new Vpx(film.IsVp9, film.Width, film.Height);
        var pixels = new byte[64 * 36 * 4];
        foreach (var picture in film.Pictures)
        {
            Assert.True(decoder.Decode(picture.Data, pixels));
            var (red, blue) = picture.At < 1.01f ? (250, 0) : (0, 250);
            // Looks at pixel 250: its four bytes begin at 1000, red comes first and blue two bytes
            // later.
            Assert.InRange(pixels[1000], red - 8, red + 8);
            Assert.InRange(pixels[1002], blue - 8, blue + 8);
        }

        var sound = FilmSound.Open(film, Two)!;
        sound.Unpack(Two);
        var samples = sound.Clip.Samples.ToArray();
        Assert.Equal(22050, sound.Clip.Rate);
        Assert.InRange(samples[..22050].Max(), 2000, 8000);
        // Counts the steps from below zero to zero or above, one for each wave, over 22050 pairs
        // of neighbours, which is a second at this rate. A count of 435 to 445 thus means a tone
        // of about 440 Hz.
        Assert.InRange(samples.Skip(1000).Take(22050).Zip(samples.Skip(1001)).Count(pair => pair.First < 0 && pair.Second >= 0), 435, 445);
    }

    [Fact]
    public void TellsHowFarItIs()
    {
        using var game = new Headless();
        var (player, told) = Play(Two);
        Wait(game, () => told.Contains((VideoEvent.Finished, 0)));
        // This clock adds up the steps that Wait takes, so it tells the time of the game and not
        // that of the wall.
        Assert.InRange(Clock.Real, 1.9f, 3);
        Assert.Equal(64, player.Picture!.Width);
        player.Close();
        Assert.Equal(["0 0", "1 0", "2 0", "3 0", "4 0", "5 0"], told.Select(what => $"{(int)what.Item1} {what.Item2}"));
        Assert.Null(player.Picture);

        player.Open(Two);       // and the game ends while it plays
        Wait(game, () => player.Picture != null);
    }

    [Theory]
    [InlineData(0, "6 100")]
    [InlineData(6000, "0 0,1 0,2 0,3 0,6 200")]
    public void WhatIsCutOffPlaysAsFarAsItGoes(int length, string expected)
    {
        File.WriteAllBytes(damaged, File.ReadAllBytes(Two)[..length]);
        using var game = new Headless();
        var told = Play(damaged).Told;
        Wait(game, () => told.Any(what => what.Item1 == VideoEvent.Error));
        Assert.Equal(expected, string.Join(',', told.Select(what => $"{(int)what.Item1} {what.Item2}")));
        Assert.Single(game.Log, line => line.Level == LogLevel.Warn);
    }

    // Whatever is thrown is caught by the film's threads; only a crash, a wait without end or gigabytes would do harm.
    [Fact]
    public void DamagedOnesDoNoHarm()
    {
        using var game = new Headless();        // keeps the log
        // A fixed seed makes the same 300 films in each run, with one to five bytes overwritten in
        // each, so a crash can be met again.
        var dice = new Random(1);
        var whole = File.ReadAllBytes(Two);
        for (var i = 0; i < 300; i++)
        {
            var bytes = whole.ToArray();
            for (var n = dice.Next(1, 6); n > 0; n--)
                bytes[dice.Next(bytes.Length)] = (byte)dice.Next(256);
            Record.Exception(() =>
            {
                var film = Film.Read(bytes);
                FilmSound.Open(film, "damaged")?.Unpack("damaged");
                using var decoder = new Vpx(film.IsVp9, film.Width, film.Height);
                var pixels = new byte[film.Width * film.Height * 4];
                foreach (var picture in film.Pictures)
                    decoder.Decode(picture.Data, pixels);
            });
        }
    }

    // It is no key picture, and yet it names a size of its own.
    [Fact]
    public void APictureOfAnotherSizeIsRefusedBeforeItTakesMemory()
    {
        using var decoder = new Vpx(isVp9: true, 64, 36);
        var packed = Convert.FromHexString("85A4C1A1009FFF9FFF800000000000000000");
        Assert.Equal("a picture has 16384 x 16384 pixels", Assert.Throws<InvalidDataException>(() => decoder.Decode(packed, new byte[64 * 36 * 4])).Message);
    }

    static (VideoPlayer Player, List<(VideoEvent, int)> Told) Play(string path)
    {
        var told = new List<(VideoEvent, int)>();
        // The listener is in place before Open, so that the first event is not missed.
        var player = new SceneObject("film").Add(new VideoPlayer { Happened = (what, code) => told.Add((what, code)) });
        player.Open(path);
        return (player, told);
    }

    // Frames leave the film's thread some time.
    static void Wait(Headless game, Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        game.Step();
        Thread.Sleep(1);
        return condition();
    }, TimeSpan.FromMinutes(1)));
}
