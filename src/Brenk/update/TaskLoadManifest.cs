namespace Brenk;

/// <summary>Finds out which files are installed, as soon as no other window is changing them.</summary>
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
    }

    protected override bool IsWait()
    {
        if (UpdateFolder.TakeTurn())
            return false;

        if (NativePanel.Instance is { } panel)
        {
            panel.SetText("另一个窗口正在更新游戏...");
            panel.IsWait = true;
            panel.SetProcessVisible(false);
            panel.SetPercentText("");
        }

        return true;
    }

    protected override void OnEnd()
    {
        NativePanel.Instance?.IsWait = false;
        try
        {
            ManifestModel.Instance.LoadInstalled();
        }
        catch
        {
            UpdateFolder.EndTurn();     // this window will only say why it cannot start
            throw;
        }
    }
}
