using System.Reflection;

namespace Brenk;

/// <summary>
/// What one sees until the scripts show a screen: how far the start is, the progress of an update, and the question
/// whether to update at all.
/// </summary>
public sealed class NativePanel : Behaviour
{
    const float StepByFrame = 1.5f;
    const float KBPerMB = 1024;

    static NativePanel? mInstance;

    // When it appeared, counted by the frames: the system's clock may be set right meanwhile.
    float mStart;
    float mCurrent;
    bool mIsCheck;

    [TemplateField] public Label Status { get; set; } = null!;
    [TemplateField] public Slider Progress { get; set; } = null!;
    [TemplateField] public Label Percent { get; set; } = null!;
    [TemplateField] public Label Tip { get; set; } = null!;
    [TemplateField] public Label Version { get; set; } = null!;
    [TemplateField] public SceneObject UpdateDialog { get; set; } = null!;
    [TemplateField] public Label UpdateSize { get; set; } = null!;

    /// <summary>
    /// What it says to whoever has chosen another language than Chinese. The scripts, which know them all, come later.
    /// Words that are a part of longer ones stand behind them.
    /// </summary>
    [TemplateField] public List<Translation> English { get; set; } = [];

    /// <summary>Seconds that it stays at least: a panel that only flashes up frightens.</summary>
    [TemplateField] public float AminationTime { get; set; }

    /// <summary>Null once the scripts have taken over.</summary>
    public static NativePanel? Instance => mInstance.OrNull();

    /// <summary>Why the game cannot start; "" as long as it can.</summary>
    public string Failure { get; private set; } = "";

    /// <summary>Whether somebody shows real progress. Otherwise the bar moves on by itself.</summary>
    public bool IsWait { get; set; }

    /// <summary>When the download began; <see cref="Clock.Utc"/>.</summary>
    public DateTime DownloadStartTime { get; set; }

    /// <summary>Runs when the player accepts the update.</summary>
    public Action? Handler { get; set; }

    public sealed class Translation
    {
        public string Of { get; set; } = "";
        public string Is { get; set; } = "";
    }

    static bool IsChinese => Cache.Instance.GetStr("language") is "" or "zh";

    protected override void OnCreate()
    {
        mInstance = this;
        ChooseLanguage(Device.Language);
        foreach (var label in Owner.GetAllInChildren<Label>(inactive: true))
            label.Text = Say(label.Text);
    }

    // A new player is greeted in the language of his system, as far as the game speaks it, and then it stays.
    internal static void ChooseLanguage(string system)
    {
        if (!Cache.Instance.ContainsKey("language") && system != "")
            Cache.Instance.SaveStr("language", system == "zh" ? "zh" : "en");
    }

    string Say(string text) => IsChinese ? text : English.Aggregate(text, (said, words) => said.Replace(words.Of, words.Is));

    public void Init()
    {
        HideUpdate();
        SetText("正在加载文件");
        Version.Text = GameSettings.Version;
        mStart = Clock.Real;
    }

    public void SetText(string text)
    {
        Status.Text = Say(text);
        Status.Owner.Active = true;
    }

    public void SetVersionText() => Version.Text = Say("更新版本：") + VersionRecord.GetValueStr("Version");

    public void SetVisible(bool visible) => Owner.Active = visible;

    public void SetProcessVisible(bool visible) => Progress.Owner.Active = visible;

    /// <summary>Moves the bar to so many percent.</summary>
    public void SetProcess(float percent)
    {
        SetProcessVisible(true);
        SetProgressUpdate(percent / 100);
        SetPercentText($"{(int)(Progress.Value * 100)} %");
    }

    /// <summary>Moves the bar to a fraction of its way.</summary>
    public void SetProgressUpdate(float fraction) => Progress.Value = fraction;

    public void SetPercentText(string text) => Percent.Text = text;

    /// <summary>How much of a download is left.</summary>
    public void SetRemainSize(float remainKB, float totalKB)
    {
        var done = totalKB > 0 ? 1 - remainKB / totalKB : 0;
        var megabytes = (totalKB - remainKB) / KBPerMB;
        var seconds = (Clock.Utc - DownloadStartTime).TotalSeconds;
        var speed = seconds > 0 ? megabytes / seconds : 0;

        SetPercentText($"<color=#b4d1d4>Download:</color><size=22> {(int)(done * 100)}%</size>");
        SetText($"资源更新：[<color=#28ff7e>{megabytes:f2}Mb</color>/{totalKB / KBPerMB:f2}Mb]       下载速度：[<color=#28ff7e>{speed:f1}Mb/s</color>]");
        SetProcessVisible(true);
        SetProgressUpdate(done);
    }

    /// <summary>The size of the update that is asked about.</summary>
    public void SetSize(string text) => UpdateSize.Text = Say(text);

    public void ShowUpdate(Action handler)
    {
        Handler = handler;
        UpdateDialog.Active = true;
    }

    public void HideUpdate()
    {
        UpdateDialog.Active = false;
        Status.Owner.Active = false;
    }

    public void ClickUpdate()
    {
        Logger.LogInfo("ClickUpdate");
        HideUpdate();
        Handler?.Invoke();
    }

    public void ClickCancel()
    {
        Logger.LogInfo("ClickCancel");
        ComPlatform.Instance.Quit("");
    }

    /// <summary>A screen does not come, and it may have been the first. The panel goes as usual should another one come.</summary>
    public void Tell(string why)
    {
        if (Failure != "")
            return;

        SetText("游戏没能启动");
        Tip.Text = why;
    }

    /// <summary>The game cannot start: the panel stays and says why. What fails after that follows from it.</summary>
    public void ShowFailure(Exception e)
    {
        if (Failure != "")
            return;

        // Singletons that cannot be made wrap up the reason.
        if (e is TargetInvocationException { InnerException: { } cause })
            e = cause;

        Tell(e.Message);
        Failure = e.Message;
        IsWait = true;
        mIsCheck = false;
    }

    /// <summary>Goes away as soon as it has been there long enough, unless the game cannot start.</summary>
    public void Hide()
    {
        if (Failure != "")
            return;

        Status.Owner.Active = false;        // nothing is being done any more
        mIsCheck = true;
        Check();
    }

    protected override void Update(float seconds)
    {
        Check();
        if (IsWait)
            return;

        mCurrent += StepByFrame;
        SetProcess(mCurrent);
    }

    void Check()
    {
        if (!mIsCheck || Clock.Real - mStart <= AminationTime)
            return;

        if (Scenes.Find("2DCamera")?.Get<Camera>() is { } camera)
            camera.Enabled = true;
        if (Scenes.Find("2DUI") is { } stage)
            stage.Active = false;
        DestoryAll();
    }

    /// <summary>Takes the panel away, and all that nobody uses any more.</summary>
    public static void DestoryAll()
    {
        Instance?.Owner.Destroy();
        mInstance = null;

        // It leaves at the end of this frame. Until then it uses its pictures.
        Gamer.Get<CompTimer>()!.RunFrame(2, _ => AssetMgr.Instance.UnusedAssets());
    }
}
