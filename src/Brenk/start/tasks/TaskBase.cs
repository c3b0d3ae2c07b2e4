namespace Brenk;

/// <summary>One step of the start, which may take many frames.</summary>
public abstract class TaskBase
{
    public TaskState State { get; set; }

    /// <summary>Goes on as far as it can in this frame. True: it has ended.</summary>
    public virtual bool Run()
    {
        if (State == TaskState.Start)
        {
            OnStart();
            State = TaskState.Wait;
        }

        if (State == TaskState.Wait && !IsWait())
            State = TaskState.End;
        if (State != TaskState.End)
            return false;

        OnEnd();
        return true;
    }

    protected abstract void OnStart();
    protected abstract bool IsWait();
    protected virtual void OnEnd() { }

    /// <summary>It is dropped before its end.</summary>
    public virtual void Clear() { }
}
