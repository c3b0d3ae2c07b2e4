namespace Brenk;

/// <summary>What a file's path says about it.</summary>
public static class UtilExtension
{
    public static bool IsAnimation(string path) => path.Contains(".anim");
    public static bool IsAnimator(string path) => path.Contains(".controller");
}
