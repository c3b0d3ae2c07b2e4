using System.Runtime.InteropServices;

namespace Motor;

/// <summary>
/// Puts all that a camera sees into one order, by numbers of 64 bits. From the top: sorting order (16), queue (13), renderers
/// before graphics (1). Then renderers have solid ones first (1), what groups or orders them (17), and their place among the
/// active ones (16), which settles equal cases; graphics have their place in the hierarchy (34).
/// </summary>
internal sealed class DrawOrder
{
    const int LargestGroup = (1 << 17) - 1;

    readonly List<ulong> keys = [];
    readonly List<int> items = [];

    public void Clear()
    {
        keys.Clear();
        items.Clear();
    }

    /// <summary>Solid renderers of one group come side by side, so that they can be drawn at once.</summary>
    public void AddSolid(int sorting, int queue, int group, int renderer) =>
        Add(Key(sorting, queue) | (ulong)(group & LargestGroup) << 16 | (ushort)renderer, renderer);

    /// <summary>See-through renderers come from far (1) to near (0).</summary>
    public void AddClear(int sorting, int queue, float distance, int renderer)
    {
        var nearness = (ulong)((1 - Numbers.Clamp01(distance)) * LargestGroup);
        Add(Key(sorting, queue) | 1ul << 33 | nearness << 16 | (ushort)renderer, renderer);
    }

    public void AddGraphic(int sorting, int queue, int part) =>
        Add(Key(sorting, queue) | 1ul << 34 | (uint)part, ~part);

    /// <summary>Renderers as they were added, graphics as the complement of theirs.</summary>
    public ReadOnlySpan<int> Sort()
    {
        var sorted = CollectionsMarshal.AsSpan(items);
        CollectionsMarshal.AsSpan(keys).Sort(sorted);
        return sorted;
    }

    static ulong Key(int sorting, int queue) =>
        (ulong)(Math.Clamp(sorting, short.MinValue, short.MaxValue) - short.MinValue) << 48 | (ulong)Math.Clamp(queue, 0, 8191) << 35;

    void Add(ulong key, int item)
    {
        keys.Add(key);
        items.Add(item);
    }
}
