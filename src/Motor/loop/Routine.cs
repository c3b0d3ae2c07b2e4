namespace Motor;

/// <summary>Steps of a behaviour that stretch over several frames.</summary>
public sealed class Routine : Wait
{
    readonly Behaviour? owner;
    readonly IEnumerator<Wait?> steps;
    Wait? current;
    Routine? follower;
    int frame;
    bool isOver, isRunning;

    internal Routine(Behaviour? owner, IEnumerator<Wait?> steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public override bool IsOver => isOver;

    /// <summary>One that never ran.</summary>
    internal static Routine Over => new(null, Enumerable.Empty<Wait?>().GetEnumerator()) { isOver = true };

    internal bool AwaitsFrameEnd => !isOver && current == EndOfFrame;

    public void Stop()
    {
        if (isOver)
            return;

        isOver = true;
        owner?.Forget(this);
        if (!isRunning)
            CleanUp();
    }

    /// <summary>The first stretch: its exceptions reach the caller.</summary>
    internal void Begin()
    {
        try
        {
            GoOn();
        }
        catch
        {
            Stop();
            throw;
        }

        if (!isOver)
            Routines.Add(this);
    }

    /// <summary>Goes on if its wait is over. A wait lasts until the next frame at least.</summary>
    internal void Step()
    {
        if (isOver || frame == Clock.Frame || AwaitsFrameEnd)
            return;

        try
        {
            if (current == null || current.IsOver)
                GoOn();
        }
        catch (Exception e)
        {
            Fail(e);
        }

        // Whoever waits for it had its turn before, and would lose a frame.
        if (isOver)
            follower?.Step();
    }

    internal void StepFrameEnd()
    {
        try
        {
            GoOn();
        }
        catch (Exception e)
        {
            Fail(e);
        }
    }

    void GoOn()
    {
        frame = Clock.Frame;
        isRunning = true;
        try
        {
            if (steps.MoveNext())
                current = steps.Current;
            else
                Stop();

            if (current is Routine awaited)
                awaited.follower = this;
        }
        finally
        {
            isRunning = false;
            if (isOver)
                CleanUp();
        }
    }

    // What stands in "finally" runs within the call that ends it, which may be the end of a whole tree.
    void CleanUp()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception e)
        {
            owner!.Report("routine", e);
        }
    }

    void Fail(Exception e)
    {
        Stop();
        owner!.Report("routine", e);
    }
}
