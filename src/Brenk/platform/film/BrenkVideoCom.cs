namespace Brenk;

/// <summary>Lies over the part of a screen that shows a film. Without a record it is put away.</summary>
public sealed class BrenkVideoCom : UIPoolableBase<BrenkVideoData>
{
    ComVideo? _Video;
    VideoPlayer _comPlayer = null!;
    RawImage _comUI = null!;

    protected override string MainAsset => "UI/Common/prefab_video.tmpl";

    protected override void InitBody()
    {
        Owner.Rect!.Fill();
        _comUI = UtilGameObject.FindChild<RawImage>(_goMain, "rect_ui")!;
        _comPlayer = UtilGameObject.FindChild<VideoPlayer>(_goMain, "rect_player")!;
        _comPlayer.Happened = Callback;
        _Video = new ComVideo();
        SceneRoot.Instance.AddTo(RootTag.Event, Owner);
    }

    public override void Refresh() => OnRefresh();

    protected override void OnRefresh()
    {
        if (Data != null)
        {
            Owner.SetParent(Data.Parent, keepWorld: false);
            Owner.SetLayers(Data.Parent.Layer);
            _comPlayer.Volume = AudioMgr.Instance.IsCloseSound ? 0 : 1;
            _Video!.SetData(Data.Path, _comPlayer);
            _Video.Load();
        }
        else
        {
            Owner.SetParent(SceneRoot.Instance.GetRoot(RootTag.Event), keepWorld: false);
            _Video!.UnLoad();
        }
    }

    // Without a picture the place would be white.
    void Callback(VideoEvent what, int error)
    {
        _comUI.Texture = _comPlayer.Picture;
        _comUI.Enabled = _comPlayer.Picture != null;
        Data?.Callback?.Invoke((int)what, error);
    }
}
