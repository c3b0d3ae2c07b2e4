/*
 * Shows the state of one owner at a time and is set back by OnRefresh when it gets another.
 * LateUpdate compares his health with mRatio, the value of the frame before, and from that moves
 * the sliders and the animator. Apart from it, a call in each second turns the buff icons to their
 * next page. Derived bars add their own widgets through OnAddNames, OnInitFinish and OnUpdate.
 */
namespace Brenk;

/// <summary>The health of a general, what he has just lost, and his buffs, a few at a time.</summary>
[Lua]
public class PVPHPBarComBase : UIComWithLoaderBase<PVPHPBarData>
{
    const string BuffInfo = "UIParts/Battle/prefab_buff_info.tmpl";

    // States of its animator.
    const string Calm = "PVPHPBarNormal";
    const string Weak = "PVPHPBarWeak";
    const string Hit = "PVPHPBarHighlight";
    const string Dead = "PVPHPBarDead";

    const float WeakRatio = 0.25f;
    /// <summary>
    /// Share of the full health, lost from one frame to the next.
    /// </summary>
    const float HardHit = 0.5f;
    const float LossSeconds = 1 / 3f;

    readonly List<Buff> mListBuff = [];
    Slider? mHp, mHandle;
    SceneObject? mGoBuffRoot;
    Animator? mAnimator;
    CanvasGroup? mCanvasGroup;
    Resource? mBuffInfo;
    float mRatio = 1;
    /// <summary>
    /// The size of the last loss, which sets how fast it melts, and what is still to be seen of it.
    /// </summary>
    float mLoss, mLossLeft;
    int mCurRoundIndex = -1;

    protected override void OnAddNames()
    {
        _loader!.AddNames("sld_hp", eUIWidgetName.sld_);
        _loader.AddNames("sld_handle", eUIWidgetName.sld_);
        _loader.AddNames("rect_buff", eUIWidgetName.rect_);
    }

    protected override void OnInitFinish()
    {
        mHp = Find<Slider>(eUIWidgetName.sld_, "sld_hp");
        mHandle = Find<Slider>(eUIWidgetName.sld_, "sld_handle");
        mGoBuffRoot = Find<UIRect>(eUIWidgetName.rect_, "rect_buff")?.Owner;
        mAnimator = Owner.Get<Animator>();
        mCanvasGroup = Owner.Get<CanvasGroup>();
        GameMgr.Loader.LoadAsyncAsset(BuffInfo, (res, _) =>
        {
            // The load may end after the bar is gone. DestroyMono has then already run, and
            // nothing would release what is retained here.
            if (!this.IsAlive())
                return;

            mBuffInfo = res;
            res.Retain();
        });
    }

    protected T? Find<T>(eUIWidgetName kind, string name) where T : Component => _loader!.GetWidget<T>(kind, TextHash.Of(name));

    protected override void DestroyMono()
    {
        mBuffInfo?.Release();
        mBuffInfo = null;
        base.DestroyMono();
    }

    protected override void OnEnable() => CallLater(ShowBuffs, 1, every: 1);
    protected override void OnDisable() => CancelCalls(ShowBuffs);

    /// <summary>Belongs to somebody else from now on.</summary>
    protected override void OnRefresh()
    {
        mRatio = _data!.Owner?.GetHpRatio() ?? 1;
        mLossLeft = 0;
        mHp?.Value = mRatio;
        mHandle?.Value = 0;
        mAnimator?.Play(Calm);
        // The next turn adds one before it counts, so it starts at page 0.
        mCurRoundIndex = -1;
        // Puts out the icons of the owner before, who would otherwise be seen until the next turn.
        ShowBuffs(0, 0);
    }

    protected override void LateUpdate(float seconds)
    {
        if (_data?.Owner is not { IsDeleteFun: false } owner)
            return;

        OnUpdate(owner);
        ShowHp(owner.GetHpRatio(), seconds);
        var isShown = owner.IsCanShowHPBar && PVPHalfPauseMgr.IsCanDisplayHPBar(owner.ID) && owner.IsFinishRender;
        // Only made invisible: the bar stays active, so this method goes on running and can bring
        // it back.
        mCanvasGroup?.Alpha = isShown ? 1 : 0;
    }

    protected virtual void OnUpdate(PVPEntity owner) { }

    /// <summary>What is lost turns white first and then melts away.</summary>
    void ShowHp(float ratio, float seconds)
    {
        if (ratio < mRatio)
        {
            // From 0.9 to 0.3 is a loss of 0.6 and plays the hit, but not while an earlier loss is
            // still melting.
            if (mRatio - ratio >= HardHit && mLossLeft <= 0)
                mAnimator?.Play(Hit);
            // A new loss takes the place of what was left of the old one; they are not added up.
            mLoss = mLossLeft = mRatio - ratio;
        }
        else if (mLossLeft > 0)
        {
            // A loss of 0.6 melts by 1.8 in a second, so any loss is gone after a third of one.
            mLossLeft -= mLoss * seconds / LossSeconds;
        }

        mRatio = ratio;
        mHp?.Value = ratio;
        mHandle?.Value = mLossLeft;

        // Whoever is nearly gone shows it all the time.
        var state = ratio <= 0 ? Dead : ratio < WeakRatio ? Weak : Calm;
        // Played only on a change, or it would start over in each frame. A hit is not broken off,
        // except by death.
        if (mAnimator?.State is { } now && now != state && (now != Hit || ratio <= 0))
            mAnimator.Play(state);
    }

    /// <summary>The next few of them.</summary>
    void ShowBuffs()
    {
        // On a bar that is not UI the attacking side gets no icons. Returning here leaves the
        // icons as they are.
        if (_data is not { Owner: { IsDeleteFun: false } owner } || !_data.IsUI && owner.Side == eBattleSide.Attack || !owner.IsCanDisplayBuffIcon)
            return;

        mListBuff.Clear();
        foreach (var buff in owner.GetBuff()?.ExcutingBuffList ?? [])
        {
            if (buff is { IsDisplayIcon: true, Icon: not "" })
                mListBuff.Add(buff);
        }

        mListBuff.Sort(static (one, other) => one.StartTime.CompareTo(other.StartTime));
        // With 6 buffs and a BuffCount of 4 the pages start at 0 and 4, the second with 2 icons;
        // the next start, 8, is past the end and goes back to 0. Without buffs the count is 0 and
        // all icons go out.
        var first = ++mCurRoundIndex * _data.BuffCount;
        if (first >= mListBuff.Count)
            first = mCurRoundIndex = 0;
        ShowBuffs(first, Math.Min(_data.BuffCount, mListBuff.Count - first));
    }

    void ShowBuffs(int first, int count)
    {
        // Until the template has loaded nothing is drawn; a later turn tries again.
        if (mGoBuffRoot == null || mBuffInfo?.Prefab is not { } template)
            return;

        // Goes over the icons needed and those already there, whichever are more: missing ones are
        // cloned, spare ones switched off and kept.
        for (var i = 0; i < Math.Max(count, mGoBuffRoot.Children.Count); i++)
        {
            var icon = i < mGoBuffRoot.Children.Count ? mGoBuffRoot.Children[i] : UtilGameObject.Clone(template, "buff", mGoBuffRoot);
            icon.Active = i < count;
            if (i < count)
                UtilGameObject.AddComponetIfNone<BuffInfoCom>(icon).SetData(mListBuff[first + i].BuffConfigId);
        }
    }
}
