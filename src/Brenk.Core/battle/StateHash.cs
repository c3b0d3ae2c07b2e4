namespace Brenk;

/// <summary>Makes one number of all that a battle is about. Battles that went the same way have the same, on every machine.</summary>
public struct StateHash()
{
    const ulong Start = 14695981039346656037;
    const ulong Prime = 1099511628211;

    ulong mValue = Start;

    public readonly long Value => (long)mValue;

    public void Add(long value) => mValue = (mValue ^ (ulong)value) * Prime ^ mValue >> 29;

    public void Add(int a, int b) => Add((long)a << 32 | (uint)b);

    public void Add(Vector3 value)
    {
        Add(BitConverter.SingleToInt32Bits(value.X), BitConverter.SingleToInt32Bits(value.Y));
        Add(BitConverter.SingleToInt32Bits(value.Z));
    }
}
