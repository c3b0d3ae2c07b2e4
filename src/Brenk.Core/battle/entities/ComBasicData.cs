/*
 * Keeps numbers as doubles in an AttributeValues and lets callers read and write them as float or
 * double; a float read narrows the stored value. The caller's default answers for an id without a
 * value. Disposal empties it, so a component used again starts with none.
 */
namespace Brenk;

/// <summary>The numbers of an entity by attribute id: its own, or what its buffs add to them.</summary>
public sealed class ComBasicData : ICom
{
    readonly AttributeValues<double> mValues = new();

    public int Count => mValues.Count;

    public float GetData(int type, float defaultValue) => (float)mValues.Get(type, defaultValue);
    public double GetDoubleData(int type, double defaultValue) => mValues.Get(type, defaultValue);

    public void SetData(int type, float value) => mValues.Set(type, value);
    public void SetData(int type, double value) => mValues.Set(type, value);

    /// <summary>
    /// A missing id counts as 0 here: Add of 5 stores 5, Del of 5 stores -5. An entry that comes
    /// back to 0 stays and still counts in Count.
    /// </summary>
    public void Add(int type, float data) => mValues.Set(type, mValues.Get(type, 0) + data);
    public void Del(int type, float data) => mValues.Set(type, mValues.Get(type, 0) - data);

    public void CopyFrom(ComBasicData other) => mValues.CopyFrom(other.mValues);

    public void Clear() => mValues.Clear();
    public override string ToString() => mValues.ToString();
    public void AddTo(ref StateHash hash) => mValues.AddTo(ref hash);

    protected override void OnDispose() => Clear();
}
