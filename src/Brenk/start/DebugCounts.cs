/*
 * Replaces the profiler's debug lines with fresh counts of components, bundles, resources, sprites
 * and shaders, whenever the frame number is a multiple of 90. Starter.RunFrame calls it first
 * while GameSettings.IsNeedFPS is set.
 */
namespace Brenk;

/// <summary>Tells the profiler what the game is made of at the moment.</summary>
static class DebugCounts
{
    const int FramesBetween = 90;

    public static void Update()
    {
        if (Clock.Frame % FramesBetween != 0)
            return;

        var (system, bundles) = (Gamer.EventSystem, AssetBundleMgr.Instance);
        // Without this the list would grow by four lines each time; between two updates the old
        // lines stay.
        BrenkProfiler.LogDebugs.Clear();
        BrenkProfiler.LogDebugs.Add(
            $"coms all:{system.ComponentCount} aw {system.AwakeCount} late {system.LateUpdateCount} start {system.StartCount} update {system.UpdateCount}");
        BrenkProfiler.LogDebugs.Add(
            $"ab root:{bundles.Count(BundleType.Root, true)} Dep {bundles.Count(BundleType.Dependence, true)} " +
            $"UnuseDep {bundles.Count(BundleType.Dependence, false)} UnuseRoot {bundles.Count(BundleType.Root, false)} resource {AssetMgr.Instance.Count}");
        BrenkProfiler.LogDebugs.Add($"KeyToSpriteItem {SpriteMgr.Count} mUnusedSprite {SpriteMgr.UnusedCount}");
        BrenkProfiler.LogDebugs.Add($"StreamingAssetMgrDic {StreamingAssetMgr.Count} _dicName2Shader {ShaderMgr.Count}");
    }
}
