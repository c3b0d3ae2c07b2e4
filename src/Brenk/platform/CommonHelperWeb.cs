namespace Brenk;

/// <summary>What <see cref="CommonHelper"/> reads from addresses.</summary>
public static class CommonHelperWeb
{
    static readonly TimeSpan MostWait = TimeSpan.FromSeconds(10);

    /// <summary>Fetches an address while the caller waits; serves <see cref="CommonHelper.ReadUrl"/>.</summary>
    public static byte[] ReadUrl(string url)
    {
        var address = new Uri(url);
        if (address.IsFile)
            return File.ReadAllBytes(address.LocalPath);

        using var client = new HttpClient(Web.Transport, disposeHandler: false) { Timeout = MostWait };
        return client.GetByteArrayAsync(Servers.Address(url)).GetAwaiter().GetResult();
    }

    extension(CommonHelper)
    {
        /// <summary>The picture at an address; null for a plain path and for everything else that is no picture.</summary>
        public static Sprite? ReadSpriteFile(string path) =>
            path.Contains("://") && CommonHelper.ReadBinFile(path) is { } bytes && Texture.From(bytes) is { } texture
                ? new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f)) : null;
    }
}
