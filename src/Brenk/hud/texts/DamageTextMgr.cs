namespace Brenk;

/// <summary>Shows the numbers of a battle: not too many, and only a few new ones in each frame.</summary>
public sealed class DamageTextMgr : QSingleton<DamageTextMgr>
{
    const int EachFrame = 5;
    const int Order = 2000;

    readonly Queue<DamageTextData> mDelayRecords = [];
    DamageText? mTotal;
    SceneObject? mRoot;

    public SceneObject Root => mRoot.OrNull() ?? (mRoot = HudRoot.Make(nameof(DamageTextMgr), ConstLayer.Default, Order));

    /// <summary>Whether another number would be shown.</summary>
    public bool HasRoom => GameSettings.IsShowBattleText != 0 && DamageText.TextCount + mDelayRecords.Count < Const.MAX_DAMAGE_TEXT_NUM;

    /// <summary>Hangs something among what is shown over the field, or even over the darkness behind a skill.</summary>
    public void TakeIn(SceneObject o, bool isLit = false)
    {
        var root = isLit ? HpMgr.Instance.FxLayerRoot : Root;
        if (o.Parent == root)
            return;

        o.SetParent(root, keepWorld: false);
        o.SetLayers(root.Layer);
    }

    /// <summary>Who was hit, and by what, decides whether the number is seen above the darkness behind a skill.</summary>
    public void ShowDamage(Vector3 showPos, int damage, eDamageTextType damageType, AttributeBase? target = null, ISkillAdpator? sourceSkill = null, float size = 1)
    {
        if (GameSettings.IsShowBattleText == 0)
            return;

        var record = new DamageTextData(showPos, damage, damageType, target, sourceSkill, size);
        var isGuaji = BattleProxy.Instance.IsGuaji();
        if (damageType is eDamageTextType.Total or eDamageTextType.TotalPlus)
        {
            if (!isGuaji)
                ShowTotal(record);
        }
        else if (damageType == eDamageTextType.PVPSkillTotal || HasRoom && !(isGuaji && damageType == eDamageTextType.PVECrit))
        {
            mDelayRecords.Enqueue(record);
        }
    }

    /// <summary>There is one sum at a time.</summary>
    void ShowTotal(DamageTextData record)
    {
        ForceDisposeToTotalText();
        mTotal = UIPoolableFactory.Get<DamageTextTotal, DamageTextData>(record, DamageTextLook.Of(record.DamageType)!.Pool);
    }

    public void ForceDisposeToTotalText()
    {
        if (mTotal is { IsGivenBack: false } last && last.IsAlive())
            last.Dispose();
        mTotal = null;
    }

    /// <summary>The numbers of a skill make way for their sum.</summary>
    public void End(ISkillAdpator skill)
    {
        DamageText.End(skill);
        for (var i = mDelayRecords.Count; i > 0; i--)
        {
            var record = mDelayRecords.Dequeue();
            if (record.SourceSkill != skill)
                mDelayRecords.Enqueue(record);
        }
    }

    /// <summary>One frame of the battle.</summary>
    public void UpdateLogic()
    {
        for (var i = 0; i < EachFrame && mDelayRecords.TryDequeue(out var record); i++)
        {
            if (DamageTextLook.Of(record.DamageType) is { } look)
                UIPoolableFactory.Get<DamageText, DamageTextData>(record, look.Pool);
            else
                Logger.LogError($"不支持飘字{record.DamageType}");
        }
    }

    public void Clear() => mDelayRecords.Clear();
}
