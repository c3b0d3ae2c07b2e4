namespace Brenk;

/// <summary>Loads the list of which bundles need which. Before it is there, only scripts and tables can be loaded from bundles.</summary>
public sealed class TaskLoadMotorManifest : TaskBase
{
    bool mIsFinish;

    protected override void OnStart() => ManifestMgr.Instance.Load((_, _) =>
    {
        mIsFinish = true;
        Logger.LogNormal("finish TaskLoadMotorManifest");
    });

    protected override bool IsWait() => !mIsFinish;
}
