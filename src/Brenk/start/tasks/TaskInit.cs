namespace Brenk;

/// <summary>Makes the services that need a scene.</summary>
public sealed class TaskInit : TaskBase
{
    protected override void OnStart() => SingletonMonoUtil.Add = SceneRoot.Instance.AddComp;

    protected override bool IsWait() => false;
}
