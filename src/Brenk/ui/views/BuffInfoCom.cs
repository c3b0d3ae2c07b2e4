/*
 * Takes the widget's number as a buff's key in the config and shows that buff's icon; without an
 * item or icon there, the image keeps what it showed.
 */
namespace Brenk;

/// <summary>The icon of a buff.</summary>
public sealed class BuffInfoCom : UIComWithLoaderBase<int>
{
    const string _name_img_icon = "img_icon";

    static readonly int mNameImgIconHash = TextHash.Of(_name_img_icon);

    protected override void OnAddNames() => _loader!.AddNames(_name_img_icon, eUIWidgetName.img_);

    protected override void OnInitFinish() { }

    protected override void OnRefresh()
    {
        if (ConfigMgr.GetBuffConfig().GetItem(_data)?.Icon is { } icon)
            _loader!.SetImg(mNameImgIconHash, icon);
    }
}
