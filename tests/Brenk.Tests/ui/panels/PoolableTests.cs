/*
 * Takes signs from UIPoolableFactory, gives them back and takes them again, and reads from their
 * own notes what happened to them. A sign is handed out before its body is there, so tests wait
 * for IsCreated before they expect anything shown. Sign never empties Told, so the expected text
 * grows over its whole life, reuse included. Dispose ends each test by checking that nothing holds
 * the body any more.
 */
namespace Brenk.Tests;

/// <summary>Signs over a battle: taken, filled, given back, taken again.</summary>
[Collection(RunningGame.Collection)]
public sealed class PoolableTests : IDisposable
{
    const string Body = "UI/Common/Night.tmpl";

    readonly RunningGame mGame;

    public PoolableTests(RunningGame game)
    {
        mGame = game;
        mGame.Step();
    }

    public void Dispose()
    {
        // The factory goes first, since it gives the registered signs back to the pool that is
        // cleared next. A sign that still held the body would make the last assertion fail.
        UIPoolableFactory.Clear();
        GOMonoPoolMgr.Instance.Clear(nameof(Sign));
        mGame.Step();
        Assert.Null(GameMgr.Loader.Load(Body));
    }

    [Fact]
    public void TheBodyIsLoadedOnceAndShowsTheLatestRecord()
    {
        var sign = Get("a");
        sign.Set(new Words("b"));
        // Before the body is there nothing is told, and a record is only replaced. So "a" is never
        // shown and "b" is the first to reach OnRefresh.
        Assert.Equal("", sign.Told);
        mGame.RunUntil(() => sign.IsCreated);
        Assert.Equal("body reset b ", sign.Told);

        sign.Dispose();
        // Giving back twice must not put the sign into the pool twice. Otherwise "c" and "d" below
        // would both receive this same object.
        sign.Dispose();
        Assert.False(sign.Owner.Active);
        Assert.Same(sign, Get("c"));
        Assert.Equal("body reset b reset c ", sign.Told);
        Assert.NotSame(sign, Get("d"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GivenBackBeforeItsBodyCameItIsWholeWhenTakenAgain(bool isLate)
    {
        var sign = Get("a");
        sign.Dispose();
        // In the late case the body arrives while the sign lies in the pool, in the other only
        // after it is taken again. Both must end in the same text, without a trace of "a".
        if (isLate)
            mGame.RunUntil(() => sign.Told != "");
        Assert.Same(sign, Get("b"));
        mGame.RunUntil(() => sign.IsCreated);
        Assert.Equal("body reset b ", sign.Told);
    }

    [Fact]
    public void AClearedBattleGivesAllBackButThoseThatWereNotRegistered()
    {
        var (first, own, lost) = (Get("a"), UIPoolableFactory.Get<Sign, Words>(new Words("b"), isAddToDict: false), Get("c"));
        // Destroyed behind the factory's back while still registered, so Clear has to get past a
        // sign whose object is gone.
        lost.Owner.Destroy();
        mGame.RunUntil(() => own.IsCreated);
        UIPoolableFactory.Clear();
        Assert.Equal((false, true), (first.Owner.Active, own.Owner.Active));
        Assert.Same(first, Get("d"));
        // Clear passes over this one because of isAddToDict: false, so it is given back by hand.
        UIPoolableFactory.Dispose(own);
    }

    [Fact]
    public void ItMovesOnlyWhileItIsShown()
    {
        var sign = Get("a");
        mGame.RunUntil(() => sign.IsCreated);
        var frames = sign.Frames;
        mGame.Step(2);
        Assert.Equal(frames + 2, sign.Frames);
        sign.Dispose();
        mGame.Step(2);
        Assert.Equal(frames + 2, sign.Frames);
    }

    [Fact]
    public void OneWithoutABodyGivesItselfBack()
    {
        // The second round has to reuse the object of the first, which is why the pool holds 1 and
        // not 2 in the end.
        for (var i = 0; i < 2; i++)
        {
            var sign = UIPoolableFactory.Get<Bodyless, Words>(new Words("a"));
            mGame.RunUntil(() => sign.IsGivenBack, 30);
        }

        Assert.Equal(1, GOMonoPoolMgr.Instance.Pools.GetPoolCount(nameof(Bodyless)));
        // Dispose clears only the pool of Sign.
        GOMonoPoolMgr.Instance.Clear(nameof(Bodyless));
    }

    static Sign Get(string text) => UIPoolableFactory.Get<Sign, Words>(new Words(text));

    sealed record Words(string Text) : UIPoolableData;

    sealed class Sign : UIPoolableUpdateBase<Words>
    {
        public string Told { get; private set; } = "";
        public int Frames { get; private set; }

        protected override string MainAsset => Body;

        /// <summary>
        /// Finding "moon" shows that _goMain is already the loaded body when InitBody is called.
        /// </summary>
        protected override void InitBody() => Told += _goMain!.Find("moon") != null ? "body " : "nothing ";
        protected override void Reset() => Told += "reset ";
        protected override void OnRefresh() => Told += Data!.Text + " ";
        protected override void OnUpdateFrame() => Frames++;
    }

    sealed class Bodyless : UIPoolableBase<Words>
    {
        protected override string MainAsset => "UI/None.tmpl";
        protected override void InitBody() { }
        protected override void OnRefresh() { }
    }
}
