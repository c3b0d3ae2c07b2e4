namespace Brenk;

/// <summary>The kinds of widgets, by the beginning of their names.</summary>
[Lua]
public enum eUIWidgetName
{
    btn_,
    txt_,
    sld_,
    img_,
    tog_,
    inp_,
    drop_,
    btnLP_,
    rect_,
    grid_,
    tog_group_,
    center_,
    empty_,
    loop_rect_,
    pageView_,
    rimg_,
    recycle_scv_,
}
