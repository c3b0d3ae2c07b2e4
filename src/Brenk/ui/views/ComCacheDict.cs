namespace Brenk;

/// <summary>Remembers which component each object has, also when it has none.</summary>
public sealed class ComCacheDict<T> where T : class
{
    readonly Dictionary<SceneObject, T?> _dict = [];

    public T? GetCom(SceneObject go)
    {
        if (!_dict.TryGetValue(go, out var com))
            _dict[go] = com = go.Get<T>();
        return com;
    }

    public void Clear() => _dict.Clear();
}
