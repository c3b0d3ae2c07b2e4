/*
 * Tallies integer keys, singly in Counter or per id in Counters. Add works on a live tally, while
 * the indexers read only the copy made by the last WriteDown, so WriteDown has to come before
 * reading. Clear empties the live tally and leaves that copy as it was.
 */
namespace Brenk;

/// <summary>How often something has happened, in the order in which it first did.</summary>
sealed class Counter
{
    readonly OrderedDictionary<int, int> mCounts = [];
    KeyValuePair<int, int>[] mWritten = [];

    public KeyValuePair<int, int> this[int index] => mWritten[index];
    public KeyValuePair<int, int>[] Counts => [.. mCounts];
    /// <summary>
    /// Setting a key that is already there keeps its place: 7, 3, 7 gives (7, 2), (3, 1).
    /// </summary>
    public void Add(int key) => mCounts[key] = mCounts.GetValueOrDefault(key) + 1;
    public void Clear() => mCounts.Clear();

    public int WriteDown()
    {
        mWritten = Counts;
        return mWritten.Length;
    }
}

/// <summary>The same for each of several.</summary>
sealed class Counters
{
    readonly OrderedDictionary<int, Counter> mCounters = [];
    (int Id, KeyValuePair<int, int>[] Counts)[] mWritten = [];

    public int Count => mWritten.Length;
    public (int Id, KeyValuePair<int, int>[] Counts) this[int index] => mWritten[index];
    public void Clear() => mCounters.Clear();

    public void Add(int id, int key)
    {
        if (!mCounters.TryGetValue(id, out var counter))
            mCounters[id] = counter = new Counter();
        counter.Add(key);
    }

    public void WriteDown() => mWritten = [.. mCounters.Select(entry => (entry.Key, entry.Value.Counts))];
}
