namespace Brenk;

/// <summary>Bytes on their way: those that were written first are taken first.</summary>
sealed class BufferQueue
{
    const int FirstSize = 8192;

    byte[] mBytes = new byte[FirstSize];
    int mFirst, mLast;

    public int Length => mLast - mFirst;

    /// <summary>All that is waiting; valid until the next write.</summary>
    public ReadOnlySpan<byte> Bytes => mBytes.AsSpan(mFirst, Length);

    public void Write(ReadOnlySpan<byte> bytes)
    {
        if (mLast + bytes.Length > mBytes.Length)
            MakeRoom(Length + bytes.Length);
        bytes.CopyTo(mBytes.AsSpan(mLast));
        mLast += bytes.Length;
    }

    public void Remove(int count)
    {
        mFirst += count;
        if (mFirst == mLast)
            (mFirst, mLast) = (0, 0);
    }

    // Moved only when at least half of the room is free, so long queues do not move again and again.
    void MakeRoom(int needed)
    {
        var bytes = needed > mBytes.Length / 2 ? new byte[Math.Max(needed, 2 * mBytes.Length)] : mBytes;
        Bytes.CopyTo(bytes);
        (mBytes, mFirst, mLast) = (bytes, 0, Length);
    }
}
