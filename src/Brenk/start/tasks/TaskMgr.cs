namespace Brenk;

/// <summary>
/// Runs the tasks of the start one after the other, a step in each frame. After the start, scripts mark with it that
/// they are busy.
/// </summary>
public sealed class TaskMgr : QSingleton<TaskMgr>
{
    readonly Queue<TaskBase> mQueueTasks = [];
    TaskBase? mCurrent;
    bool mIsRunning;

    public void AddTask(TaskBase task) => mQueueTasks.Enqueue(task);

    public void Run() => mIsRunning = true;

    public void SetRunning(bool isRunning) => mIsRunning = isRunning;

    public bool IsRunning() => mIsRunning;

    /// <summary>One step of the present task, or the beginning of the next.</summary>
    public void Frame()
    {
        if (!mIsRunning)
            return;

        if (mCurrent != null)
        {
            if (RunTask())
                mIsRunning = mQueueTasks.Count > 0;
        }
        else if (mQueueTasks.TryDequeue(out mCurrent))
        {
            RunTask();
        }
    }

    /// <summary>True: the present task has ended in this step.</summary>
    public bool RunTask()
    {
        if (mCurrent == null)
            return false;

        try
        {
            if (!mCurrent.Run())
                return false;
        }
        catch (Exception e)
        {
            // What has failed once would fail in every frame. So the player is told, and nothing after it begins.
            mCurrent.State = TaskState.Error;
            NativePanel.Instance?.ShowFailure(e);
            throw;
        }

        mCurrent = null;
        return true;
    }

    /// <summary>Drops everything that has not ended.</summary>
    public void Clear()
    {
        mIsRunning = false;
        mCurrent?.Clear();
        mCurrent = null;
        mQueueTasks.Clear();
    }
}
