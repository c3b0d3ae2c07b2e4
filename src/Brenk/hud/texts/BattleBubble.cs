namespace Brenk;

/// <summary>A speech bubble. It hangs over somebody, or over a place.</summary>
public class BattleBubble : UIPoolableUpdateBase<BattleBubbleData>
{
    Label? mText;
    Image? mImage;

    protected override string MainAsset => "Battle/UI/Bubble.tmpl";

    protected override void InitBody()
    {
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, Owner);
        mText = UtilGameObject.GetChild<Label>(_goMain, "root/txt_root/txt");
        mImage = UtilGameObject.GetChild<Image>(_goMain, "root/img");
        Slips.Add(_goMain!.Find("root")?.Rect);
    }

    protected override void OnRefresh()
    {
        _goMain!.Active = false;
        if (mText == null || Data is not { } line)
            return;

        ClearTimer();
        AddTime(line.Duration, _ => Dispose());
        mText.Owner.Rect!.Width = line.WidthText;
        mText.Text = line.Txt;
        mText.Owner.Parent!.LocalPosition = new Vector3(line.PosXText, line.PosYText, 0);
        SpriteMgr.SetSprite(mImage, line.Icon);

        // The words of a mirrored bubble are not.
        _goMain.LocalScale = new Vector3(line.ScaleX, 1, 1);
        mText.Owner.LocalScale = new Vector3(line.ScaleX, 1, 1);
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
        _goMain.LocalPosition += new Vector3(line.OffsetX, line.OffsetY, 0);
    }
}

/// <summary>The same with another look.</summary>
public sealed class BattleBubble2 : BattleBubble
{
    protected override string MainAsset => "Battle/UI/Bubble2.tmpl";
}
