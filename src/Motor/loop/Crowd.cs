namespace Motor;

/// <summary>A list that may change while it is walked through: who leaves makes a hole, who joins waits at the end.</summary>
internal sealed class Crowd<T> where T : class
{
    readonly List<T?> members = [];
    bool hasHoles;

    /// <summary>Holes included.</summary>
    public int Count => members.Count;

    public T? this[int index] => members[index];

    public void Add(T member) => members.Add(member);

    public void Remove(T member)
    {
        var index = members.IndexOf(member);
        if (index < 0)
            return;

        members[index] = null;
        hasHoles = true;
    }

    /// <summary>Closes the holes; only between two walks.</summary>
    public void Tidy()
    {
        if (!hasHoles)
            return;

        members.RemoveAll(static member => member == null);
        hasHoles = false;
    }

    public void Clear()
    {
        members.Clear();
        hasHoles = false;
    }
}
