/*
 * Checks ReloadChildCompoent, which keeps as many children under a parent as SetCount asks for,
 * and PoolUIViewItem, which holds children back for later use. The callbacks of a filler write
 * create, fill and done into mCalls, and the tests compare that record after the call and after
 * each frame. Children come one in a frame, or within the call when IsSync is set. Destroyed
 * objects need another frame before they are gone, which is why several tests step once more.
 */
namespace Brenk.Tests;

/// <summary>Children that are made from one template, and where they wait when their screen has gone.</summary>
[Collection(RunningGame.Collection)]
public sealed class ChildTests : IDisposable
{
    const string Path = "UI/Common/Night.tmpl";

    readonly RunningGame mGame;
    readonly SceneObject mParent = new("list");
    readonly SceneObject mTemplate = new("cell");
    readonly List<string> mCalls = [];

    public ChildTests(RunningGame game)
    {
        mGame = game;
        mGame.Step();
    }

    /// <summary>
    /// Reading empties the record, so each check sees the calls since the last one and a second
    /// read gives "".
    /// </summary>
    string Calls
    {
        get
        {
            var calls = string.Join(" ", mCalls);
            mCalls.Clear();
            return calls;
        }
    }

    public void Dispose()
    {
        // The pool is shared, so a path left in it would change how later tests behave.
        PoolUIViewItem.Instance.mCachePath.Clear();
        mParent.Destroy();
        mTemplate.Destroy();
        mGame.Step();
    }

    /// <summary>
    /// With a path, the filler leaves mTemplate aside and loads its own; with an empty one it uses
    /// mTemplate.
    /// </summary>
    ReloadChildCompoent Filler(string path = "") => ReloadChildCompoent.Get(mParent,
        (_, index) => mCalls.Add($"create{index}"), (_, index) => mCalls.Add($"fill{index}"), path, mTemplate, () => mCalls.Add("done"));

    [Fact]
    public void MissingOnesAreMadeOneInEachFrame()
    {
        for (var i = 0; i < 2; i++)
            mTemplate.Clone(mParent);
        var filler = Filler();
        filler.SetCount(4);
        // The two children that are there already are taken over within the call, first created
        // and then filled. The missing two follow one in a frame, and done comes a frame after the
        // last.
        Assert.Equal("create0 create1 fill0 fill1", Calls);
        foreach (var expected in new[] { "create2 fill2", "create3 fill3", "done", "" })
        {
            mGame.Step();
            Assert.Equal(expected, Calls);
        }

        // A count below zero works as none: the children stay but are hidden, and done comes at
        // once.
        filler.SetCount(-3);
        Assert.Equal("done", Calls);
        Assert.DoesNotContain(mParent.Children, child => child.Active);
    }

    [Fact]
    public void WhatIsAskedForWhileHiddenComesWhenShown()
    {
        var filler = Filler();
        filler.IsSync = true;
        mParent.Active = false;
        filler.SetCount(2);
        Assert.Equal("", Calls);
        mParent.Active = true;
        // The count was kept while the parent was hidden, and showing it does the whole work
        // within that line.
        Assert.Equal("create0 fill0 create1 fill1 done", Calls);

        // Hidden while it makes them: it goes on later.
        filler.IsSync = false;
        filler.SetCount(4);
        // One of the two missing children is made before the parent is hidden; the last must wait
        // until it is shown again.
        mGame.Step();
        mParent.Active = false;
        mGame.Step(3);
        mParent.Active = true;
        mGame.Step(3);
        Assert.Equal(["0", "1", "2", "3"], mParent.Children.Select(child => child.Name));
        Assert.EndsWith("done", Calls);
    }

    [Fact]
    public void TheTemplateIsLoadedWhenItIsMissing()
    {
        var filler = Filler(Path);
        Assert.Null(filler.prefab);
        filler.SetCount(1);
        // Asked again while the template is still loading, the later count wins and the template
        // is held once, not twice.
        filler.SetCount(2);
        mGame.RunUntil(() => mParent.Children.Count == 2);
        Assert.NotNull(mParent.Children[0].Find("moon"));
        Assert.Equal(1, GameMgr.Loader.Load(Path)!.RetainCount);

        filler.Destroy();
        mGame.Step();
        // Load answers null for what is no longer held, so this shows that the filler gave its
        // template back.
        Assert.Null(GameMgr.Loader.Load(Path));
    }

