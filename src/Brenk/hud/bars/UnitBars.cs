namespace Brenk;

/// <summary>The bars over a unit's head: its health, and how far it has come with a skill.</summary>
public sealed class UnitBars : RenderComp
{
    readonly AttributeEntity mEntity;
    readonly SceneObject mAnchor;
    readonly eHpType mType;
    HpBars? mHpBar;
    ChantBars? mChantBar;
    long mLastHp;
    int mLayer = ConstLayer.Attacker;

    public UnitBars(AttributeEntity entity, SceneObject anchor, eHpType type)
    {
        (mEntity, mAnchor, mType, mLastHp) = (entity, anchor, type, entity.MaxHp);
        if (entity.IsEndless || type != eHpType.Normal)
            CreateHpBar();
    }

    void CreateHpBar()
    {
        if (mHpBar != null || mType == eHpType.Hide)
            return;

        var bar = mEntity.IsEndless ? eHpBarType.EndLess : mEntity is AttributeEnemy { UseSpecialHp: true } ? eHpBarType.Special : eHpBarType.Normal;
        mHpBar = HpMgr.Instance.GetHpBarByType(bar, mAnchor, mEntity.MaxHp, mEntity.Hp, mType, mEntity.Category == eEntityCategory.Npc);
        mHpBar?.SetName(mEntity.Name);
        mHpBar?.SetDefenceImg(mEntity.PhysicalDefense, mEntity.MagicDefense);
        mHpBar?.SetHpLayer(mLayer);
        ShowNumbers();
    }

    /// <summary>Only those who pass by have them.</summary>
    void ShowNumbers()
    {
        if (mType == eHpType.NPC)
            mHpBar?.SetHpValue($"{mEntity.Name}({mEntity.Hp}/{mEntity.MaxHp})");
    }

    /// <summary>The dead and the unseen have none.</summary>
    public override void OnFrame()
    {
        if (mEntity.IsDead || !mEntity.GetVisible())
        {
            Clear();

            // Should he be called back, he is not as he was before, however much health he gets.
            if (mEntity.IsDead)
                mLastHp = 0;
            return;
        }

        var hp = mEntity.Hp;
        if (hp != mLastHp && hp > 0)
            CreateHpBar();
        if (mHpBar != null)
            mHpBar.CurBlood = hp;
        if (hp != mLastHp)
            ShowNumbers();
        mLastHp = hp;
        UpdateChant();
    }

    void UpdateChant()
    {
        if (mEntity.Skills?.SkillCurrent is not { } skill)
        {
            mChantBar?.SetActive(false);
            return;
        }

        if (skill.Config is not { ChantShow: 1 } row || !skill.IsCasted())
            return;

        mChantBar ??= ChantMgr.GetChantBar();
        mChantBar.SetActive(true);
        if (skill.IsStoring())
            mChantBar.Set(mAnchor.Position, BattleModel.Instance.Now, UtilBattle.GetFrameByTime(row.storageTime), isGathering: true);
        else
            mChantBar.Set(mAnchor.Position, skill.CurrentExecuteFrame, skill.ConfigExecuteFrame, isGathering: false);
    }

    /// <summary>Stays in sight while a trick is aimed at the unit.</summary>
    public void Select(bool isSelected)
    {
        if (isSelected)
            CreateHpBar();
        mHpBar?.SetTempForceNoHide(isSelected);
    }

    public void SetLayer(int layer)
    {
        mLayer = layer;
        mHpBar?.SetHpLayer(layer);
    }

    public override void Clear()
    {
        if (mHpBar != null)
            HpMgr.CloseHp(mHpBar);
        if (mChantBar != null)
            ChantMgr.Dispose(mChantBar);
        (mHpBar, mChantBar) = (null, null);
    }
}
