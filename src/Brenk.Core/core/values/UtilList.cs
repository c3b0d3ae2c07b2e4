namespace Brenk;

public static class UtilList
{
    /// <summary>Adds what is something and not in the list yet.</summary>
    public static void Add4NotContains<T>(List<T> list, T? obj)
    {
        if (obj != null && !list.Contains(obj))
            list.Add(obj);
    }
}