    [Fact]
    public void WithoutATemplateTheyAreComplainedAboutAndDone()
    {
        var filler = ReloadChildCompoent.Get(mParent, null, null, "", null, () => mCalls.Add("done"));
        filler.SetCount(2);
        // With neither path nor template, done still comes, so that whoever waits for the list
        // isn't stuck. A path that can't be loaded ends the same way, but some frames later.
        Assert.Equal("done", Calls);
        Assert.Contains(mGame.Log, line => line.Text.Contains("no template"));

        filler.Init("UI/None.tmpl", null, null, () => mCalls.Add("done"));
        filler.SetCount(2);
        mGame.RunUntil(() => Calls == "done", 60);
    }

    [Fact]
    public void AnotherTemplateMayComeWhileTheyAreMade()
    {
        // The log is shared, so its length now marks where this test's own lines begin.
        var (filler, known) = (Filler(), mGame.Log.Count);
        filler.SetCount(5);
        mGame.Step(2);
        // Two of five children are made at this point; the change must not leave the rest half
        // done or log errors.
        filler.Init(Path, null, null, () => mCalls.Add("done"));
        mGame.Step(2);
        filler.SetCount(5);
        mGame.RunUntil(() => mParent.Children.Count == 5, 120);
        Assert.DoesNotContain(mGame.Log.Skip(known), line => line.Level == LogLevel.Error && !line.Text.StartsWith("res "));
    }

    [Fact]
    public void ThoseThatAScriptHasThrownAwayAreMadeAgain()
    {
        var filler = Filler();
        filler.IsSync = true;
        filler.SetCount(3);
        UtilLua.ClearChild(mParent);
        mGame.Step();
        // The filler must notice that its three children are gone and make new ones, not count the
        // destroyed.
        filler.SetCount(2);
        Assert.Equal(2, mParent.Children.Count);
    }

    [Fact]
    public void ScriptsFillThemAndTheirFunctionsAreLetGo()
    {
        mGame.Run("Filled = ''; function FillCell(cell, index) Filled = Filled .. index .. ' ' error('a broken row') end");
        LuaFunction Fill() => LuaMgr.Instance.GetFunction("FillCell")!;

        LuaFunction[] functions = [Fill(), Fill()];
        foreach (var function in functions)
        {
            var filler = ReloadChildCompoent.Get(mParent, null, function, "", mTemplate, null);
            filler.IsSync = true;
            filler.SetCount(2);
        }

        // The function fails in each row, yet both rows are filled in both rounds: one broken row
        // must not stop the next.
        mGame.Run("assert(Filled == '0 1 0 1 ', Filled)");
        // The second Get on the same parent replaces the function of the first and disposes it;
        // the one in use lives until the parent is destroyed.
        Assert.Equal([true, false], functions.Select(function => function.IsDisposed));
        mParent.Destroy();
        mGame.Step();
        Assert.True(functions[1].IsDisposed);
    }

    [Fact]
    public void TheyWaitForTheNextScreenWithoutTheirScripts()
    {
        const string path = "UI/Test/Cell.tmpl";
        var pool = PoolUIViewItem.Instance;
        var child = pool.Load(path, mParent, mTemplate, "7");
        new SceneObject("icon", child);
        List<SceneObject> children = [child];
        // The path isn't marked for keeping, so the pool refuses and the list stays with the
        // caller.
        Assert.False(pool.UnLoad(path, children));
        Assert.Single(children);

        // A part of the path is enough to mark it.
        pool.mCachePath.Add("Test/");
        UtilLua.AddComponent(child, NewTable(), typeof(LuaUIComponent));
        Assert.True(pool.UnLoad(path, children));
        Assert.Empty(children);
        Assert.False(child.ActiveInHierarchy);
        // In the frame in which it was given back the child isn't handed out again; a frame later
        // it is.
        Assert.NotSame(child, pool.Load(path, mParent, mTemplate, "8"));

        mGame.Step();
        Assert.Same(child, pool.Load(path, mParent, mTemplate, "9"));
        // A child from the pool must look new: the name asked for, place and scale reset, and no
        // script left from the screen before.
        Assert.Equal(("9", Vector3.Zero, Vector3.One), (child.Name, child.LocalPosition, child.LocalScale));
        Assert.Null(child.Get<LuaUIComponent>());
    }

    LuaTable NewTable()
    {
        mGame.Run("SomeCell = {}");
        return LuaMgr.Instance.GetTable("SomeCell")!;
    }
}
