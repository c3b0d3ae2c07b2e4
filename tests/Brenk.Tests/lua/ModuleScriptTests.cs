namespace Brenk.Tests;

/// <summary>A module that is written in scripts, opened and closed in the running game. It writes down what is asked of it.</summary>
[Collection(RunningGame.Collection)]
public sealed class ModuleScriptTests : IDisposable
{
    const string Asset = "UI/Common/Night.tmpl";

    static int mCount;

    readonly RunningGame mGame;
    readonly string mName = $"Bag{++mCount}";
    readonly ModuleCfgItem mRow = new() { ReleaseTime = 5 };
    readonly LuaMediator mMediator;

    public ModuleScriptTests(RunningGame game)
    {
        GameSettings.IsReleaseViewImmediately = false;
        mGame = game;
        mRow.SetHierarchy(0);
        mMediator = new LuaMediator(mName, mRow);
        Facade.RegisterFacade(new FacadeItem(new LuaController(), mMediator) { Name = mName });
    }

    public void Dispose()
    {
        Facade.Close(mName);
        mMediator.Clear();
        GameSettings.IsAllRelease = false;
        GameSettings.IsReleaseViewImmediately = true;       // as in the real game
    }

    [Fact]
    public void IsMadeOnceEnteredAgainAndLetGoAfterAWhile()
    {
        Write();
        Facade.Open(mName, false, 1, "x");
        Assert.Equal("InitUI, OnEnter 1 x", Asked());
        Facade.Open(mName);
        Facade.Close(mName, 2);
        Facade.Open(mName);
        Assert.Equal("OnReEnter, OnExit 2, OnEnter", Asked());

        Facade.Close(mName);
        mGame.Step(4 * Clock.TargetRate);
        Facade.Open(mName);
        mGame.Step(10 * Clock.TargetRate);
        Assert.Equal("OnExit, OnEnter", Asked());

        Facade.Close(mName);
        mGame.Step(6 * Clock.TargetRate);
        Facade.Open(mName);
        Assert.Equal("OnExit, Clear, InitUI, OnEnter", Asked());
    }

    [Fact]
    public void LocksTheInputWhileItsFilesLoadAndHoldsThemUntilItIsLetGo()
    {
        Write();
        GameSettings.IsReleaseViewImmediately = true;
        mRow.AddDepend(Asset);
        Facade.Open(mName);
        Facade.Open(mName);
        Assert.False(UtilClick.IsVaildClick);
        Assert.Equal("", Asked());

        mGame.RunUntil(() => UtilClick.IsVaildClick);
        Assert.Equal("InitUI, OnEnter", Asked());
        Assert.NotNull(GameMgr.Loader.Load(Asset));

        Facade.Close(mName);
        Assert.Equal("OnExit, Clear", Asked());
        Assert.Null(GameMgr.Loader.Load(Asset));
    }

    [Fact]
    public void ClosedWhileItLoadsItClosesWhenItHasLoaded()
    {
        Write();
        mRow.AddDepend(Asset);
        Facade.Open(mName);
        Facade.Close(mName);
        mGame.RunUntil(() => UtilClick.IsVaildClick);
        Assert.Equal("InitUI, OnEnter, OnExit", Asked());
    }

    [Fact]
    public void WhatMustBeDownloadedLeavesTheInputFreeAndComesOnlyToWhoeverStillWaits()
    {
        Write();
        mRow.AddDepend($"UI/{mName}/page.json");
        var arrives = AwaitDownload();
        Facade.Open(mName);
        Settings.StorageType = ResourceStorageType.Resources;       // only this one is far away
        mGame.RunUntil(() => UtilClick.IsVaildClick);
        mGame.RunUntil(() => Scenes.Find("RewardTipMgr")!.GetAllInChildren<InlineText>(inactive: false).Exists(tip => tip.text == "还在路上，稍等一下"));

        // The player has gone elsewhere, and comes back.
        Facade.Open("Main");
        mGame.RunUntil(() => !Facade.IsOpen(mName));
        Facade.Open(mName);
        Facade.Open("Main");
        arrives();
        mGame.Step(10);
        Assert.Equal("", Asked());
        Facade.Open(mName);
        mGame.Step(10);
        Assert.Equal("InitUI, OnEnter", Asked());
        mGame.LeaveScreens();
    }

    /// <summary>From now on bundles have to be downloaded, which they are when the result is called.</summary>
    static Action AwaitDownload()
    {
        var assets = AssetMgr.Instance;
        var (isDelete, download) = (assets.ActionIsDelete, assets.ActionDownload);
        var finish = () => { };
        Settings.StorageType = ResourceStorageType.PersistentDataPath_StreamingAsset;
        assets.ActionIsDelete = _ => true;
        assets.ActionDownload = (name, url, path, told) => finish = () =>
        {
            Shelf.Pack(path, "page.json", "{}");
            told(url, "", path, name);
            (assets.ActionIsDelete, assets.ActionDownload) = (isDelete, download);
        };
        return () => finish();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABrokenOneLeavesTheInputFreeAndCanBeTriedAgain(bool hasFiles)
    {
        Write("BrokenOnce = not BrokenOnce; if BrokenOnce then error('no screen') end");
        if (hasFiles)
            mRow.AddDepend(Asset);

        Facade.Open(mName);
        mGame.RunUntil(() => UtilClick.IsVaildClick);
        Assert.False(Facade.IsOpen(mName));
        Assert.Contains(mGame.Log, line => line.Text.Contains("no screen"));
        Assert.Null(GameMgr.Loader.Load(Asset));

        Facade.Open(mName);
        mGame.RunUntil(() => UtilClick.IsVaildClick);
        Assert.True(Facade.IsOpen(mName));
        Assert.Equal("InitUI, OnEnter", Asked());
    }

    [Fact]
    public void WithoutAFunctionToClearItIsClearedAllTheSame()
    {
        Write(without: "Clear");
        GameSettings.IsAllRelease = true;
        Facade.Open(mName);
        Facade.Close(mName);
        Assert.Contains(mGame.Log, line => line.Text == $"缺少 释放方法 {mName}Mediator.Clear()");
        Facade.Open(mName);
        Assert.Equal("InitUI, OnEnter, OnExit, InitUI, OnEnter", Asked());
    }

    void Write(string inInitUI = "", string without = "") =>
        mGame.Scripts[$"Module/{mName}/{mName}Mediator"] = $$"""
            {{mName}}Asked = {}
            {{mName}}Mediator = {}
            for _, name in ipairs { 'InitUI', 'OnEnter', 'OnReEnter', 'OnExit', 'Clear' } do
              {{mName}}Mediator[name] = function(...)
                local text = name
                for _, value in ipairs { ... } do
                  if type(value) ~= 'userdata' then text = text .. ' ' .. value end
                end
                if name == 'InitUI' then {{inInitUI}} end
                table.insert({{mName}}Asked, text)
              end
            end
            {{mName}}Mediator['{{without}}'] = nil
            """;

    /// <summary>What the script has been called for since the last question.</summary>
    string Asked()
    {
        if (LuaMgr.Instance.GetTable(mName + "Asked") is not { } asked)
            return "";

        var lines = asked.ToArray();
        for (var i = 1; i <= lines.Length; i++)
            asked.Set(i, null);
        return string.Join(", ", lines);
    }
}
