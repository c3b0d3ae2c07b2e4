/*
 * Checks how HttpManager brings pictures from the web into a RawImageEx. A WebServer serves a
 * temporary folder in which the test puts files while the game is already asking, so that the
 * first answers are useless. A script function is called back for each picture and fills a table,
 * which tells the test when both have come.
 */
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
        // The two fail differently: early.png is answered with 200 but is no picture, late.png is
        // not there and gets a 404. Both have to be asked for again.
        File.WriteAllText(Path.Combine(mFolder, "early.png"), "<html>please log in</html>");
        game.Run("Pictures = {} function Came() table.insert(Pictures, true) end");
        Show("early.png");
        Show("late.png");
        RunUntil(() => server.Asked.Distinct().Count() == 2);
        // The callbacks are still waited for, so a collection must not take them.
        game.Run("Brenk.UtilLua.CheckGC()");        // the game does so now and then

        var (early, late) = (Save("early.png", 2), Save("late.png", 3));
        RunUntil(() => LuaMgr.Instance.GetTable("Pictures")!.ToArray().Length == 2);
        // The widths 2 and 3 tell the pictures apart. Late was wished last and has to show,
        // whichever arrives first.
        Assert.Equal(late, mImage.Texture!.Width);

        // Whoever asks again gets the same picture at once.
        server.Forget();
        var shown = mImage.Texture;
        Show("late.png");
        Assert.Same(shown, mImage.Texture);
        Show("early.png");
        Assert.Equal(early, mImage.Texture!.Width);
        // The list was emptied before both were shown again, so neither went back to the server.
        Assert.Empty(server.Asked);

        void Show(string name) => HttpManager.DownLoadImgAsyn(mImage.Owner, $"{server.Root}/{name}", LuaMgr.Instance.GetFunction("Came"));
    }

    // The server shall not find half a picture.
    int Save(string name, int size)
    {
        var file = Path.Combine(mFolder, name);
        File.WriteAllBytes(file + ".new", new Texture(size, size).ToPng());
        File.Move(file + ".new", file, overwrite: true);
        return size;
    }

    // Frames take no time here, servers do.
    void RunUntil(Func<bool> condition) => game.RunUntil(() =>
    {
        Thread.Sleep(1);
        return condition();
    }, frames: 5000);
}
