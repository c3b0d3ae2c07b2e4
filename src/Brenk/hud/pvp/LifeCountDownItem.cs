/*
 * Keeps to the top of its general in each frame and shows the share of life that is left, until he
 * is deleted or has no clone life to count.
 */
namespace Brenk;

public readonly record struct LifeCountDownData(PVPEntityRole Owner) : UIPoolableData;

/// <summary>Shows how long an image of a general still lasts.</summary>
public sealed class LifeCountDownItem : UIPoolableUpdateBase<LifeCountDownData>
{
    Slider? mLifeSlider;

    protected override string MainAsset => "Battle/UI/PVPLifeCountDown.tmpl";

    protected override void InitBody()
    {
        DamageTextMgr.Instance.TakeIn(Owner);
        mLifeSlider = UtilGameObject.FindChild<Slider>(_goMain, "sld_lifeRatio");
    }

    protected override void OnRefresh() => OnUpdateFrame();

    protected override void OnUpdateFrame()
    {
        if (Data.Owner is not { IsDeleteFun: false } owner || owner.GetComp<PVPComClone>() is not { CloneLifeTime: > 0 } clone)
            return;

        Owner.Position = owner.TopPoint;
        // Start 100, life 300 and now 250 leave 150 of 300, so 0.5. The check above keeps the
        // divisor over zero.
        mLifeSlider?.Value = (float)(clone.LifeStartFrame + clone.CloneLifeTime - owner.Now) / clone.CloneLifeTime;
    }
}
