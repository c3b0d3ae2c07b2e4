/*
 * Puts one SThreadQueue into the game's component life: Start gets it a worker from CompThread,
 * which must exist by then, OnUpdate runs its main-thread share, and disposal stops the worker and
 * drops waiting jobs.
 */
namespace Brenk;

/// <summary>The game's job queue, see <see cref="SThreadQueue"/>.</summary>
[ObjectSystem]
public sealed class CompThreadQueue : SComponent, IUpdateComponent
{
    readonly SThreadQueue mThreadQueue = new();

    public void Start() => mThreadQueue.Start();

    public void AddThreadQueue(object? o, ThreadHandler threadHandler, ThreadHandler? mainHandler) =>
        mThreadQueue.AddThreadQueue(o, threadHandler, mainHandler);

    public void AddMainQueue(object? o, ThreadHandler hander, eQueueType type, bool isNext = false) =>
        mThreadQueue.AddMainQueue(o, hander, type, isNext);

    /// <summary>
    /// The frame's length is not passed on, because the queue measures its share by real time.
    /// </summary>
    public void OnUpdate(float ts) => mThreadQueue.OnUpdate();

    protected override void OnDispose() => mThreadQueue.Clear();
}
