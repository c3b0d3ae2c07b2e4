/*
 * Keeps listeners in an array that is replaced, not changed, so a Raise under way walks the one it
 * began with.
 */
namespace Motor;

/// <summary>A <see cref="Signal"/> that also tells a value.</summary>
public class Signal<T> : ISignal
{
    Action<T>[] calls = [];

    public void Add(Action<T> call) => calls = [.. calls, call];

    public void Remove(Action<T> call) => calls = Listeners.Without(calls, call);

    public void Clear() => calls = [];

    public void Raise(T value)
    {
        // A listener that throws keeps later ones from being called.
        foreach (var call in calls)
            call(value);
    }

    NamedCall[] ISignal.NamedCalls => Listeners.Named(calls);

    void ISignal.Add(NamedCall call) => Add(call.Call);
}
