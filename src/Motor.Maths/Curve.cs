using System.Collections;

namespace Motor.Maths;

/// <summary>A smooth line through keys, always in order of time.</summary>
public sealed class Curve : IEnumerable<CurveKey>
{
    readonly List<CurveKey> keys = [];

    public Curve(params CurveKey[] keys)
    {
        foreach (var key in keys)
            Add(key);
    }

    public int Count => keys.Count;

    public CurveKey this[int index]
    {
        get => keys[index];
        set
        {
            keys.RemoveAt(index);
            Add(value);
        }
    }

    /// <summary>The largest value of a key; 0 without any.</summary>
    public float Highest
    {
        get
        {
            var highest = keys.Count == 0 ? 0 : keys[0].Value;
            foreach (var key in keys)
                highest = MathF.Max(highest, key.Value);
            return highest;
        }
    }

    public static Curve Straight() => new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public void Add(CurveKey key)
    {
        var index = keys.Count;
        while (index > 0 && keys[index - 1].Time > key.Time)
            index--;
        keys.Insert(index, key);
    }

    public void Clear() => keys.Clear();

    public Curve Copy() => new([.. keys]);

    /// <summary>The value at a time; before the first and after the last key it is theirs.</summary>
    public float At(float time)
    {
        var last = 0;
        return At(time, ref last);
    }

    /// <summary>The same for whoever asks again and again: the key it was at is remembered, so playing forward never searches.</summary>
    public float At(float time, ref int last)
    {
        if (keys.Count == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;

        if (last < 0 || last >= keys.Count - 1 || keys[last].Time > time)
            last = 0;
        while (keys[last + 1].Time <= time)
            last++;
        return Between(keys[last], keys[last + 1], time);
    }

    public IEnumerator<CurveKey> GetEnumerator() => keys.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static float Between(CurveKey a, CurveKey b, float time)
    {
        if (float.IsInfinity(a.Out) || float.IsInfinity(b.In))
            return a.Value;

        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.Out
             + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.In;
    }
}
