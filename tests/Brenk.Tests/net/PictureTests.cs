namespace Brenk.Tests;

/// <summary>Pictures that scripts show from the web.</summary>
[Collection(RunningGame.Collection)]
public sealed class PictureTests(RunningGame game) : IDisposable
{
    readonly string mFolder = Directory.CreateTempSubdirectory("brenk-").FullName;
    readonly RawImageEx mImage = new SceneObject("picture").Add<RawImageEx>();

    public void Dispose()
    {
        mImage.Owner.Destroy();
        Directory.Delete(mFolder, recursive: true);
    }

    [Fact]
    public void ComeOnceTheServerHasThemAndOnlyTheLastWishIsShown()
    {
        using var server = new WebServer(mFolder);
        HttpManager.DownLoadImgAsyn(mImage.Owner, server.Root + "/early.png");
        HttpManager.DownLoadImgAsyn(mImage.Owner, server.Root + "/late.png");
        RunUntil(() => server.Asked.Length == 2);

        var (early, late) = (Save("early.png", 2), Save("late.png", 3));
        RunUntil(() => mImage.Texture != null && server.Asked.Length == 4);
        Assert.Equal(late, mImage.Texture!.Width);

        // Whoever asks again gets the same picture at once.
        var shown = mImage.Texture;
        HttpManager.DownLoadImgAsyn(mImage.Owner, server.Root + "/late.png");
        Assert.Same(shown, mImage.Texture);
        HttpManager.DownLoadImgAsyn(mImage.Owner, server.Root + "/early.png");
        RunUntil(() => mImage.Texture?.Width == early);
        Assert.Equal(4, server.Asked.Length);
    }

    int Save(string name, int size)
    {
        File.WriteAllBytes(Path.Combine(mFolder, name), new Texture(size, size).ToPng());
        return size;
    }

    // Frames take no time here, servers do.
    void RunUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        Thread.Sleep(1);
        return condition();
    }, frames: 5000);
}
