namespace Brenk;

/// <summary>Turns pictures and texts gray and back, with materials that they share.</summary>
public static class GrayMgr
{
    public static void SetGray(ImageEx img) => throw new NotImplementedException();
    public static void SetGray(Label text) => throw new NotImplementedException();
    public static void SetGray(InlineText text) => throw new NotImplementedException();
    public static void SetGray(RawImage img) => throw new NotImplementedException();

    public static void SetDefault(ImageEx img) => throw new NotImplementedException();
    public static void SetDefault(Label text) => throw new NotImplementedException();
    public static void SetDefault(InlineText text) => throw new NotImplementedException();
    public static void SetDefault(RawImage img) => throw new NotImplementedException();
}
