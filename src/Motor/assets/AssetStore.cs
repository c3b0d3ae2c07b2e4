namespace Motor;

public abstract class AssetStore
{
    public static AssetStore Folder(string path) => throw new NotImplementedException();
    public static AssetStore? OpenBundle(string file) => throw new NotImplementedException();
    public static Request<AssetStore> OpenBundleLater(string file) => throw new NotImplementedException();
    public object? Load(string name) => throw new NotImplementedException();
    public Request<object> LoadLater(string name) => throw new NotImplementedException();
    public IReadOnlyList<Sprite> Sprites(string name = "") => throw new NotImplementedException();
    public void Close(bool withAssets) => throw new NotImplementedException();
}
