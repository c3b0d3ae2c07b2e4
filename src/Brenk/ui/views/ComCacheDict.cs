namespace Brenk;

/// <summary>Remembers which component each object has, also when it has none.</summary>
public sealed class ComCacheDict<T> where T : class
{
    readonly Dictionary<SceneObject, T?> mDict = [];

    public T? GetCom(SceneObject go)
    {
        if (!mDict.TryGetValue(go, out var com))
            mDict[go] = com = go.Get<T>();
        return com;
    }

    public void Clear() => mDict.Clear();
}
