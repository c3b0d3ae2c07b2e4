/*
 * Exercises SThreadQueue, which runs jobs off the main thread and hands their results, like
 * callbacks queued directly, to whoever calls OnUpdate. Handlers write to mDone, and Frame empties
 * that list, updates once and joins what one frame wrote. The constructor adds the CompThread
 * component before the queue starts; Dispose clears the queue before it takes the component away.
 */
namespace Brenk.Tests;

public sealed class ThreadTests : IDisposable
{
    readonly CompThread mThreads = Gamer.Scene.AddComponent<CompThread>();
    readonly SThreadQueue mQueue = new();
    readonly List<string> mDone = [];
    readonly LogLines mLog = new();

    public ThreadTests()
    {
        // A wide limit, so that time does not cut a frame short; one test lowers it to -1 to see
        // what runs without any.
        Settings.MainThreadQueueTime = 1000;
        mQueue.Start();
    }

    public void Dispose()
    {
        mQueue.Clear();
        Gamer.Scene.RemoveComponent<CompThread>();
        mLog.Dispose();
    }

    [Fact]
    public void AWorkerDoesTheWorkAndTheMainThreadGetsIt()
    {
        var main = Environment.CurrentManagedThreadId;
        var worker = 0;
        // The broken job comes first: its error is logged and its callback is left out, yet the
        // job behind it still runs.
        mQueue.AddThreadQueue(null, _ => throw new InvalidOperationException("broken job"), _ => mDone.Add("never"));
        mQueue.AddThreadQueue("a", o => worker = Environment.CurrentManagedThreadId, o => mDone.Add($"{o} {Environment.CurrentManagedThreadId == main}"));

        // The callback runs inside OnUpdate, so this thread has to keep calling it while it waits.
        Soon.Is(() => { mQueue.OnUpdate(); return mDone.Count > 0; });
        Assert.Equal("a True", Assert.Single(mDone));
        Assert.NotEqual(main, worker);
        Assert.Contains(mLog.Lines, line => line.Contains("broken job"));
    }

    [Fact]
    public void TheMainQueueComesFirstAndWhatIsAddedMeanwhileWaits()
    {
        mQueue.AddMainQueue("last", Write, eQueueType.Backstage);
        mQueue.AddMainQueue("a", o => { Write(o); mQueue.AddMainQueue("next frame", Write, eQueueType.Main); }, eQueueType.Main);
        // With isNext the main queue stops after this entry: c waits a frame, though the backstage
        // entry still gets its turn.
        mQueue.AddMainQueue("b", Write, eQueueType.Main, isNext: true);
        mQueue.AddMainQueue("c", Write, eQueueType.Main);

        Assert.Equal("a b last", Frame());
        Assert.Equal("c next frame", Frame());
    }

    [Fact]
    public void WithoutTimeEachQueueStillMovesOn()
    {
        Settings.MainThreadQueueTime = -1;
        foreach (var name in (string[])["a", "b"])
        {
            mQueue.AddMainQueue(name, Write, eQueueType.Main);
            mQueue.AddMainQueue(name + "2", Write, eQueueType.Backstage);
        }

        // One entry of each queue runs in spite of the negative limit, so a full main queue cannot
        // starve the backstage one.
        Assert.Equal("a a2", Frame());
        Assert.Equal("b b2", Frame());
    }

    [Fact]
    public void AThrowingHandlerLosesOnlyItself()
    {
        mQueue.AddMainQueue(null, _ => throw new InvalidOperationException("broken"), eQueueType.Main);
        mQueue.AddMainQueue("a", Write, eQueueType.Main);
        // The exception leaves OnUpdate, but the broken entry is already off the queue, so the
        // next call goes on with "a".
        Assert.Throws<InvalidOperationException>(mQueue.OnUpdate);
        Assert.Equal("a", Frame());
    }

    void Write(object? o) => mDone.Add((string)o!);

    string Frame()
    {
        mDone.Clear();
        mQueue.OnUpdate();
        return string.Join(' ', mDone);
    }
}
