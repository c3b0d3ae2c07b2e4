namespace Brenk;

/// <summary>Loads the list that says which bundles need which others.</summary>
public sealed class TaskLoadMotorManifest : TaskBase
{
    bool mIsFinish;

    protected override void OnStart() => ManifestMgr.Instance.Load((_, _) => mIsFinish = true);

    protected override bool IsWait() => !mIsFinish;
}
