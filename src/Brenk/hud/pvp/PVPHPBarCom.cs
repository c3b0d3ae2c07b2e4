/*
 * Adds level, camp and shield to the health bar of the base class. The names are given to the
 * loader in OnAddNames, before OnInitFinish looks up the shield. Level and camp are written when
 * the bar gets its owner; place and shield follow him through OnUpdate, which the base calls in
 * LateUpdate.
 */
namespace Brenk;

/// <summary>The bar that keeps to the head of a general. It also tells his camp, and how much his shield still bears.</summary>
public sealed class PVPHPBarCom : PVPHPBarComBase
{
    Slider? mShield;

    protected override void OnAddNames()
    {
        base.OnAddNames();
        _loader!.AddNames("img_tribal", eUIWidgetName.img_);
        _loader.AddNames("txt_level", eUIWidgetName.txt_);
        _loader.AddNames("sld_shield", eUIWidgetName.sld_);
    }

    protected override void OnInitFinish()
    {
        base.OnInitFinish();
        mShield = Find<Slider>(eUIWidgetName.sld_, "sld_shield");
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (_data!.Owner is not { } owner)
            return;

        Find<Label>(eUIWidgetName.txt_, "txt_level")?.Text = $"{owner.GetBasicData(eAttribute.Level, 0)}";
        SpriteMgr.SetSprite(Find<Image>(eUIWidgetName.img_, "img_tribal"), $"partner_element_tog_{owner.GetBasicData(eAttribute.Camp, 0)}");
        // Puts the bar in place at once, not only at the next LateUpdate.
        OnUpdate(owner);
    }

    protected override void OnUpdate(PVPEntity owner)
    {
        Owner.Position = new Vector3(UICamera.Instance.FromScenePoint(owner.TopPoint), 0);
        if (mShield == null)
            return;

        var shield = owner.DamageShield;
        if (mShield.Owner.Active != shield > 0)
            mShield.Owner.Active = shield > 0;
        // 30 of 120 fills a quarter. Without a shield the division is left out.
        if (shield > 0)
            mShield.Value = (float)shield / owner.MaxDamageShield;
    }
}
