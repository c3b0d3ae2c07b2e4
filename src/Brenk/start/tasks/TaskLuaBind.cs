namespace Brenk;

/// <summary>Makes the scripts' state and shows it the game's classes.</summary>
public sealed class TaskLuaBind : TaskBase
{
    protected override void OnStart() => LuaMgr.Instance.LoadBind();

    protected override bool IsWait() => false;
}
