namespace Motor;

/// <summary>Lists for a moment's use. Callbacks may need further ones while the first is still in hand.</summary>
internal static class Scratch<T>
{
    static readonly Stack<List<T>> free = [];

    public static List<T> Rent() => free.TryPop(out var list) ? list : [];

    public static void Return(List<T> list)
    {
        list.Clear();
        free.Push(list);
    }
}
