namespace Motor;

/// <summary>One of three parts of an image along an axis: where it lies in the image and in the picture.</summary>
internal readonly record struct ImagePart(float At, float Length, float Pixel, float Pixels)
{
    const float MostSqueezed = 2;

    /// <summary>Both ends keep their size, unless there is too little room. The middle fills the rest.</summary>
    public static void Cut(
        Span<ImagePart> parts, float at, float length, float pixel, float pixels, float low, float high, float unitsPerPixel)
    {
        var (lowPixels, highPixels) = (Math.Min(low, pixels / 2), Math.Min(high, pixels / 2));
        var (lowLength, highLength) = (Math.Min(lowPixels * unitsPerPixel, length / 2), Math.Min(highPixels * unitsPerPixel, length / 2));
        parts[0] = new ImagePart(at, lowLength, pixel, lowPixels);
        parts[2] = new ImagePart(at + length - highLength, highLength, pixel + pixels - highPixels, highPixels);

        // Of a middle that would be squeezed to a blur only a piece is shown.
        var rest = length - lowLength - highLength;
        var middle = pixels - lowPixels - highPixels;
        var shown = Math.Min(middle, rest / unitsPerPixel * MostSqueezed);
        parts[1] = new ImagePart(at + lowLength, rest, pixel + lowPixels + (middle - shown) / 2, shown);
    }
}
