/*
 * Gives an entity its health bar and its chant bar, both borrowed from pools, through a set of
 * partial methods. InitBars makes the bars that show from the start; UpdateBars compares health
 * with mLastHp, makes a missing bar on a change, feeds it, and then drives the chant bar. HpMgr
 * may hand out no bar, so mHpBar is checked before each use. RemoveBars gives both back and clears
 * the fields, so a later change can borrow again.
 */
namespace Brenk;

// The bars over a guest's head.
public partial class EntityPlayer
{
    HpBars? mHpBar;
    ChantBars? mChantBar;
    long mLastHp;

    /// <summary>What kind of bar it has.</summary>
    protected virtual eHpType GetHpBarType() => ComAttribute is AttributeEnemy enemy ? (eHpType)enemy.HpBarType : eHpType.Hide;

    partial void InitBars()
    {
        mLastHp = ComAttribute.Hp;
        // A Normal bar waits for the first change of health or a selection, so unhurt entities
        // carry none.
        if (GetHpBarType() is not (eHpType.Normal or eHpType.Hide))
            CreateHpBar();
    }

    void CreateHpBar()
    {
        if (mHpBar != null || GetHpBarType() == eHpType.Hide || ComBattlePoint?.TopGo is not { } top)
            return;

        var type = ComAttribute is AttributeEnemy { UseSpecialHp: true } ? eHpBarType.Special : eHpBarType.Normal;
        mHpBar = HpMgr.Instance.GetHpBarByType(type, top, ComAttribute.MaxHp, ComAttribute.Hp, GetHpBarType(), ComAttribute.Category == eEntityCategory.Npc);
        mHpBar?.SetName(ComAttribute.Name);
        mHpBar?.SetDefenceImg(ComAttribute.PhysicalDefense, ComAttribute.MagicDefense);
        if (Layer is { } layer)
            mHpBar?.SetHpLayer(layer.CurrentLayer);
    }

    partial void UpdateBars()
    {
        var hp = ComAttribute.Hp;
        // Health going from 100 to 80 makes a bar; a blow from 100 to 0 makes none for the dying.
        if (hp != mLastHp && hp > 0)
            CreateHpBar();
        mLastHp = hp;
        if (mHpBar != null)
            mHpBar.CurBlood = hp;
        if (ComAttribute.Category == eEntityCategory.Npc)
            mHpBar?.SetHpValue($"{ComAttribute.Name}({hp}/{ComAttribute.MaxHp})");
        UpdateChant();
    }

    void UpdateChant()
    {
        if (ComAttribute.Skills?.SkillCurrent is not { } skill)
        {
            // Hidden but kept, ready for the next skill.
            mChantBar?.SetActive(false);
            return;
        }

        if (skill.Config is not { ChantShow: 1 } row || !skill.IsCasted() || ComBattlePoint?.TopGo is not { } top)
            return;

        mChantBar ??= ChantMgr.GetChantBar();
        mChantBar.SetActive(true);
        if (skill.IsStoring())
            mChantBar.Set(top.Position, BattleModel.Instance.Now, UtilBattle.GetFrameByTime(row.storageTime), isGathering: true);
        else
            mChantBar.Set(top.Position, skill.CurrentExecuteFrame, skill.ConfigExecuteFrame, isGathering: false);
    }

    partial void RemoveBars()
    {
        if (mHpBar != null)
            HpMgr.CloseHp(mHpBar);
        if (mChantBar != null)
            ChantMgr.Dispose(mChantBar);
        (mHpBar, mChantBar) = (null, null);
    }

    partial void SelectBars(bool isSelected)
    {
        if (isSelected)
            CreateHpBar();
        mHpBar?.SetTempForceNoHide(isSelected);
    }

    partial void SetBarsLayer() => mHpBar?.SetHpLayer(Layer!.CurrentLayer);
}
