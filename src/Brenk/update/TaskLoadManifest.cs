namespace Brenk;

/// <summary>Finds out which files are installed. An update that was stopped while it took its place is finished first.</summary>
public sealed class TaskLoadManifest : TaskBase
{
    protected override void OnStart()
    {
        if (NativePanel.Instance is { } panel)
        {
            panel.SetText("加载资源列表...");
            panel.SetVisible(true);
            panel.SetProcessVisible(true);
        }

        UpdateFolder.FinishInstalling();
        ManifestModel.Instance.LoadInstalled();
    }

    protected override bool IsWait() => false;

    protected override void OnEnd() => NativePanel.Instance?.IsWait = false;
}
