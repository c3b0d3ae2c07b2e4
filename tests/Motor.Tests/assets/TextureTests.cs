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

    [Fact]
    public void WhatIsNoPictureChangesNothing()
    {
        var texture = new Texture(2, 2);
        texture.SetPixels([Red, Red, Red, Blue]);
        var png = texture.ToPng();
        var version = texture.Version;

        Assert.False(texture.Decode(png.AsSpan(0, png.Length / 2)));
        Assert.False(texture.Decode([]));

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
