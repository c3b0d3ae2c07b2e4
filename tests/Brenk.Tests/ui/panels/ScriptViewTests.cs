/*
 * Follows what scripts of screen parts are told and how long the files they load are held. Cell()
 * builds a Lua table that serves as a part's script and notes each call in the Lua list Told; the
 * method Told() reads that list and empties it. The tests then show, hide or destroy the part's
 * object and compare the words. The loader tests work with ComLuaResLoader directly and read the
 * result from retain counts.
 */
namespace Brenk.Tests;

/// <summary>What the scripts of a screen and of its parts are told, and what they load.</summary>
[Collection(RunningGame.Collection)]
public sealed class ScriptViewTests(RunningGame game)
{
    [Fact]
    public void APartIsEnteredAndLeftWithItsObject()
    {
        var cell = new SceneObject("cell");
        Cell("""
            self.loader:AddNames('none', 3)
            """);
        var view = (LuaUIComponent)UtilLua.AddComponent(cell, LuaMgr.Instance.GetTable("Cell")!, typeof(LuaUIComponent))!;
        Assert.Equal("BuildUI OnEnter", Told());

        view.SetVisibleByCheckState(false);
        // The repeated call must tell nothing: false, false, true gives one OnExit and one
        // OnEnter.
        view.SetVisibleByCheckState(false);
        view.SetVisibleByCheckState(true);
        Assert.Equal("OnExit OnEnter", Told());

        // Hidden by itself, it stays so when its screen is shown.
        cell.Active = false;
        view.SetVisibleByCheckState(true);
        Assert.Equal("OnExit", Told());

        cell.Active = true;
        // A part destroyed while visible is left first, so OnExit comes before DestroyMono.
        cell.Destroy();
        game.Step();
        Assert.Equal("OnEnter OnExit DestroyMono", Told());
    }

    /// <summary>Otherwise a screen that is never closed would keep all that ever were on it.</summary>
    [Fact]
    public void APartThatIsGoneIsForgotten()
    {
        var (parts, cell) = (new UIComponentContainer(), new SceneObject("cell"));
        Cell("");
        parts.AddUIComponent(cell, LuaMgr.Instance.GetTable("Cell")!);
        Assert.Equal(1, parts.Count);
        cell.Destroy();
        game.Step();
        Assert.Equal(0, parts.Count);
        // Empties the list, so the second half can expect no words at all.
        Told();

        // Also one that was never seen.
        var tab = new SceneObject("tab") { Active = false };
        // Under an inactive parent the part never becomes active, so its script is never built or
        // entered and hears nothing of its end. The container must drop it all the same.
        parts.AddUIComponent(new SceneObject("cell", tab), LuaMgr.Instance.GetTable("Cell")!);
        tab.Destroy();
        game.Step();
        Assert.Equal((0, ""), (parts.Count, Told()));
    }

    [Fact]
    public void AMistakeInAFunctionIsLoggedAndLeavesThePartAlive()
    {
        var cell = new SceneObject("cell");
        Cell("error('no cup')");
        UtilLua.AddComponent(cell, LuaMgr.Instance.GetTable("Cell")!, typeof(LuaUIComponent));
        // BuildUI is noted before the error is raised, and OnEnter still follows it.
        Assert.Equal("BuildUI OnEnter", Told());
        Assert.Contains(game.Log, line => line.Text.Contains("call lua fun BuildUI") && line.Text.Contains("no cup"));
        cell.Destroy();
        game.Step();
    }

    [Fact]
    public void WhatAScriptLoadsIsHeldUntilItsLoaderIsCleared()
    {
        const string night = "UI/Common/Night.tmpl";
        const string stand = "Ground/stand.tmpl";
        game.Run($$"""
            Loaded = ''
            Loader = Brenk.ComLuaResLoader()
            Loader:Load('{{night}}', function(res) Loaded = Loaded .. 'one ' end)
            Loader:LoadAssets({ '{{stand}}', '{{night}}' }, {}, function(all) Loaded = Loaded .. all[1].Path .. #all .. ' ' end)
            Loader:LoadResources({}, function() Loaded = Loaded .. 'nothing ' end)
            """);
        game.RunUntil(() => GameMgr.Loader.Load(stand) != null && GameMgr.Loader.Load(night) != null);
        game.Step();
        // The empty list calls back first, ahead of the two requests made before it. The last word
        // joins the first path and the number of files, so the files come in the order they were
        // asked for.
        game.Run($"assert(Loaded == 'nothing one {stand}2 ', Loaded)");
        // Night was asked for twice by the same loader and is held twice, the stand once. Clear
        // has to give back both holds, or Load would not return null below.
        Assert.Equal((2, 1), (GameMgr.Loader.Load(night)!.RetainCount, GameMgr.Loader.Load(stand)!.RetainCount));

        game.Run($"Loader:Load('{stand}', function() Loaded = 'late' end) Loader:Clear() Loader:Destroy()");
        Assert.Null(GameMgr.Loader.Load(night));
        // A loader already destroyed must not take hold of what it is asked for. Waiting until
        // AssetMgr is idle ensures that null doesn't just mean the file is still on its way.
        game.Run($"Loader:Load('{night}', function() Loaded = 'late' end)");
        game.RunUntil(() => !AssetMgr.Instance.IsRunningTask());
        Assert.Null(GameMgr.Loader.Load(night));
    }

    [Fact]
    public void ModelsAreMadeBeforehandFourInAFrame()
    {
        game.Run("""
            Ready = false
            local paths = {}
            for i = 1, 10 do paths[i] = 'Model/none' .. i .. '.tmpl' end
            Brenk.ComLuaResLoader():InstantiateAllResOnce(paths, function() Ready = true end)
            """);
        // Read before any frame has passed, when 4 of the 10 paths are under way. After the wait
        // below it would be 0.
        var before = UtilClick.LoadModel;
        game.RunUntil(() => UtilClick.LoadModel == 0);
        Assert.Equal(4, before);
        game.Run("assert(Ready)");
    }

    /// <summary>
    /// Makes both tables anew, so words from an earlier cell are gone. The text passed in is pasted
    /// into BuildUI as Lua and has access to self.
    /// </summary>
    void Cell(string inBuildUI) => game.Run($$"""
        Told, Cell = {}, {}
        for _, name in ipairs { 'BuildUI', 'OnEnter', 'OnExit', 'DestroyMono' } do
          Cell[name] = function(self)
            table.insert(Told, name)
            if name == 'BuildUI' then {{inBuildUI}} end
          end
        end
        """);

    /// <summary>
    /// The entries are removed from the last to the first, so the indices still to come stay valid.
    /// </summary>
    string Told()
    {
        var told = string.Join(" ", LuaMgr.Instance.GetTable("Told")!.ToArray());
        game.Run("for i = #Told, 1, -1 do Told[i] = nil end");
        return told;
    }
}
