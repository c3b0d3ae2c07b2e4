/*
 * Checks the clock, the news about the window and the end of the engine. Each test makes a
 * Headless, steps it and lets it go, and the end itself is checked after the using block. Listener
 * writes down what the engine tells a behaviour, and its list stays readable after its object is
 * destroyed.
 */
namespace Motor.Tests;

public class EngineTests
{
    [Fact]
    public void TimeMovesOnlyWithTheSteps()
    {
        using var game = new Headless();
        var noon = Clock.Utc;

        Engine.Step(0.25f);
        Assert.Equal((0.25f, 12), (Clock.Game, Clock.FixedSteps));
        Clock.Scale = 2;
        Engine.Step(0.25f);
        // The scale doubles Delta and what is added to Game, but not Real. The fixed steps go with
        // Real: 12 after a quarter of a second and 25 after a half, although the game has reached
        // 0.75.
        Assert.Equal((0.5f, 0.75f, 0.5f, 25), (Clock.Delta, Clock.Game, Clock.Real, Clock.FixedSteps));
        Clock.TargetRate = 50;
        game.Step();
        Assert.Equal((0.04f, 3), (Clock.Delta, Clock.Frame));
        // Two steps of 0.25 and one of a fiftieth make 0.52; the scale has no part in it.
        Assert.Equal(0.52, (Clock.Utc - noon).TotalSeconds, 1e-6);

        Clock.Scale = float.PositiveInfinity;
        Assert.Equal(100, Clock.Scale);
        Clock.Scale = float.NaN;
        Assert.Equal(0, Clock.Scale);
    }

    [Fact]
    public void TheWindowIsFollowed()
    {
        using var game = new Headless();
        var heard = new SceneObject("heard").Add<Listener>().Heard;

        game.Step();
        game.IsHidden = true;
        game.HasFocus = false;
        game.Step(2);
        game.IsHidden = false;
        game.Step();

        // Two steps while hidden tell it only once, so it is changes that are told and not states.
        Assert.Equal(["paused True", "focused False", "paused False"], heard);
    }

    /// <summary>Also by those rounds that hardly ever run, such as that of the focus.</summary>
    [Fact]
    public void WhoHasLeftIsForgotten()
    {
        using var game = new Headless();
        var left = Enumerable.Range(0, 100).Select(_ => ComeAndGo()).ToList();
        GC.Collect();
        Assert.InRange(left.Count(listener => listener.IsAlive), 0, 20);

        // A method of its own, so that no local variable of the test keeps a listener alive. The
        // step after Destroy lets the engine finish the removal.
        WeakReference ComeAndGo()
        {
            var owner = new SceneObject("guest");
            var listener = new WeakReference(owner.Add<Listener>());
            owner.Destroy();
            game.Step();
            return listener;
        }
    }

    [Fact]
    public void AStoppedEngineLeavesNothingBehind()
    {
        List<string> heard;
        SceneObject left;
        using (new Headless(new(Layers: ["A", "B"])))
        {
            left = new SceneObject("left");
            heard = left.Add<Listener>().Heard;
            Clock.Scale = 3;
            Assert.Equal((1, -1, 2), (Layers.Number("B"), Layers.Number("C"), Layers.Mask("B", "C")));
            Engine.Restart(100);
            Assert.True(Engine.IsQuitting);
        }

        Assert.Equal(["quit", "destroyed"], heard);
        Assert.False(left.IsAlive() || Engine.IsQuitting);
        // The wish to restart outlives the engine and is handed out once; the second call finds
        // nothing.
        Assert.Equal((100, null), (Engine.TakeRestart(), Engine.TakeRestart()));
        Assert.Equal((0, 1, -1), (Clock.Frame, Clock.Scale, Layers.Number("B")));
        Assert.Null(Scenes.Find("left"));
    }

    [Fact]
    public void AnEndIsAnEndEvenIfWhoLeavesMakesSomebodyNew()
    {
        using (new Headless())
            new SceneObject("phoenix").Add<Phoenix>();

        Assert.Null(Scenes.Find("phoenix"));
    }

    sealed class Phoenix : Behaviour
    {
        /// <summary>
        /// Each one destroyed makes another, so an end that waited until nobody was left would
        /// never come.
        /// </summary>
        protected override void OnDestroy() => new SceneObject("phoenix").Add<Phoenix>();
    }

    sealed class Listener : Behaviour
    {
        public List<string> Heard { get; } = [];

        protected override void OnPause(bool paused) => Heard.Add($"paused {paused}");
        protected override void OnFocus(bool focused) => Heard.Add($"focused {focused}");
        protected override void OnQuit() => Heard.Add("quit");
        protected override void OnDestroy() => Heard.Add("destroyed");
    }
}
