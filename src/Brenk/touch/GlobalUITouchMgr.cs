/*
 * Init hangs a TouchScreen on its own root; when the primary touch is released, that sends
 * PLAY_TOUCH_EFFECT back to _touch, which places a pooled ripple there until Clear undoes both.
 */
namespace Brenk;

/// <summary>Shows a ripple above everything else wherever the player lets go of the screen.</summary>
public sealed class GlobalUITouchMgr : LogicController<GlobalUITouchMgr>
{
    SceneObject mRoot = null!;
    UIRect mTsRoot = null!;

    public override void Init()
    {
        mRoot = new SceneObject(nameof(GlobalUITouchMgr));
        // With the pivot at the lower left, local points count from the corner that the ripples
        // are anchored to.
        mTsRoot = mRoot.Add(new UIRect { Pivot = Vector2.Zero });
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABSOLUTE_TOP, mRoot);
        mTsRoot.Fill();
        mRoot.Add<TouchScreen>();
        RegisterView<Vector3>(ConstView.PLAY_TOUCH_EFFECT, _touch);
    }

    public override void Clear()
    {
        // Otherwise a later release would still reach _touch, whose root is gone.
        UnRegisterView<Vector3>(ConstView.PLAY_TOUCH_EFFECT, _touch);
        UtilGameObject.DestroySelf(mRoot);
    }

    /// <summary>Shows the ripples, or none.</summary>
    public void SetActive(bool active) => mRoot.Active = active;

    void _touch(int key, Vector3 screenPoint)
    {
        var place = UICamera.Instance.GetRectLocalPos(mTsRoot, screenPoint);
        // Nobody keeps the ripple here: it disposes of itself after 0.31 seconds.
        UIPoolableFactory.Get<GlobalUITouchItem, GlobalUITouchData>(new GlobalUITouchData(place)).Owner.SetParent(mRoot, keepWorld: false);
    }
}
