/*
 * Checks the order in which TaskMgr works through its tasks, frame by frame. Frame() empties
 * mDone, lets the manager take one step and returns what the tasks noted meanwhile, so each
 * expected string is one frame. Nothing moves before Run is called.
 */
namespace Brenk.Tests;

public class TaskTests
{
    readonly TaskMgr mTasks = new();
    readonly List<string> mDone = [];

    [Fact]
    public void OneStepIsTakenInEachFrame()
    {
        Add("a", waits: 0);
        Add("b", waits: 2);
        Add("c", waits: 0);
        Assert.Equal("", Frame());

        mTasks.Run();
        // b is asked in the frame it starts (2 left) and in the next (1 left), waits both times,
        // and ends in the third (0 left). With waits at 0, start and end share a frame.
        Assert.Equal(["a starts, a ends", "b starts", "", "b ends", "c starts, c ends", ""], Enumerable.Range(0, 6).Select(_ => Frame()));
    }

    [Fact]
    public void NothingComesAfterOneThatFails()
    {
        Add("a", waits: 1, fails: true);
        Add("b", waits: 0);
        mTasks.Run();
        Assert.Equal("a starts", Frame());
        Assert.Throws<InvalidOperationException>(Frame);
        Assert.Equal("", Frame());
        Assert.Equal("", Frame());
    }

    void Add(string name, int waits, bool fails = false) => mTasks.AddTask(new Task(name, waits, fails, mDone));

    string Frame()
    {
        mDone.Clear();
        mTasks.Frame();
        return string.Join(", ", mDone);
    }

    sealed class Task(string name, int waits, bool fails, List<string> done) : TaskBase
    {
        int mWaits = waits;

        protected override void OnStart() => done.Add(name + " starts");
        protected override bool IsWait() => mWaits-- > 0;
        protected override void OnEnd()
        {
            if (fails)
                throw new InvalidOperationException(name);
            done.Add(name + " ends");
        }
    }
}
