namespace Brenk;

/// <summary>Puts sprites on images by name. Images share them; what nobody shows is let go after a while.</summary>
public static class SpriteMgr
{
    /// <summary>Loads what is missing; of several requests for one image the last one counts.</summary>
    public static void SetSprite(Image? img, string name, Action? callBack = null, bool isCache = false) => throw new NotImplementedException();

    /// <summary>Lets go at most one sprite that nobody has shown for long.</summary>
    public static void CheckUnusedSprite() => throw new NotImplementedException();
}
