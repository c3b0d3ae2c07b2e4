namespace Brenk;

/// <summary>Loads what one screen's script asks for and holds it until the screen goes.</summary>
[Lua]
public sealed class ComLuaResLoader
{
    readonly List<Resource> _list = [];

    /// <summary>What is still loading is not wanted any more.</summary>
    public bool IsDestroyed { get; private set; }

    public void Load(string path, LuaFunction function) => throw new NotImplementedException();
    internal void LoadInCS(string path, LoadHandler handler) => throw new NotImplementedException();
    public void LoadAssets(string[] paths, LuaTable resTable, LuaFunction function) => throw new NotImplementedException();
    public void LoadResources(string[] paths, LuaFunction function) => throw new NotImplementedException();

    /// <summary>Makes one object of each template for the pool, so that they are there when the screen needs them.</summary>
    public void InstantiateAllResOnce(string[] paths, LuaFunction function) => throw new NotImplementedException();

    public void Clear()
    {
        foreach (var resource in _list)
            resource.Release();
        _list.Clear();
    }

    public void Destroy() => IsDestroyed = true;
}
