using System.Runtime.CompilerServices;

namespace Brenk.Tests;

/// <summary>What scripts do with models, pools and files that are missing.</summary>
[Collection(RunningGame.Collection)]
public class ResourceScriptTests(RunningGame game)
{
    static bool IsDone => LuaMgr.Instance.GetTable("Done") != null;

    [Fact]
    public void ModelsComeFromTheirPoolAndGoBack()
    {
        game.Run("""
            local U, path = Brenk.UtilLua, 'UI/Common/Night.tmpl'
            Done = nil
            assert(not pcall(U.InitPoolWithTimer, nil, 3, print))
            U.InitPoolWithTimer(path, 0, function() Empty = true end)
            assert(Empty)
            U.InitPoolWithTimer(path, 20, function()
              local first
              U.LoadGo(path, function(go) first = go end)
              assert(first, 'there is one in the pool')
              U.UnLoadGo(first)
              U.LoadGo('UI/Common/None.tmpl', function(go)
                assert(go == nil)
                Done = {}
              end)
            end)
            """);
        game.RunUntil(() => IsDone);
        Assert.True(ModelPoolMgr.Instance.ContainKey("UI/Common/Night.tmpl"));

        // Pools are emptied little by little.
        for (var i = 0; i < 1000 && ModelPoolMgr.Instance.ContainKey("UI/Common/Night.tmpl"); i++)
            game.Run("Brenk.UtilLua.CheckPool(); Brenk.UtilLua.UnloadUnusedAssets()");
        Assert.False(ModelPoolMgr.Instance.ContainKey("UI/Common/Night.tmpl"));
        game.Step();
        Assert.Null(GameMgr.Loader.Load("UI/Common/Night.tmpl"));
    }

    [Theory]
    [InlineData("Maps", "atlas/dawn_hillsMat.mat")]
    [InlineData("Gallery", "atlas/table.png")]       // scripts still know parts of it
    public void TheTitleLetsGoOfWhatNobodyUses(string screen, string file)
    {
        Show(screen);
        var picture = FindPicture(file);
        Show("Main");
        game.RunUntil(() => !picture.IsAlive);
        game.LeaveScreens();
    }

    // In a method of its own, so that nobody has it in his hands afterwards.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference FindPicture(string file) => new(Assets.Find(file)!);

    void Show(string name)
    {
        game.Run($"Brenk.UtilLua.OpenFacade('{name}', false)");
        game.RunUntil(() => LuaPanel.TryFindPanel(name));
        game.Step(10);      // no player is quicker
    }

    [Fact]
    public void WhereNothingIsMissingTheDownloadIsShownAllTheSame()
    {
        game.Run("""
            local U, steps = Brenk.UtilLua, 0
            Done = nil
            assert(U.GetOtherResourceSize() == 2000 and not U.IsDownloading)
            U.DownloadOtherResource(
              function(result) assert(result == 1 and steps == 200, steps); Done = {} end,
              function(current, count, speed) steps = steps + 1; assert(current == steps * 10 and count == 2000) end)
            assert(U.IsDownloading)
            """);
        game.Step(199);
        Assert.False(IsDone);
        game.Step(1);
        Assert.True(IsDone);
    }
}
