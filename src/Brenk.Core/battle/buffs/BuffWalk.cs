using System.Buffers;

namespace Brenk;

/// <summary>The buffs of an entity as they are when a walk over them begins. Meanwhile they may come and go.</summary>
ref struct BuffWalk
{
    readonly Buff[] mBuffs;
    readonly int mCount;
    int mIndex = -1;

    public BuffWalk(List<Buff> buffs)
    {
        mCount = buffs.Count;
        mBuffs = ArrayPool<Buff>.Shared.Rent(mCount);
        buffs.CopyTo(mBuffs);
    }

    public readonly BuffWalk GetEnumerator() => this;
    public readonly Buff Current => mBuffs[mIndex];
    public bool MoveNext() => ++mIndex < mCount;
    public readonly void Dispose() => ArrayPool<Buff>.Shared.Return(mBuffs, clearArray: true);
}
