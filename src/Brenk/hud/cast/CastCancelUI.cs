/*
 * Borrows the cancel widget from the model pool and keeps it hidden until Show. Load may deliver
 * it later, through Take; until then Show and Select do nothing and IsOn says false. A click on
 * its area runs the action given to the constructor, and Clear hands the widget back.
 */
namespace Brenk;

/// <summary>The place on the screen where a trick that is being aimed can be dropped.</summary>
sealed class CastCancelUI(Action cancel)
{
    const string Template = "UI/BattlePanel/SkillCastCancel.tmpl";

    SceneObject? mWidget, mSelect, mNotSelect;
    UIRect? mArea;
    bool mIsWanted;

    public void Load()
    {
        mIsWanted = true;
        ModelPoolMgr.Instance.Load(Template, ResourceRefType.UI, (widget, _) =>
        {
            // A second Load may already have brought a widget, or Clear may have come first; the
            // surplus one goes back to the pool.
            if (mWidget.IsAlive() || !mIsWanted)
                ModelPoolMgr.Instance.UnLoad(widget);
            else
                Take(widget);
        });
    }

    void Take(SceneObject widget)
    {
        mWidget = widget;
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, widget);
        UtilGameObject.Reset(widget);
        widget.Rect!.Fill();
        mSelect = UtilGameObject.FindChild(widget, "img_Select");
        mNotSelect = UtilGameObject.FindChild(widget, "img_NotSelect");
        mArea = UtilGameObject.FindChild<UIRect>(widget, "rect_cancel");
        ViewTool.SetGrayImage(mNotSelect?.Get<Graphic>(), true);
        mArea?.Owner.Get<Button>()?.Clicked.Add(cancel);
        widget.Active = false;
    }

    public void Clear()
    {
        // Comes before the check, so that a widget still on its way is refused when it arrives.
        mIsWanted = false;
        if (!mWidget.IsAlive())
            return;

        // Undoes what Take added; a widget used again would otherwise still call this action.
        mArea?.Owner.Get<Button>()?.Clicked.Remove(cancel);
        ModelPoolMgr.Instance.UnLoad(mWidget);
        mWidget = null;
        mArea = null;
    }

    public void Show(bool isShown)
    {
        if (mWidget.IsAlive())
            mWidget.Active = isShown;
    }

    /// <summary>
    /// Does not ask whether the widget is shown: CastRangeMgr hides it at the end of a touch and
    /// only then asks here.
    /// </summary>
    public bool IsOn(Vector2 screen)
    {
        if (!mArea.IsAlive())
            return false;

        var point = mArea.Owner.PointToLocal(UICamera.Instance.FromScreenPoint(new Vector3(screen, 0)));
        return mArea.Area.Contains(new Vector2(point.X, point.Y));
    }

    /// <summary>The finger is over it.</summary>
    public void Select(bool isSelected)
    {
        if (!mWidget.IsAlive())
            return;

        mSelect?.Active = isSelected;
        mNotSelect?.Active = !isSelected;
    }
}
