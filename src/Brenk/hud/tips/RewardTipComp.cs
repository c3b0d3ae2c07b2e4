/*
 * Shows one reward row from RewardTipMgr, with its text and, if wanted, an icon. Reset starts it
 * flat and transparent, then sets off the fades and the timer that disposes of it. Meanwhile
 * OnUpdateFrame raises its minimum height, which makes the layout move its neighbours gradually.
 */
namespace Brenk;

/// <summary>A row that fades in and out, and pushes the older ones up as it grows.</summary>
public sealed class RewardTipComp : UIPoolableUpdateBase<RewardTipData>
{
    const float ChangeRate = 20;
    const float MaxHeight = 77;
    const float FadeSeconds = 0.3f;
    const float ShownSeconds = 1;
    const float Life = 2.1f;

    CanvasGroup? mGroup;
    LayoutElement? mLayout;
    Sequence? mFade;
    float mHeight;

    protected override string MainAsset => "UI/Common/prefab_reward_tip.tmpl";

    protected override void InitBody()
    {
        mGroup = UtilGameObject.AddComponetIfNone<CanvasGroup>(_goMain!);
        mLayout = Owner.Add<LayoutElement>();
    }

    protected override void Reset()
    {
        mHeight = 0;
        Grow();
        mGroup!.Alpha = 0;
        mFade = new Sequence();
        mFade.Append(Tween.Fade(mGroup, 1, FadeSeconds)).Wait(ShownSeconds).Append(Tween.Fade(mGroup, 0, FadeSeconds));
        // The fades and the wait take 0.3 + 1 + 0.3 = 1.6 seconds, so the row is already
        // transparent when it goes at 2.1.
        AddTime(Life, _ => Dispose());
    }

    /// <summary>Its fade must not go on with the next words.</summary>
    public override void Remove()
    {
        mFade?.Kill();
        base.Remove();
    }

    protected override void OnUpdateFrame() => Grow();

    void Grow()
    {
        // The step is per frame, not per second: 20 in Reset, then 40, 60 and 77, where it stays.
        mHeight = MathF.Min(MaxHeight, mHeight + ChangeRate);
        mLayout!.MinHeight = mHeight;
    }

    protected override void OnRefresh()
    {
        if (UtilGameObject.GetChild<InlineText>(_goMain, "txt_name") is { } label)
            label.text = Data!.Content;
        if (UtilGameObject.GetChild<Image>(_goMain, "img_icon") is { } icon)
        {
            // Set both ways, because a reused row may have had its icon hidden.
            icon.Owner.Active = Data!.IsNeedIcon;
            if (Data.IsNeedIcon)
                SpriteMgr.SetSprite(icon, Data.Icon);
        }

        if (_goMain!.Get<ContentFitter>() is { } fitter)
            fitter.Enabled = Data!.IsNeedFitter;
        // With the fitter off, the width no longer follows the content and is fixed here.
        if (!Data!.IsNeedFitter)
            _goMain.Rect!.Width = 180;
    }
}
