/*
 * Hangs a slider over an affect and lowers it as the affect's remaining frames run out. Show turns
 * the time in the affect's row into a total of frames. OnUpdateFrame then moves and sets the
 * slider, and disposes of the item once its owner is gone, dead or deleted.
 */
namespace Brenk;

public readonly record struct AffectCountDownData(EntityRef<AttributeAffect> Owner, int TotalTime) : UIPoolableData;

/// <summary>Shows how long a place still does its work.</summary>
public sealed class AffectCountDownItem : UIPoolableUpdateBase<AffectCountDownData>
{
    Slider? mSlider;

    public static void Show(AttributeAffect affect) => UIPoolableFactory.Get<AffectCountDownItem, AffectCountDownData>(
        new AffectCountDownData(new(affect), UtilBattle.GetFrameByTime(ConfigMgr.GetConfigCfgAffect().GetItem(affect.ConfigId)?.time ?? 0)));

    protected override string MainAsset => "Battle/Pendant/gate_clock.tmpl";

    protected override void InitBody()
    {
        mSlider = UtilGameObject.FindChild<Slider>(_goMain, "sld_clock");
        DamageTextMgr.Instance.TakeIn(Owner);
    }

    protected override void OnRefresh() { }

    protected override void OnUpdateFrame()
    {
        if (Data.Owner.Value is not { IsDeleteFun: false, IsDead: false } owner)
        {
            Dispose();
            return;
        }

        _goMain!.Position = (BattleProxy.Instance.Datas.GetChaseTarget(owner) ?? owner).TopPoint;
        // With 30 of 120 frames left this gives 0.25. A missing row counts as time 0, and Max
        // keeps the divisor from being 0.
        if (mSlider != null)
            mSlider.Value = (float)owner.FramesToDisappear() / Math.Max(1, Data.TotalTime);
    }
}
