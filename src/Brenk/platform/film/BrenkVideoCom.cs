namespace Brenk;

/// <summary>Lies over the part of a screen that shows a film. Without a record it is put away.</summary>
public sealed class BrenkVideoCom : UIPoolableBase<BrenkVideoData>
{
    ComVideo? mVideo;
    VideoPlayer mComPlayer = null!;
    RawImage mComUI = null!;

    protected override string MainAsset => "UI/Common/prefab_video.tmpl";

    protected override void InitBody()
    {
        Owner.Rect!.Fill();
        mComUI = UtilGameObject.FindChild<RawImage>(_goMain, "rect_ui")!;
        mComPlayer = UtilGameObject.FindChild<VideoPlayer>(_goMain, "rect_player")!;
        mComPlayer.Happened = Callback;
        mVideo = new ComVideo();
        SceneRoot.Instance.AddTo(RootTag.Event, Owner);
    }

    public override void Refresh() => OnRefresh();

    protected override void OnRefresh()
    {
        // Its place may have gone while the template was on its way.
        if (Data?.Parent.IsAlive() == true)
        {
            Owner.SetParent(Data.Parent, keepWorld: false);
            Owner.SetLayers(Data.Parent.Layer);
            mComPlayer.Volume = AudioMgr.Instance.IsCloseSound ? 0 : 1;
            mVideo!.SetData(Data.Path, mComPlayer);
            mVideo.Load();
        }
        else
        {
            Owner.SetParent(SceneRoot.Instance.GetRoot(RootTag.Event), keepWorld: false);
            mVideo!.UnLoad();
        }
    }

    // Without a picture the place would be white.
    void Callback(VideoEvent what, int error)
    {
        mComUI.Texture = mComPlayer.Picture;
        mComUI.Enabled = mComPlayer.Picture != null;
        Data?.Callback?.Invoke((int)what, error);
    }
}
