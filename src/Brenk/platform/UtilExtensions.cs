namespace Brenk;

/// <summary>What <see cref="Util"/> knows of the engine.</summary>
public static class UtilExtensions
{
    extension(Util)
    {
        /// <summary>Where a web request finds the files that came with the game.</summary>
        public static string WWWStreamingAssetPath() => (MotorFunction.RunPlatform() == GamePlatform.iOS ? "file:///" : "") + UtilPath.StreamingAssetsPath;

        /// <summary>The version of the shop's own library, for records.</summary>
        public static string GetSdkVersion() => ComPlatform.Exists ? ComPlatform.Instance.GetSdkVersion() : "default";

        public static float GetScreenRatio() => (float)Screen.Width / Screen.Height;

        /// <summary>Gives an object a rectangle as large as its parent's.</summary>
        public static UIRect AddRectTransform(SceneObject go)
        {
            var rect = go.Add<UIRect>();
            rect.Fill();
            return rect;
        }

        /// <summary>Switches the orders that parts of a screen have of their own.</summary>
        public static void SetUIDepth(SceneObject go, bool enable)
        {
            foreach (var depth in go.GetAllInChildren<UIDepth>(inactive: true))
                depth.SetEnable(enable);
        }
    }
}
