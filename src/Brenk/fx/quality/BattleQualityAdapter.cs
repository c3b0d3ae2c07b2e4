namespace Brenk;

/// <summary>Hides what a battle's scene can do without on a slow machine.</summary>
public sealed class BattleQualityAdapter : Behaviour
{
    static BattleQualityAdapter? mInstance;

    [TemplateField] public SceneObject?[] LowQulityHideArray { get; set; } = [];

    /// <summary>The one of the present scene.</summary>
    public static BattleQualityAdapter? instance => mInstance.OrNull();

    protected override void OnCreate()
    {
        mInstance = this;
        RefreshState();
    }

    protected override void OnDestroy()
    {
        if (mInstance == this)
            mInstance = null;
    }

    public void RefreshState() => QualityItem.SetActive(LowQulityHideArray, !QualityMgr.Instance.IsLowLevelDevice());
}
