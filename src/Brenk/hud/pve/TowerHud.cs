/*
 * Looks after the signs of one tower as a render component: the constructor subscribes, OnFrame
 * makes what has become due, and Clear takes everything down. Touch is the way in for a tap and
 * chooses between melting ice and showing the range. For the range it measures the normal skill
 * into the tower's RangeData and tells BattleController; the ShowTowerRange event then decides in
 * NotifyShowTowerRange whether this tower's circle is on. RangeDisplayComp draws from that same
 * RangeData.
 */
namespace Brenk;

/// <summary>What is shown about a tower: how far it reaches, its trick, and lines to those it is joined with.</summary>
public sealed class TowerHud : RenderComp
{
    const int TapOnIce = 50024;

    readonly AttributeTower mTower;
    readonly TowerEntrance mEntrance;
    RangeDisplayComp? mRange;
    ActiveSkillInfo? mSkillInfo;
    LightningLink? mLightning;
    LinkTargetItem? mTargetLink;
    TowerFreezeTip? mFreezeTip;
    BuffLevelInfoUI? mBuffLevel;

    public TowerHud(AttributeTower tower, TowerEntrance entrance)
    {
        (mTower, mEntrance) = (tower, entrance);
        // Range data that the tower already carries is kept; only its numbers are renewed below.
        if (mTower.NormalSkill != null)
            mTower.RangeData ??= new RangeDisplayData { OwnerId = mTower.ID };
        // Has to come after the line above: without range data there is nowhere to write the
        // reach.
        MeasureRange();
        Facade.AddViewListener<AttributeTower?>(ConstView.ShowTowerRange, NotifyShowTowerRange);
        Facade.AddViewListener(ConstView.RefreshTowerRange, RefreshRange);
        Facade.CtrlChannel.DispatchCSAndLua<AttributeEntity>(ConstCtrl.BattleActiveSkillRefresh, mTower);
    }

    public override void OnFrame()
    {
        // Nothing is made and no link is renewed while the tower is still coming in.
        if (!mTower.IsFinishRender || mEntrance.IsComing)
            return;

        // The null check makes this happen once, though it is asked in each frame. What IsGuaji
        // tells is checked only until the item exists.
        if (mSkillInfo == null && mTower is { CurActiveSkill: not null, IsDeleteFun: false } && !BattleProxy.Instance.IsGuaji())
            mSkillInfo = UIPoolableFactory.Get<ActiveSkillInfo, ActiveSkillData>(new ActiveSkillData(mTower.ID), mTower.SkillUIPrefab);

        // These hide and change by themselves.
        if (mFreezeTip == null && mTower is { FrozenClickCount: > 0, IsFrozenCanClick: true })
            mFreezeTip = UIPoolableFactory.Get<TowerFreezeTip, TowerSignData>(new TowerSignData(mTower));
        if (mBuffLevel == null && mTower.KillEnemyBuffLevel > 0)
            mBuffLevel = UIPoolableFactory.Get<BuffLevelInfoUI, TowerSignData>(new TowerSignData(mTower));
        UpdateLinks();
    }

    void UpdateLinks()
    {
        // Once made it stays until Clear, also when linkTarget is null again.
        if (mTower.linkTarget != null)
            mLightning ??= UIPoolableFactory.Get<LightningLink, LightningLinkData>(new LightningLinkData(new(mTower)));
        // Without a mark the link is left with its last data; it is not taken down here.
        if (mTower.MarkedTarget is not { } target)
            return;

        if (mTargetLink == null)
            mTargetLink = UIPoolableFactory.Get<LinkTargetItem, LinkTargetData>(new LinkTargetData(new(mTower), new(target), mTower.LinkEndFrame));
        else
            mTargetLink.Set(new LinkTargetData(new(mTower), new(target), mTower.LinkEndFrame));
    }

    public override void Clear()
    {
        // Unsubscribed before the items are disposed, for a range event in between would set a
        // circle that is already given back.
        Facade.RemoveViewListener<AttributeTower?>(ConstView.ShowTowerRange, NotifyShowTowerRange);
        Facade.RemoveViewListener(ConstView.RefreshTowerRange, RefreshRange);
        CastRangeMgr.Instance.Forget(mTower);
        mRange?.Dispose();
        mSkillInfo?.Dispose();
        mLightning?.Dispose();
        mTargetLink?.Dispose();
        mFreezeTip?.Dispose();
        mBuffLevel?.Dispose();
    }

    /// <summary>Shows how far it reaches; a frozen one loses some of its ice.</summary>
    public void Touch()
    {
        // Ice goes before range: only a tower with no clicks left to melt shows its reach. A count
        // of 1 falls to 0 with this tap, and the range waits for the next one.
        if (mTower.FrozenClickCount < 1)
        {
            ShowRange();
        }
        else if (mTower.IsFrozenCanClick)
        {
            mTower.FrozenClickCount--;
            mTower.LastClickFrozeTime = Host.Seconds();
            UtilEffect.CreateEffectForAttr(TapOnIce, mTower);
        }
    }

    void ShowRange()
    {
        if (mTower.RangeData is not { } range)
            return;

        // The colour lives in the shared range data, so it is put back to white before the circle
        // is shown.
        range.Col = Color.White;
        MeasureRange();
        BattleController.Instance.ShowRange(mTower);
    }

    void MeasureRange()
    {
        // Both numbers are written together, because the circle turns into a ring as soon as
        // RingRadius is above zero. If the skill or the data is missing, the old numbers stay.
        if (mTower is { NormalSkill: { } skill, RangeData: { } range })
            (range.Range, range.RingRadius) = (skill.AttackRange, skill.AttackRing);
    }

    /// <summary>Only one tower at a time shows its range.</summary>
    void NotifyShowTowerRange(int key, AttributeTower? tower)
    {
        // Each tower hears the event and compares: the one named goes on, the others go out, and
        // null puts out all.
        if (tower?.ID != mTower.ID || mTower.RangeData is not { } range)
        {
            mRange?.Owner.Active = false;
            return;
        }

        // Taken from the pool at the first showing only; after that the hidden circle is filled
        // again and switched on.
        if (mRange == null)
            mRange = UIPoolableFactory.Get<RangeDisplayComp, RangeDisplayData>(range);
        else
            mRange.Set(range).Owner.Active = true;
    }

    void RefreshRange(int key)
    {
        // Only a circle in view is drawn anew.
        if (mRange is not { Owner.Active: true } shown || mTower.RangeData is not { } range)
            return;

        MeasureRange();
        shown.Set(range);
    }

    /// <summary>
    /// False as long as no skill item has been made.
    /// </summary>
    public bool IsOnTrick(Vector2 screen) => mSkillInfo?.IsOn(screen) == true;
}
