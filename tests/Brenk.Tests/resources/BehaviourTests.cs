/*
 * Runs component life cycles on a headless engine: the hooks for making and destroying, the
 * one-instance rule of singletons, and the frame updates that a timer hands out. The tests move
 * time by hand, with mShelf.Step for the engine and mTimer.OnUpdate for the updates that Counter
 * counts. mShelf has to stay declared above mTimer, because its constructor builds the engine and
 * replaces the scene root that the timer is then added to.
 */
namespace Brenk.Tests;

public sealed class BehaviourTests : IDisposable
{
    readonly Shelf mShelf = new();
    readonly CompTimer mTimer = Gamer.Scene.AddComponent<CompTimer>();

    public BehaviourTests() => mTimer.Init(new ComGameNow());

    public void Dispose() => mShelf.Dispose();

    [Fact]
    public void OnlyAStartedGameTidiesUp()
    {
        var told = new List<string>();
        foreach (var isStarted in new[] { false, true })
        {
            Settings.IsStarter = isStarted;
            // Destroy only marks the object and the Step below carries it out, so IsStarter must
            // keep its value until then. The first round tells "made", the second "made" and
            // "gone".
            new SceneObject("a").Add(new Teller { Told = told }).Owner.Destroy();
            mShelf.Step();
        }

        Assert.Equal(["made", "made", "gone"], told);
    }

    [Fact]
    public void ThereIsOnlyOneAndANewOneWhenThatIsGone()
    {
        SingletonMonoUtil.Add = type => new SceneObject(type.Name).Add((Component)Activator.CreateInstance(type)!);
        var first = Only.Instance;
        var second = new SceneObject("second").Add<Only>();
        mShelf.Step();
        // Only the surplus component is destroyed; the object it was added to lives on.
        Assert.Equal((first, true, true), (Only.Instance, second.IsDestroyed, second.Owner.IsAlive()));
        Assert.Equal(["Cannot have two instances of a SingletonMonoBehaviour : Brenk.Tests.BehaviourTests+Only."], mShelf.Errors);

        first.Owner.Destroy();
        mShelf.Step();
        Assert.False(Only.Exists);
        Assert.NotSame(first, Only.Instance);
    }

    [Fact]
    public void FramesReachNobodyWhoIsSwitchedOffOrGone()
    {
        var (first, second) = (new SceneObject("a").Add<Counter>(), new SceneObject("b").Add<Counter>());
        // The first counter switches the second off in the middle of an update, and the second
        // must miss that same update.
        first.Then = () => second.Enabled = false;
        mTimer.OnUpdate(0.1f);
        Assert.Equal((1, 0), (first.Frames, second.Frames));

        Settings.IsStarter = false;     // as while the game starts
        second.Enabled = true;
        // With IsStarter off DestroyMono is not called, yet the dead counter must still drop out
        // of the timer: its count stays at 1.
        first.Owner.Destroy();
        mShelf.Step();
        mTimer.OnUpdate(0.1f);
        Assert.Equal((1, 1), (first.Frames, second.Frames));
    }

    sealed class Teller : SBehaviour
    {
        public required List<string> Told { get; init; }

        protected override void InitMono() => Told.Add("made");
        protected override void DestroyMono() => Told.Add("gone");
    }

    sealed class Only : SingletonMonoBehaviour<Only>;

    sealed class Counter : SBehaviourForUpdate
    {
        public int Frames { get; private set; }
        public Action? Then { get; set; }

        protected override void OnFrame()
        {
            Frames++;
            Then?.Invoke();
        }

        protected override void InitMono() { }
        protected override void DestroyMono() { }
    }
}
