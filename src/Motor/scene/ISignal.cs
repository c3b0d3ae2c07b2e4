namespace Motor;

/// <summary>What templates need of signals: listeners that have a name, which clones can follow.</summary>
internal interface ISignal
{
    NamedCall[] NamedCalls { get; }

    void Add(NamedCall call);
}
