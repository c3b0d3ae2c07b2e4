namespace Motor;

/// <summary>An asset that its store holds no longer: it stays only as long as somebody else uses it.</summary>
internal readonly struct LooseAsset(EngineObject asset)
{
    readonly WeakReference<EngineObject> asset = new(asset);
    readonly int id = asset.Id;
    readonly long textureBytes = asset is Texture texture ? texture.Bytes : 0;

    /// <summary>Null when it is gone. The backend then hears of it, as if it had been destroyed.</summary>
    public EngineObject? Find()
    {
        if (asset.TryGetTarget(out var used))
            return used;

        Texture.AllBytes -= textureBytes;
        Painter.Forget(id);
        return null;
    }
}
