namespace Brenk;

/// <summary>Somebody who listens to fingers. Layers with smaller keys are asked first.</summary>
public sealed class LayerInfo(int key)
{
    readonly Dictionary<int, EventCall?> mCalls = [];

    public int Key => key;

    /// <summary>By the codes of <see cref="TouchEventType"/>.</summary>
    public EventCall? this[int code]
    {
        get => mCalls.GetValueOrDefault(code);
        set => mCalls[code] = value;
    }
}
