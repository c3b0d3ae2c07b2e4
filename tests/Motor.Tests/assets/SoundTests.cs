/*
 * Checks that sound files become 16-bit samples with the right rate, channels and length. Wave
 * files are built in memory by Wave, while the Vorbis file comes from the repository's content.
 */
using System.Text;

namespace Motor.Tests;

public sealed class SoundTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game = new();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void WaveFilesAreReadInTheWidthsThatAreCommon()
    {
        // All three files hold the same two samples. Eight bits are unsigned around 128, so 192
        // becomes 64 * 256 = 0x4000; of 24 bits the lowest byte, here 9, is dropped.
        var store = AssetStore.Folder(folder.With("a.wav", Wave(1, 16, [0, 0x40, 0, 0xC0])).With("b.wav", Wave(1, 8, [192, 64])).With("c.wav", Wave(1, 24, [9, 0, 0x40, 9, 0, 0xC0])).Place);
        foreach (var name in new[] { "a.wav", "b.wav", "c.wav" })
        {
            var clip = (AudioClip)store.Load(name)!;
            Assert.Equal([0x4000, -0x4000], clip.Samples.ToArray());
            // Two samples in two channels are a single moment, hence 1/8000 of a second.
            Assert.Equal((8000, 2, 1f / 8000), (clip.Rate, clip.Channels, clip.Length));
        }
    }

    [Fact]
    public void VorbisFilesKnowTheirTrueLength()
    {
        var clip = (AudioClip)AssetStore.Folder(Path.Combine(Repository.Folder, "content/Art/audio")).Load("612.ogg")!;

        Assert.InRange(clip.Length, 0.05f, 5);
        Assert.Equal(clip.Length, (float)clip.Samples.Length / clip.Channels / clip.Rate, 0.001f);
        // The cast matters, because Math.Abs throws for the lowest short.
        Assert.Contains(clip.Samples.ToArray(), sample => Math.Abs((int)sample) > 1000);
    }

    static byte[] Wave(short kind, short bits, byte[] data)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // The size leaves out the first 8 bytes of the 44-byte header, hence 36 and the data.
        writer.Write(36 + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(kind);
        writer.Write((short)2);
        writer.Write(8000);
        writer.Write(8000 * 2 * bits / 8);
        writer.Write((short)(2 * bits / 8));
        writer.Write(bits);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.ToArray();
    }
}
