/*
 * Makes, feeds and disposes what is drawn around a tower. InitHud prepares the range data and
 * subscribes to two view events, UpdateHud makes each item once its condition first holds, and
 * RemoveHud undoes both. A tap enters at DoTouch, which either takes ice away or asks
 * BattleController to show the range. The circle itself is switched in NotifyShowTowerRange.
 * Attr.RangeData is what they share: MeasureRange writes the reach into it before it is drawn.
 */
namespace Brenk;

// What is shown about it: how far it reaches, its trick, and lines to those it is joined with.
public partial class EntityTower
{
    const int TapOnIce = 50024;

    RangeDisplayComp? mRange;
    ActiveSkillInfo? mSkillInfo;
    LightningLink? mLightning;
    LinkTargetItem? mTargetLink;
    TowerFreezeTip? mFreezeTip;
    BuffLevelInfoUI? mBuffLevel;

    partial void InitHud()
    {
        // A tower with neither a normal skill nor range data stays without, and the range methods
        // below then have nothing to draw.
        if (Attr.NormalSkill != null)
            Attr.RangeData ??= new RangeDisplayData { OwnerId = Attr.ID };
        MeasureRange();
        Facade.AddViewListener<AttributeTower?>(ConstView.ShowTowerRange, NotifyShowTowerRange);
        Facade.AddViewListener(ConstView.RefreshTowerRange, RefreshRange);
        // Reaches ActiveSkillMgr, which refreshes the light of this tower if it has one.
        Facade.CtrlChannel.DispatchCSAndLua<AttributeEntity>(ConstCtrl.BattleActiveSkillRefresh, Attr);
    }

    partial void UpdateHud()
    {
        if (!Attr.IsFinishRender)
            return;

        // Made once and kept, even if CurActiveSkill becomes null later; RemoveHud disposes it.
        if (mSkillInfo == null && Attr is { CurActiveSkill: not null, IsDeleteFun: false } && !BattleProxy.Instance.IsGuaji())
            mSkillInfo = UIPoolableFactory.Get<ActiveSkillInfo, ActiveSkillData>(new ActiveSkillData(Attr.ID), Attr.SkillUIPrefab);

        // These hide and change by themselves.
        if (mFreezeTip == null && Attr is { FrozenClickCount: > 0, IsFrozenCanClick: true })
            mFreezeTip = UIPoolableFactory.Get<TowerFreezeTip, TowerSignData>(new TowerSignData(Attr));
        if (mBuffLevel == null && Attr.KillEnemyBuffLevel > 0)
            mBuffLevel = UIPoolableFactory.Get<BuffLevelInfoUI, TowerSignData>(new TowerSignData(Attr));
        UpdateLinks();
    }

    void UpdateLinks()
    {
        // Its data holds only the tower, so there is nothing to hand over again. The link below
        // names its target and end frame, and is therefore set anew on each call.
        if (Attr.linkTarget != null)
            mLightning ??= UIPoolableFactory.Get<LightningLink, LightningLinkData>(new LightningLinkData(new(Attr)));
        if (Attr.MarkedTarget is not { } target)
            return;

        if (mTargetLink == null)
            mTargetLink = UIPoolableFactory.Get<LinkTargetItem, LinkTargetData>(new LinkTargetData(new(Attr), new(target), Attr.LinkEndFrame));
        else
            mTargetLink.Set(new LinkTargetData(new(Attr), new(target), Attr.LinkEndFrame));
    }

    partial void RemoveHud()
    {
        // The listeners go first, so that no event finds a tower whose items are already disposed.
        Facade.RemoveViewListener<AttributeTower?>(ConstView.ShowTowerRange, NotifyShowTowerRange);
        Facade.RemoveViewListener(ConstView.RefreshTowerRange, RefreshRange);
        CastRangeMgr.Instance.Forget(Attr);
        mRange?.Dispose();
        mSkillInfo?.Dispose();
        mLightning?.Dispose();
        mTargetLink?.Dispose();
        mFreezeTip?.Dispose();
        mBuffLevel?.Dispose();
    }

    /// <summary>Shows how far it reaches; a frozen one loses some of its ice.</summary>
    public override void DoTouch()
    {
        // With a count of 2, two taps bring it to 0 and the third shows the range. While the count
        // is above zero and IsFrozenCanClick is false, a tap does nothing.
        if (Attr.FrozenClickCount < 1)
        {
            ShowRange();
        }
        else if (Attr.IsFrozenCanClick)
        {
            Attr.FrozenClickCount--;
            Attr.LastClickFrozeTime = Host.Seconds();
            UtilEffect.CreateEffectForAttr(TapOnIce, Attr);
        }
    }

    void ShowRange()
    {
        if (Attr.RangeData is not { } range)
            return;

        range.Col = Color.White;
        // The skill may reach further than it did at InitHud, so it is measured at each tap.
        MeasureRange();
        BattleController.Instance.ShowRange(Attr);
    }

    void MeasureRange()
    {
        if (Attr is { NormalSkill: { } skill, RangeData: { } range })
            (range.Range, range.RingRadius) = (skill.AttackRange, skill.AttackRing);
    }

    /// <summary>Only one tower at a time shows its range.</summary>
    void NotifyShowTowerRange(int key, AttributeTower? tower)
    {
        // Null has no ID and so matches no tower: that is how the range is hidden without showing
        // another.
        if (tower?.ID != Attr.ID || Attr.RangeData is not { } range)
        {
            mRange?.Owner.Active = false;
            return;
        }

        if (mRange == null)
            mRange = UIPoolableFactory.Get<RangeDisplayComp, RangeDisplayData>(range);
        else
            mRange.Set(range).Owner.Active = true;
    }

    void RefreshRange(int key)
    {
        // A hidden circle is left alone; the next tap measures anyway.
        if (mRange is not { Owner.Active: true } shown || Attr.RangeData is not { } range)
            return;

        MeasureRange();
        shown.Set(range);
    }

    internal bool IsOnTrick(Vector2 screen) => mSkillInfo?.IsOn(screen) == true;

    /// <summary>Looks at once where the rules say, also while they stand still.</summary>
    internal void FaceNow() => UpdateRotation();
}
