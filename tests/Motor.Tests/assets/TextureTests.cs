/*
 * Checks that a Texture comes through PNG unchanged and that bad data leaves it as it was. The
 * tests fill a texture by SetPixels, turn it into PNG by ToPng and read that back through Decode
 * or the decoders themselves. Width, Height, Pixels and Version then tell what has happened.
 */
namespace Motor.Tests;

public class TextureTests
{
    static readonly Color32 Red = new(255, 0, 0, 255), Blue = new(0, 0, 255, 128);

    [Fact]
    public void PicturesKeepTheirPixelsThroughPng()
    {
        var texture = new Texture(2, 2);
        texture.SetPixels([Red, Red, Red, Blue]);
        var copy = new Texture(1, 1);

        Assert.True(copy.Decode(texture.ToPng()));

        Assert.Equal((2, 2), (copy.Width, copy.Height));
        Assert.Equal(texture.Pixels, copy.Pixels);
        Assert.NotEqual(0, copy.Version);
    }

    /// <summary>
    /// Five rounds force the PNG row filters 0 to 4 one after another, so both decoders have to
    /// undo each of them; the writer alone might choose only some.
    /// </summary>
    [Fact]
    public void BothDecodersSeeTheSamePicture()
    {
        var pixels = new Color32[40 * 30];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = new Color32((byte)(i % 40 * 6), (byte)(i / 40 * 8), (byte)(i * 37), (byte)(i * i));
        var texture = new Texture(40, 30);
        texture.SetPixels(pixels);

        for (var filter = 0; filter <= 4; filter++)
        {
            StbImageWriteSharp.StbImageWrite.stbi_write_force_png_filter = filter;
            var png = texture.ToPng();
            var general = StbImageSharp.ImageResult.FromMemory(png, StbImageSharp.ColorComponents.RedGreenBlueAlpha).Data;
            // The general decoder gives the top row first, while Pixels begins with the bottom
            // one. A row is 40 * 4 bytes long.
            Picture.Flip(general, 40 * 4);

            Assert.Equal(texture.Pixels, general);
            Assert.Equal(texture.Pixels, Png.Read(png)!);
        }

        // The filter is a static setting, shared by the whole process; -1 lets the writer choose
        // again.
        StbImageWriteSharp.StbImageWrite.stbi_write_force_png_filter = -1;
    }

    [Fact]
    public void WhatIsNoPictureChangesNothing()
    {
        var texture = new Texture(2, 2);
        texture.SetPixels([Red, Red, Red, Blue]);
        var png = texture.ToPng();
        var version = texture.Version;

        Assert.False(texture.Decode(png.AsSpan(0, png.Length / 2)));
        Assert.False(texture.Decode([]));
        // The end chunk takes 12 bytes and the checksum before it 4, so ^20 is the first byte of
        // the Adler sum. 33 is 8 bytes of signature and 25 of header.
        foreach (var (place, value) in new (Index, byte)[] { (^20, 1), (33, 0xFF) })        // in the sum of its pixels; its first part has a negative length
        {
            var damaged = png.ToArray();
            damaged[place] ^= value;
            Assert.False(texture.Decode(damaged));
        }

        Assert.Equal((2, version), (texture.Width, texture.Version));
    }

    [Fact]
    public void WithoutAWindowOnlyTheSizeIsKept()
    {
        var png = new Texture(3, 5).ToPng();
        using var game = new Headless();
        var texture = new Texture(1, 1);

        Assert.True(texture.Decode(png));

        Assert.Equal((3, 5, 0), (texture.Width, texture.Height, texture.Pixels.Length));
        Assert.NotEmpty(texture.ToPng());
    }
}
