/*
 * Reads the device's quality whenever it is enabled and switches four groups by it; a later change
 * of quality shows only after the next enabling. At high, for example, Low, Middle and High are on
 * and SuperHigh is off.
 */
namespace Brenk;

/// <summary>Shows more of its objects the better the picture may be.</summary>
public sealed class QualityItem : Behaviour
{
    [TemplateField] public SceneObject?[] Low { get; set; } = [];
    [TemplateField] public SceneObject?[] Middle { get; set; } = [];
    [TemplateField] public SceneObject?[] High { get; set; } = [];
    [TemplateField] public SceneObject?[] SuperHigh { get; set; } = [];

    protected override void OnEnable()
    {
        var level = Device.Quality;
        SetActive(Low, true);
        SetActive(Middle, level >= QualityMgr.middle);
        SetActive(High, level >= QualityMgr.high);
        SetActive(SuperHigh, level >= QualityMgr.superHigh);
    }

    /// <summary>
    /// BattleQualityAdapter uses this too. A null array counts as empty, and entries that are not
    /// alive are skipped.
    /// </summary>
    public static void SetActive(SceneObject?[]? objects, bool value)
    {
        foreach (var one in objects ?? [])
        {
            if (one.IsAlive())
                one.Active = value;
        }
    }
}
