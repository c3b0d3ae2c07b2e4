namespace Brenk;

/// <summary>How good the picture may be, in four levels, and what each of them costs in memory.</summary>
[Lua]
public sealed class QualityMgr : QSingleton<QualityMgr>
{
    internal const int low = 0, middle = 1, high = 2, superHigh = 3;

    const int LeastDetail = 800, DetailPerLevel = 100;
    const int UsualGuests = 60;

    /// <param name="PoolFrames">Between two looks for what nobody uses.</param>
    /// <param name="ViewSeconds">That a closed screen is kept.</param>
    /// <param name="ModelSeconds">That a model waits in its pool; null leaves it as it is, like the next one.</param>
    sealed record Level(string Name, int PoolFrames, int ViewSeconds, int? ModelSeconds, int? ModelPoolSize, int GCTime, int IsShowHitEffect, int Capacity);

    static readonly Level[] IOS =
    [
        new("low", 10, 0, 3, null, 1800, 0, 3),
        new("middle", 10, 0, 3, null, 1800, 0, 3),
        new("high", 20, 20, 60, null, 3600, 1, 20),
        new("superhigh", 20, 20, null, 30, 3600, 1, 30),
    ];

    static readonly Level[] Others =
    [
        new("low", 10, 5, 40, null, 3600, 0, 3),
        new("middle", 10, 5, 40, null, 3600, 0, 3),
        new("high", 60, 20, 60, null, 3600, 1, 20),
        new("superhigh", 60, 20, 60, null, 3600, 1, 30),
    ];

    public int GetQualityLevel() => Device.Quality;
    public int GetGraphicsMemorySize() => Device.GraphicsMemory;
    public string GetGraphicsDevice() => Device.GraphicsName;

    /// <summary>0 to 3.</summary>
    public void SetQualityLevel(int quality)
    {
        Device.Quality = quality;
        var detail = LeastDetail + DetailPerLevel * Device.Quality;
        foreach (var name in ConfigMgr.GetOtherConfig().FindArray("QualityShader") ?? [])
            ShaderMgr.Load($"{name}")?.MaxLevel = detail;
        Shader.GlobalMaxLevel = detail;
        SetSetting(Device.Quality);
        BattleQualityAdapter.instance?.RefreshState();
    }

    static void SetSetting(int quality)
    {
        var isIOS = UtilPlatform.IsIOS();
        var level = (isIOS ? IOS : Others)[quality];
        GameSettings.CheckAllPoolFrame = level.PoolFrames;
        GameSettings.ReleaseViewTime = level.ViewSeconds;
        Settings.ModelPoolTime = level.ModelSeconds ?? Settings.ModelPoolTime;
        GameSettings.ModelPoolSize = level.ModelPoolSize ?? GameSettings.ModelPoolSize;
        GameSettings.CheckGCTime = level.GCTime;
        GameSettings.SwitchSceneGCTime = 300;
        GameSettings.PVEMonsterMaxCount = ConfigMgr.GetOtherConfig().GetInt($"PVEMonsterMaxCount_{level.Name}_{(isIOS ? "ios" : "android")}", UsualGuests);
        GameSettings.IsShowHitEffect = level.IsShowHitEffect;
        PVPController.IsLowLevelDevice = quality < high;
        SetDefaultCapacity(level.Capacity);
    }

    /// <summary>The room of all pools that have none of their own, also of those that are made later.</summary>
    internal static void SetDefaultCapacity(int size)
    {
        Settings.ComObjectPoolsSize = size;
        ComObjectPools.AllPools.ForEach(pools => pools.SetDefaultCapacity(size));
    }

    /// <summary>Hits are shown without effects then.</summary>
    internal bool IsLowLevelDevice() => Device.Quality < high;

    internal bool IsNoShadowForEntity() => Device.Quality < middle;
}
