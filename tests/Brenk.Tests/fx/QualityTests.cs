/*
 * Sets each level on the shared QualityMgr and checks the limits, pool sizes and scene objects
 * that depend on it. QualityItem chooses its parts when its holder is switched on, while
 * BattleQualityAdapter follows a change of level at once. Level 2 and the saved settings are put
 * back at the end, because other tests use the same ones.
 */
namespace Brenk.Tests;

/// <summary>The four levels of quality and who looks at them.</summary>
[Collection(RunningGame.Collection)]
public class QualityTests(RunningGame game)
{
    /// <summary>
    /// The parts add up: level 2 shows those of Low, Middle and High, not just its own.
    /// </summary>
    [Theory]
    [InlineData(0, 800, 0, 3, true, "Low")]
    [InlineData(1, 900, 0, 3, true, "Low Middle")]
    [InlineData(2, 1000, 1, 20, false, "Low Middle High")]
    [InlineData(3, 1100, 1, 30, false, "Low Middle High SuperHigh")]
    public void ALevelSetsWhatThePictureMayCost(int level, int detail, int hits, int room, bool isLow, string shown)
    {
        var (effects, guests) = (GameSettings.IsShowHitEffect, GameSettings.PVEMonsterMaxCount);
        var parts = new[] { "Low", "Middle", "High", "SuperHigh" }.Select(name => new SceneObject(name)).ToArray();
        var (holder, extra) = (new SceneObject("scene") { Active = false }, new SceneObject("extra"));
        // The holder is still inactive, so the components wake with their lists filled. The empty
        // slot in Low has to be passed over.
        holder.Add(new QualityItem { Low = [parts[0], null], Middle = [parts[1]], High = [parts[2]], SuperHigh = [parts[3]] });
        holder.Add(new BattleQualityAdapter { LowQulityHideArray = [extra] });
        holder.Active = true;

        QualityMgr.Instance.SetQualityLevel(level);
        Assert.Equal((detail, hits, 60, isLow), (Shader.GlobalMaxLevel, GameSettings.IsShowHitEffect, GameSettings.PVEMonsterMaxCount, QualityMgr.Instance.IsLowLevelDevice()));
        Assert.Equal(!isLow, extra.Active);

        // Also of pools that are only made later.
        var pools = ComObjectPools.Create();
        // The list is static, so these pools are taken out again and later changes of level do not
        // reach them.
        ComObjectPools.AllPools.Remove(pools);
        Assert.Equal((room, room), (pools.DefaultCapacity, ModelPoolMgr.Instance.Pools.DefaultCapacity));

        holder.Active = false;
        holder.Active = true;
        Assert.Equal(shown, string.Join(' ', parts.Where(part => part.Active).Select(part => part.Name)));

        QualityMgr.Instance.SetQualityLevel(2);
        Assert.True(extra.Active);
        (GameSettings.IsShowHitEffect, GameSettings.PVEMonsterMaxCount) = (effects, guests);
        foreach (var thing in parts.Append(holder).Append(extra))
            thing.Destroy();
        game.Step();
    }
}
