/*
 * Shows an effect at the bottom hanging point of its owner, as long as the owner has finished
 * rendering and SetActive has not hidden it; the place is read anew in each OnRefresh.
 */
namespace Brenk;

/// <summary>A light at the feet of a tower whose trick is ready.</summary>
public sealed class ActiveSkillReadyFx : UIPoolableBase<ActiveSkillData>
{
    bool mIsShown = true;

    protected override string MainAsset => UtilBattle.GetBattleEffectPath("800021");
    protected override bool IsUI => false;

    public void SetActive(bool isShow)
    {
        mIsShown = isShow;
        Refresh();
    }

    public void RefreshView() => Refresh();

    protected override void InitBody() => ActiveSkillMgr.Instance.AddFxItem(this);
    /// <summary>
    /// The user before may have hidden it, and the flag would outlast him.
    /// </summary>
    protected override void Reset() => mIsShown = true;

    protected override void OnRefresh()
    {
        if (_goMain is not { } body || Data.Owner is not { } owner)
            return;

        body.Active = owner.IsFinishRender && mIsShown;
        if (body.Active)
            body.Position = owner.GetPoint(eHangingPoint.Bottom);
    }
}
