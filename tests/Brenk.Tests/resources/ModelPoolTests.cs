/*
 * Checks the pool that lends out models made from templates and takes them back for the next user.
 * A model goes from Load or LoadSync to its owner and returns by UnLoad, which hides it; the next
 * load resets it to its template. UtilClick.LoadModel counts the loads on their way and must
 * return to zero. The pool is shared by the tests, whereas the shelf is new for each of them.
 */
namespace Brenk.Tests;

public sealed class ModelPoolTests : IDisposable
{
    const string Pot = "Model/pot.tmpl";

    readonly Shelf mShelf = new Shelf().With(Pot, """{ "name": "pot", "children": [{ "name": "lid" }] }""");
    readonly ModelPoolMgr mPool = ModelPoolMgr.Instance;
    readonly List<SceneObject> mGot = [];

    public void Dispose()
    {
        // The pool outlives the test, so the capacity changed by one of them is set back to the
        // size that Shelf uses.
        mPool.SetCapacicy(Pot, 50);
        mShelf.Dispose();
    }

    [Fact]
    public void AModelThatCameBackIsHandedOutAgainAtOnce()
    {
        var pot = Get();
        Assert.Equal((Pot, "Scene/Entity/" + Pot), (pot.Name, pot.FullPath));
        // These changes are made only to see them undone when the model is handed out again.
        pot.SetLayers(5);
        pot.LocalScale = pot.Children[0].LocalPosition = new Vector3(2);
        pot.Children[0].Active = false;
        mPool.UnLoad(pot);
        Assert.False(pot.Active);

        mPool.LoadWithInitPos(Pot, new Vector3(1, 2, 3), ResourceRefType.Effect, (model, res) => mGot.Add(model));
        // There is no step in between: a waiting model is handed out within the call.
        Assert.Same(pot, mGot[^1]);
        Assert.Equal((true, new Vector3(1, 2, 3), ResourceRefType.Effect), (pot.Active, pot.Position, pot.Get<ResourceRef>()!.ResourceRefType));
        // One living model holds one count on its template, however often it was lent.
        Assert.Equal(1, GameMgr.Loader.Load(Pot)!.RetainCount);

        // It stands as its template does.
        var lid = pot.Children[0];
        Assert.Equal((Vector3.One, 0, true, Vector3.Zero, 0), (pot.LocalScale, pot.Layer, lid.Active, lid.LocalPosition, lid.Layer));

        pot.Destroy();
        mShelf.Step();
        // With its last model the template goes as well.
        Assert.Null(GameMgr.Loader.Load(Pot));
    }

    [Fact]
    public void WhatIsGivenBackTwiceWaitsOnceAndWhatDiedMeanwhileIsPassedOver()
    {
        var (first, second) = (Get(), Get());
        mPool.UnLoad(first);
        mPool.UnLoad(first);
        // The second return is reported and ignored; otherwise two owners could get the same
        // model.
        Assert.Contains("resource error", Assert.Single(mShelf.Errors));
        mPool.UnLoad(second);
        first.Destroy();
        mShelf.Step();

        // The first one died in the pool and is skipped. The pool is then empty, so the next call
        // has to make a new model.
        Assert.Same(second, mPool.LoadSync(Pot, ResourceRefType.UI));
        Assert.NotSame(first, mPool.LoadSync(Pot, ResourceRefType.UI));
    }

    /// <summary>In the frame in which it was told to go, before it was given back or after.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodyGetsOneThatIsAboutToGo(bool isGivenFirst)
    {
        var pot = Get();
        if (isGivenFirst)
            mPool.UnLoad(pot);
        // Until the next step the model still counts as alive, so the pool must notice that it is
        // marked.
        pot.Destroy();
        if (!isGivenFirst)
            mPool.UnLoad(pot);

        var next = Get();
        mShelf.Step();
        // Had the dying model been handed out, it would be gone after this step.
        Assert.True(next.IsAlive());
    }

