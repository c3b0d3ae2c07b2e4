/*
 * Follows components through the calls of SEventSystem. Make creates a Worker whose name goes into
 * the calls it writes down, and Frame runs one update and one late update and returns the text
 * gathered since the last time. The event system and the pool are static, so the tests end what
 * they made and the constructor empties Calls.
 */
namespace Brenk.Tests;

/// <summary>What becomes of components from frame to frame. They write down what is called, as "name.call".</summary>
public class ComponentTests
{
    static readonly List<string> Calls = [];

    readonly SEventSystem mFrames = Gamer.EventSystem;

    public ComponentTests()
    {
        mFrames.Add(typeof(Worker).Assembly);
        Calls.Clear();
    }

    [Fact]
    public void LiveFromTheirMakingToTheirEnd()
    {
        var worker = Make<Worker>("a");
        Assert.Equal("a.awake a.start a.update a.late", Frame());
        Assert.Equal("a.update a.late", Frame());

        worker.Dispose();
        Assert.Equal("a.end", Frame());
        Assert.True(worker.IsDestory);
    }

    [Fact]
    public void OneMadeDuringAFrameJoinsTheNext()
    {
        var first = Make<Worker>("a");
        Worker? second = null;
        // b is made inside a's update: its awake runs at once, but its start and updates wait for
        // the next frame. ??= keeps a from making another one then.
        first.Task = () => second ??= Make<Worker>("b");

        Assert.Equal("a.awake a.start a.update b.awake a.late", Frame());
        Assert.Equal("b.start a.update b.update a.late b.late", Frame());
        End(first, second!);
    }

    [Fact]
    public void OneDisposedBeforeItsTurnIsSkipped()
    {
        var first = Make<Worker>("a");
        var second = Make<Worker>("b");
        // b has awoken and started, but a's update ends it before its own turn, so neither
        // b.update nor b.late follows.
        first.Task = second.Dispose;

        Assert.Equal("a.awake b.awake a.start b.start a.update b.end a.late", Frame());
        Assert.Equal("a.update a.late", Frame());
        End(first);
    }

    [Fact]
    public void OneUsedAgainInTheSameFrameIsUpdatedOnce()
    {
        // Takes out what other tests have left in the pool.
        for (var i = 0; i < 10; i++)
            Gamer.Pool.Fetch<Worker>();

        var worker = Make<Worker>("a");
        Frame();
        worker.Dispose();
        worker.Dispose();   // a second time gives it no second owner
        // The pool hands the same object back. Had the second Dispose put it in twice, b below
        // would be the same object, too.
        Assert.Same(worker, Make<Worker>("a"));
        var other = Make<Worker>("b");
        Assert.NotSame(worker, other);

        // Swallows the awake and start calls; the next frame then shows one update for the reused
        // object, though it was made twice.
        Frame();
        Assert.Equal("a.update b.update a.late b.late", Frame());
        End(worker, other);
    }

    [Fact]
    public void OneThatThrowsKeepsItsTurnAndCostsNobodyElseHis()
    {
        var first = Make<Worker>("a");
        var second = Make<Worker>("b");
        first.Task = () => throw new InvalidOperationException("broken");
        Calls.Clear();

        for (var i = 0; i < 2; i++)
        {
            // The exception comes out of OnUpdate only after b has had its update, and a is still
            // called in the second round. OnLateUpdate is not run here.
            var problem = Assert.Throws<InvalidOperationException>(() => mFrames.OnUpdate(0.1f));
            Assert.Equal("broken", problem.Message);
        }

        Assert.Equal("a.start b.start a.update b.update a.update b.update", string.Join(' ', Calls));
        End(first, second);
    }

    [Fact]
    public void WhatAClassDoesIsNotPassedOn()
    {
        // Heir has Worker's methods but no [ObjectSystem] of its own, so not even awake is called.
        var heir = Make<Heir>("a");
        Assert.Equal("", Frame());
        heir.Dispose();
    }

    [Fact]
    public void AnEntityEndsWithItsComponents()
    {
        var entity = SComponentFactory.Create<House>();
        var replaced = entity.AddComponent<Worker>();
        var worker = entity.AddComponent<Worker>();
        Assert.Same(worker, entity.GetComponent<Worker>());
        Assert.Null(entity.GetComponent<Heir>());
        // The second Worker takes the place of the first without ending it, so replaced has to be
        // disposed by hand below.
        Assert.False(replaced.IsDestory);

        entity.RemoveComponent<Heir>();
        entity.Dispose();
        Assert.True(worker.IsDestory);
        Assert.Null(entity.GetComponent<Worker>());
        replaced.Dispose();
    }

    static T Make<T>(string name) where T : Worker, new()
    {
        // Must be set before Create, as OnAwake runs inside it and takes the name from there.
        Worker.NextName = name;
        return SComponentFactory.Create<T>();
    }

    static void End(params SComponent[] components)
    {
        foreach (var component in components)
            component.Dispose();
    }

    /// <summary>Runs a frame and gives what was called since the last one.</summary>
    string Frame()
    {
        mFrames.OnUpdate(0.1f);
        mFrames.OnLateUpdate();
        var calls = string.Join(' ', Calls);
        Calls.Clear();
        return calls;
    }

    [ObjectSystem]
    class Worker : SComponent, IAwakeComponent, IStartComponent, IUpdateComponent, ILateUpdateComponent
    {
        public static string NextName = "";

        public Action? Task;
        string mName = "";

        public void OnAwake()
        {
            mName = NextName;
            Calls.Add(mName + ".awake");
        }

        public void OnStart() => Calls.Add(mName + ".start");
        public void OnLateUpdate() => Calls.Add(mName + ".late");

        public void OnUpdate(float ts)
        {
            Calls.Add(mName + ".update");
            Task?.Invoke();
        }

        protected override void OnDispose()
        {
            Calls.Add(mName + ".end");
            // The object goes back to the pool, and its next owner must not run this task.
            Task = null;
        }
    }

    class Heir : Worker;

    class House : SEntity
    {
        protected override void OnDispose() { }
    }
}
