namespace Brenk;

/// <summary>A speech bubble. It hangs over somebody, or over a place.</summary>
public class BattleBubble : UIPoolableUpdateBase<BattleBubbleData>
{
    Label? mText;
    Image? mImage;
    UIRect? mBody;
    float? mAside;      // how far it hangs beside its place; chosen when it is first seen

    protected override string MainAsset => "Battle/UI/Bubble.tmpl";

    protected override void InitBody()
    {
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, Owner);
        mText = UtilGameObject.GetChild<Label>(_goMain, "root/txt_root/txt");
        mImage = UtilGameObject.GetChild<Image>(_goMain, "root/img");
        mBody = _goMain!.Find("root")?.Rect;
        Slips.Add(mBody);
    }

    protected override void OnRefresh()
    {
        _goMain!.Active = false;
        mAside = null;
        if (mText == null || Data is not { } line)
            return;

        ClearTimer();
        AddTime(line.Duration, _ => Dispose());
        mText.Owner.Rect!.Width = line.WidthText;
        mText.Text = line.Txt;
        mText.Owner.Parent!.LocalPosition = new Vector3(line.PosXText, line.PosYText, 0);
        SpriteMgr.SetSprite(mImage, line.Icon);
        Mirror(line.ScaleX);
    }

    void Mirror(float scaleX)
    {
        _goMain!.LocalScale = new Vector3(scaleX, 1, 1);
        mText?.Owner.LocalScale = new Vector3(scaleX, 1, 1);        // its words are not mirrored
    }

    protected override void OnUpdateFrame()
    {
        if (Data is not { } line)
            return;

        if (line is { IsDeadDisappear: true, HasTarget: true, Target: null or { IsDead: true } or { IsDeleteFun: true } } ||
            line.TargetTS is SceneObject speaker && !speaker.IsAlive())
            Dispose();
        else if (GetAnchor(line) is { } anchor)
            Place(line, anchor);
    }

    static Vector3? GetAnchor(BattleBubbleData line) => line switch
    {
        { Target: { IsFinishRender: true, IsDeleteFun: false } target } => target.TopPoint,
        { HasTarget: true } => null,
        { TargetTS: SceneObject place } => place.Position,
        _ => line.ForcePos,
    };

    void Place(BattleBubbleData line, Vector3 anchor)
    {
        // It must not lie over whoever shows off a skill, nor over a scene in which nobody says it.
        _goMain!.Active = !PVPHalfPauseMgr.IsAnyHalfPausingNow() && (line.IsFindSceneCam || !CommonCutSceneController.IsPlaying);
        var camera = line.IsFindSceneCam ? SceneRoot.Instance.GetRoot(RootTag.Event).GetInChildren<Camera>(inactive: false) : null;
        var point = UICamera.Instance.FromScenePoint(anchor, camera ?? MainCamera.Instance.Camera);
        _goMain.Position = new Vector3(point, 0);
        _goMain.LocalPosition += new Vector3(line.OffsetX + (mAside ?? 0), line.OffsetY, 0);
        if (mAside == null && _goMain.Active)
            ChooseSide(line);
    }

    // Where the window's right edge would cut off a helper's bubble, it turns over, its tail above him. That is chosen once, so
    // it is only for helpers, who stand still.
    void ChooseSide(BattleBubbleData line)
    {
        mAside = 0;
        if (line.Target is not AttributeTower || mBody == null || !IsCutOff(mBody) || mBody.Owner.Find("tail") is not { } tail)
            return;

        Mirror(-Math.Abs(line.ScaleX));
        mAside = tail.LocalPosition.X;
        _goMain!.LocalPosition += new Vector3(tail.LocalPosition.X, 0, 0);
    }

    static bool IsCutOff(UIRect body)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        body.Corners(corners);
        return UICamera.Instance.WorldToScreenPoint(Vector3.Max(corners[0], corners[2])).X > Screen.Width;
    }
}

/// <summary>The same with another look.</summary>
public sealed class BattleBubble2 : BattleBubble
{
    protected override string MainAsset => "Battle/UI/Bubble2.tmpl";
}
