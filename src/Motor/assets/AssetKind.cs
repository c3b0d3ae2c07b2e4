namespace Motor;

/// <summary>How a kind of file becomes an object: decoded on any thread, made on the main one.</summary>
internal sealed record AssetKind(Func<byte[], object> Decode, Func<AssetFile, object, object?> Make)
{
    public static AssetKind Of<T>(Func<byte[], T> decode, Func<AssetFile, T, object?> make) where T : notnull =>
        new(bytes => decode(bytes), (file, content) => make(file, (T)content));
}