    /// <summary>One that hides until its delay is over goes back before that. The next owner sees it.</summary>
    [Theory]
    [InlineData("""{ "type": "Delay", "delayTime": 0.1 }""")]
    [InlineData("""{ "type": "SfxDelay", "delayTime": 0.1 }""")]
    [InlineData("""{ "type": "MeshRenderer" }, { "type": "UvAnimator", "delayTime": 0.1 }""")]
    public void WhatWaitsInItsPoolDoesNotAppear(string late)
    {
        mShelf.With("Model/late.tmpl", $$"""{ "name": "late", "components": [{{late}}] }""");
        mPool.Load("Model/late.tmpl", ResourceRefType.Effect, (model, _) => mGot.Add(model));
        // Waits for one model that has come but is still hidden by its delay.
        mShelf.RunUntil(() => mGot is [{ Active: false }]);
        mPool.UnLoad(mGot[0]);
        // These frames outlast the delay, which must not show the model while it lies in the pool.
        mShelf.Step(30);
        Assert.False(mGot[0].Active);

        mPool.Load("Model/late.tmpl", ResourceRefType.Effect, (model, _) => mGot.Add(model));
        mShelf.Step(30);
        Assert.True(mGot[1].Active);
        mPool.Clear("Model/late.tmpl");
    }

    [Fact]
    public void AFullPoolThrowsModelsAway()
    {
        mPool.SetCapacicy(Pot, 1);
        SceneObject[] pots = [Get(), Get()];
        foreach (var pot in pots)
            mPool.UnLoad(pot);
        mShelf.Step();
        // The first one back takes the only place, the second is destroyed.
        Assert.Equal([true, false], pots.Select(pot => pot.IsAlive()));
    }

    [Fact]
    public void WhatIsMissingOrNoLongerWantedKeepsNobodyWaiting()
    {
        var isWanted = true;
        mPool.Load("Model/none.tmpl", ResourceRefType.Other, (model, _) => mGot.Add(model));
        // The last argument is asked when the template arrives, not at the call, so a change of
        // mind in between still counts.
        mPool.LoadWithInitPos(Pot, default, ResourceRefType.Other, (model, _) => mGot.Add(model), () => isWanted);
        Assert.Equal(2, UtilClick.LoadModel);
        isWanted = false;
        mShelf.RunUntil(() => UtilClick.LoadModel == 0);
        Assert.Empty(mGot);
        Assert.Equal(0, AssetMgr.Instance.Count);

        // While there is somebody to mend it, a path without an ending is refused.
        Settings.IsDebug = true;
        Assert.Throws<ArgumentException>(() => mPool.Load("Model/pot", ResourceRefType.Other, (model, _) => mGot.Add(model)));
        Settings.IsDebug = false;
        // The refused call threw without leaving a load counted as on its way.
        Assert.Equal(0, UtilClick.LoadModel);
    }

    [Fact]
    public void APoolIsFilledOneModelAFrame()
    {
        var timer = Gamer.Scene.AddComponent<CompTimer>();
        timer.Init(new ComGameNow());
        // The same source is returned for whatever name is required, so Require below merely runs
        // it.
        using var lua = new LuaState(_ => "calls = 0 function Done() calls = calls + 1 end function Calls() return calls end"u8.ToArray());
        lua.Require("done");

        mPool.InitWithTimer(Pot, 3, lua.Function("Done")!);
        for (var i = 0; i < 3; i++)
        {
            // Before the updates the loads begun are 0, 1 and 2: one is added per update, and Done
            // has not been called.
            Assert.Equal((i, 0), (UtilClick.LoadModel, lua.Function("Calls")!.Call<int>()));
            timer.OnUpdate(0.1f);
        }

        timer.OnUpdate(0.1f);
        Assert.Equal(1, lua.Function("Calls")!.Call<int>());
        mShelf.RunUntil(() => UtilClick.LoadModel == 0);
        Assert.Equal(3, mPool.Pools.GetObjectCount(Pot));
    }

    /// <summary>
    /// Waits for the list to grow rather than for a step, since a pooled model is already added
    /// within Load.
    /// </summary>
    SceneObject Get()
    {
        var count = mGot.Count;
        mPool.Load(Pot, ResourceRefType.Other, (model, _) => mGot.Add(model));
        mShelf.RunUntil(() => mGot.Count > count);
        return mGot[^1];
    }
}
