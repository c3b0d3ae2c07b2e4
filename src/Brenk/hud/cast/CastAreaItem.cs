namespace Brenk;

/// <summary>Where the area lies and what it looks like.</summary>
public readonly record struct CastAreaData(Vector3 CurPos, Vector3 CurScale, Color Col) : UIPoolableData;

/// <summary>A circle or a rectangle that follows the finger on the ground.</summary>
public sealed class CastAreaItem : UIPoolableBase<CastAreaData>
{
    SceneObject mCircleObj = null!, mRectObj = null!;
    eRangeType mRangeType = eRangeType.Circle;
    bool mIsActive;

    protected override string MainAsset => "Battle/Pendant/skill_area.tmpl";
    protected override bool IsUI => false;

    protected override void InitBody()
    {
        SceneRoot.Instance.AddTo(RootTag.Pandant, Owner);
        mCircleObj = _goMain!.Find("Plane")!;
        mRectObj = _goMain.Find("RectPlane")!;
    }

    /// <summary>Other shapes than these two are not shown.</summary>
    public void SetActive(bool isActive, eRangeType type)
    {
        (mIsActive, mRangeType) = (isActive, type);
        Refresh();
    }

    protected override void OnRefresh()
    {
        if (_goMain is not { } body)
            return;

        (body.Position, body.LocalScale, body.Active) = (Data.CurPos, Data.CurScale, mIsActive);
        mCircleObj.Active = mRangeType == eRangeType.Circle;
        mRectObj.Active = mRangeType == eRangeType.Rect;
        if (mIsActive)
            body.GetInChildren<Renderer>(inactive: false)?.Material.SetColor("_Color", Data.Col);
    }
}
