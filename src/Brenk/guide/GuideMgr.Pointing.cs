namespace Brenk.Guide;

// Where the player shall drag to: a point, somebody of the battle, or an object. The hand and the arrow show the way.
public sealed partial class GuideMgr
{
    const int Nobody = -1;
    const float ArrowHeight = 110;
    const float PressSeconds = 0.2f, WaySeconds = 1;

    int mAppointedId = Nobody;
    Vector2? mAppointedPos;             // on the screens' canvas
    SceneObject? mAppointedObject;
    bool mIsByAngle;
    SceneObject? mFinger;
    Sequence? mFingerTween;

    AttributeEntity? Appointed => mAppointedId == Nobody ? null : BattleProxy.Instance.Datas.GetEntity(mAppointedId);

    /// <summary>A point of the battle. By angle: it is enough to drag in its direction.</summary>
    public void SetAppointedGuidePos(float x, float y, float z, bool isAdjustPosByAngle)
    {
        mAppointedPos = UICamera.Instance.FromScenePoint(new Vector3(x, y, z));
        mIsByAngle = isAdjustPosByAngle;
    }

    public void ClearAppointedGuidePos() => mAppointedPos = null;

    /// <summary>Somebody of the battle; -1: nobody.</summary>
    public void SetAppointedGuideAttrID(int id) => mAppointedId = id;

    public void SetAppointedTransform(string? path) => mAppointedObject = string.IsNullOrEmpty(path)
        ? null
        : Scenes.Find(path) ?? throw new ArgumentException($"There is nothing at {path} that the guide could point to.");

    /// <summary>Whether the player may drag something there.</summary>
    public bool IsEmbattleGuideValid(SceneObject? transform) => mAppointedObject == null || transform == mAppointedObject;

    /// <summary>Lets the hand show the way again and again.</summary>
    public void TryDoFingerAnim(SceneObject finger)
    {
        ClearFingerTween();
        Vector2? target = mAppointedId != Nobody ? Appointed is { } entity ? UICamera.Instance.FromScenePoint(entity.PosCurrent) : null
            : mAppointedPos ?? (mAppointedObject.IsAlive() ? UICamera.Instance.FromScenePoint(mAppointedObject.Position) : null);
        if (target is { } point)
            Show(finger, point);
    }

    void Show(SceneObject finger, Vector2 point)
    {
        mFinger = finger;
        finger.LocalScale = new Vector3(2);
        finger.LocalPosition = Vector3.Zero;
        mFingerTween = new Sequence();
        mFingerTween.Append(Tween.Scale(finger, Vector3.One, PressSeconds));
        mFingerTween.Append(Tween.Move(finger, new Vector3(point, finger.Position.Z), WaySeconds));
        mFingerTween.Loops(-1);
    }

    public void ClearFingerTween()
    {
        mFingerTween?.Kill();
        mFingerTween = null;
        if (mFinger.IsAlive())
            (mFinger.LocalPosition, mFinger.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    /// <summary>Lets the arrow reach from where it is to somebody of the battle.</summary>
    public void SyncArrow(UIRect arrow, SceneObject target)
    {
        var from = ViewTool.GetLocalPosWith(arrow.Owner, ViewMgr.Instance.GetCanvasRect(CANVAS_TAG.ROOT_ABSOLUTE_TOP).Owner);
        var way = UICamera.Instance.GetRectLocalPos(target.Position) - new Vector2(from.X, from.Y);
        arrow.SizeDelta = new Vector2(way.Length(), ArrowHeight);
        arrow.Owner.LocalEuler = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }
}
