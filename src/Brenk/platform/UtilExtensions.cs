namespace Brenk;

/// <summary>What <see cref="Util"/> knows of the engine.</summary>
public static class UtilExtensions
{
    extension(Util)
    {
        public static string WWWStreamingAssetPath() => (MotorFunction.RunPlatform() == GamePlatform.iOS ? "file:///" : "") + UtilPath.StreamingAssetsPath;
    }
}
