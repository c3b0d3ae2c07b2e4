namespace Motor;

/// <summary>Tells its listeners that something happened, in order of adding. Those who join or leave meanwhile count from the next time on.</summary>
public class Signal : ISignal
{
    Action[] calls = [];

    public void Add(Action call) => calls = [.. calls, call];

    public void Remove(Action call) => calls = Listeners.Without(calls, call);

    public void Clear() => calls = [];

    public void Raise()
    {
        foreach (var call in calls)
            call();
    }

    NamedCall[] ISignal.NamedCalls => Listeners.Named(calls);

    void ISignal.Add(NamedCall call) => Add(call.Call);
}
