namespace Brenk;

/// <summary>A bar over the field. Each side has its own colour.</summary>
public abstract class PVPHPBarWithUIPool : UIPoolableBase<PVPHPBarData>
{
    PVPHPBarCom mCom = null!;

    protected override void InitBody()
    {
        // Below the screen's clock, heads and buttons.
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_MAIN, Owner).SortingOrder = 0;
        _goMain!.SetLayers(Owner.Layer);
        mCom = _goMain.Add<PVPHPBarCom>();
    }

    protected override void OnRefresh() => mCom.SetData(Data);
}

public sealed class PVPAttackerHPBar : PVPHPBarWithUIPool
{
    protected override string MainAsset => "Battle/UI/PVPHPBar.tmpl";
}

public sealed class PVPDefenderHPBar : PVPHPBarWithUIPool
{
    protected override string MainAsset => "Battle/UI/PVPDefenderHPBar.tmpl";
}
