namespace Brenk;

public static class UtilAlgorithm
{
    /// <summary>Adds the items of one list to another, the last first.</summary>
    public static void Reverse<T>(List<T> source, List<T> target)
    {
        for (var i = source.Count - 1; i >= 0; i--)
            target.Add(source[i]);
    }
}
