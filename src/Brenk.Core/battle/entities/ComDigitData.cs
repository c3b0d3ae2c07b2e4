namespace Brenk;

/// <summary>The switches or the counters of an entity by attribute id.</summary>
public sealed class ComDigitData<T> : ICom where T : struct
{
    readonly AttributeValues<T> mValues = new();

    public T GetData(int type, T defaultValue) => mValues.Get(type, defaultValue);
    public void SetData(int type, T value) => mValues.Set(type, value);
    public void Clear() => mValues.Clear();
    public void AddTo(ref StateHash hash) => mValues.AddTo(ref hash);

    protected override void OnDispose() => Clear();
}
