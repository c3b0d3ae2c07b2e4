using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Brenk;

/// <summary>
/// Wakes, starts and updates the components whose class is marked <see cref="ObjectSystemAttribute"/>, in the order
/// they were made. A component made during a frame joins the next one.
/// </summary>
public sealed class SEventSystem : SComponent
{
    readonly HashSet<Type> mAwakeSystems = [];
    readonly Pass mStarts = new((component, _) => ((IStartComponent)component).OnStart(), once: true);
    readonly Pass mUpdates = new((component, ts) => ((IUpdateComponent)component).OnUpdate(ts));
    readonly Pass mLateUpdates = new((component, _) => ((ILateUpdateComponent)component).OnLateUpdate());
    readonly List<Exception> mFailures = [];

    public int AwakeCount => mAwakeSystems.Count;
    public int StartCount => mStarts.Systems.Count;
    public int UpdateCount => mUpdates.Systems.Count;
    public int LateUpdateCount => mLateUpdates.Systems.Count;

    /// <summary>Living components that take part in frames.</summary>
    public int ComponentCount => mStarts.Living.Concat(mUpdates.Living).Concat(mLateUpdates.Living).Distinct().Count();

    /// <summary>Learns the marked classes of a library. What a class does is not passed on to those derived from it.</summary>
    public void Add(Assembly library)
    {
        foreach (var type in library.GetTypes())
        {
            if (type.IsDefined(typeof(ObjectSystemAttribute), false))
                Add(type);
        }
    }

    void Add(Type type)
    {
        if (type.IsAssignableTo(typeof(IAwakeComponent)))
            mAwakeSystems.Add(type);
        if (type.IsAssignableTo(typeof(IStartComponent)))
            mStarts.Systems.Add(type);
        if (type.IsAssignableTo(typeof(IUpdateComponent)))
            mUpdates.Systems.Add(type);
        if (type.IsAssignableTo(typeof(ILateUpdateComponent)))
            mLateUpdates.Systems.Add(type);
    }

    internal void AddComponent(SComponent component)
    {
        mStarts.Add(component);
        mUpdates.Add(component);
        mLateUpdates.Add(component);
        if (mAwakeSystems.Contains(component.GetType()))
            ((IAwakeComponent)component).OnAwake();
    }

    internal void RemoveComponent(SComponent component) => component.Life++;

    /// <summary>One frame. A component that throws does not keep the others from their turn; its error comes out at the end.</summary>
    public void OnUpdate(float ts)
    {
        mStarts.Join();
        mUpdates.Join();
        mLateUpdates.Join();
        mStarts.Run(ts, mFailures);
        mUpdates.Run(ts, mFailures);
        ThrowFailures();
    }

    /// <summary>What comes after the frame.</summary>
    public void OnLateUpdate()
    {
        mLateUpdates.Run(0, mFailures);
        ThrowFailures();
    }

    void ThrowFailures()
    {
        if (mFailures.Count == 0)
            return;

        var failure = mFailures.Count == 1 ? mFailures[0] : new AggregateException(mFailures);
        mFailures.Clear();
        ExceptionDispatchInfo.Throw(failure);
    }

    protected override void OnDispose() { }

    /// <summary>The components that are called in one part of the frame.</summary>
    sealed class Pass(Action<SComponent, float> run, bool once = false)
    {
        readonly record struct Entry(SComponent Component, int Life)
        {
            public bool IsLive => Component.Life == Life;
        }

        readonly List<Entry> mNew = [];
        readonly List<Entry> mEntries = [];

        /// <summary>The classes that have this part.</summary>
        public HashSet<Type> Systems { get; } = [];

        public IEnumerable<SComponent> Living => mEntries.Concat(mNew).Where(entry => entry.IsLive).Select(entry => entry.Component);

        public void Add(SComponent component)
        {
            if (Systems.Contains(component.GetType()))
                mNew.Add(new Entry(component, component.Life));
        }

        public void Join()
        {
            mEntries.AddRange(mNew);
            mNew.Clear();
        }

        public void Run(float ts, List<Exception> failures)
        {
            var kept = 0;
            for (var i = 0; i < mEntries.Count; i++)
            {
                var entry = mEntries[i];
                if (!entry.IsLive)
                    continue;

                if (!once)
                    mEntries[kept++] = entry;
                try
                {
                    run(entry.Component, ts);
                }
                catch (Exception e)
                {
                    failures.Add(e);
                }
            }

            mEntries.RemoveRange(kept, mEntries.Count - kept);
        }
    }
}
