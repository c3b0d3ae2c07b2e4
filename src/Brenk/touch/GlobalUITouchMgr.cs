namespace Brenk;

/// <summary>Shows a ripple above everything else wherever the player lets go of the screen.</summary>
public sealed class GlobalUITouchMgr : LogicController<GlobalUITouchMgr>
{
    SceneObject _root = null!;
    UIRect _tsRoot = null!;

    public override void Init()
    {
        _root = new SceneObject(nameof(GlobalUITouchMgr));
        _tsRoot = _root.Add(new UIRect { Pivot = Vector2.Zero });
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABSOLUTE_TOP, _root);
        _tsRoot.Fill();
        _root.Add<TouchScreen>();
        RegisterView<Vector3>(ConstView.PLAY_TOUCH_EFFECT, _touch);
    }

    public override void Clear()
    {
        UnRegisterView<Vector3>(ConstView.PLAY_TOUCH_EFFECT, _touch);
        UtilGameObject.DestroySelf(_root);
    }

    /// <summary>Shows the ripples, or none.</summary>
    public void SetActive(bool active) => _root.Active = active;

    void _touch(int key, Vector3 screenPoint)
    {
        var place = UICamera.Instance.GetRectLocalPos(_tsRoot, screenPoint);
        UIPoolableFactory.Get<GlobalUITouchItem, GlobalUITouchData>(new GlobalUITouchData(place)).Owner.SetParent(_root, keepWorld: false);
    }
}
