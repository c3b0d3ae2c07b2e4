/*
 * Checks how ClipPlayer and Animator pose a child node, blend clips and call events on components.
 * The constructor gives the object "unit" a player with three clips, and Animator tests add an
 * animator beside it that uses the same clips. At ten frames a second the linear clips make
 * heights easy to follow: "hop" lifts the lid from 1 by 1 per frame. Ears writes down which events
 * arrived, in their order.
 */
namespace Motor.Tests;

public sealed class ClipTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the game is up before the scene objects below
    /// are made.
    /// </summary>
    readonly Headless game = new();
    readonly SceneObject unit = new("unit");
    readonly SceneObject lid;
    readonly ClipPlayer player = new();

    public ClipTests()
    {
        Clock.TargetRate = 10;
        // The height of 1 is set before the player is added, and it is the rest to which the lid
        // returns when a clip has no track for it.
        lid = new SceneObject("lid", unit) { LocalPosition = new Vector3(0, 1, 0) };
        // The first clip added is also the state in which an Animator begins, so the order of
        // these lines matters to the tests.
        player.Add(Rising("stand", WrapMode.Loop, 1));
        player.Add(Rising("hop", WrapMode.Once, 10));
        player.Add(new Clip("rest", 0.5f, WrapMode.Once));
        unit.Add(player);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void APlayerRestsUntilItIsTold()
    {
        game.Step(2);
        Assert.Equal(1, lid.LocalPosition.Y);
        Assert.False(player.Play("fly"));
        Assert.True(player.Play("hop"));

        game.Step(5);
        Assert.Equal(6, lid.LocalPosition.Y, 0.001f);
        // Eleven frames pass the end at 1 s. A clip that plays once stops there and leaves its
        // last pose standing.
        game.Step(6);
        Assert.Equal(11, lid.LocalPosition.Y, 0.001f);
        Assert.False(player.IsPlaying);

        // "rest" has no tracks, so the lid falls from 11 back to its rest of 1 instead of keeping
        // the last pose.
        player.Play("rest");
        game.Step();
        Assert.Equal(1, lid.LocalPosition.Y);
    }

    [Fact]
    public void ATemplateNeedsNoMoreThanADefaultClip()
    {
        var pot = new SceneObject("pot");
        var steam = new SceneObject("lid", pot);
        // Nobody calls Play: the default clip starts by itself and is at its middle after five
        // frames, 1 + 5 = 6.
        pot.Add(new ClipPlayer { Default = Rising("steam", WrapMode.Once, 10) });
        game.Step(5);
        Assert.Equal(6, steam.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void AClonesRestIsThatOfItsOriginal()
    {
        player.Play("hop");
        game.Step(5);
        // The copies are taken in mid-hop, with the lid at 6. Their rest must still be 1, even for
        // a copy of a copy, and must not be read anew from the pose they are made in.
        var clone = unit.Clone().Clone();
        Assert.Equal(6, clone.Find("lid")!.LocalPosition.Y, 0.001f);

        clone.Get<ClipPlayer>()!.Play("rest");
        game.Step();
        Assert.Equal(1, clone.Find("lid")!.LocalPosition.Y);
    }

    [Fact]
    public void ClipsFadeIntoEachOther()
    {
        // With a speed of 0 both clips stand still, "stand" at height 1 and "hop" at 6, so only
        // the weights of the fade change the height.
        player["stand"]!.Speed = 0;
        player.Play("stand");
        player["hop"]!.Speed = 0;
        player["hop"]!.At = 0.5f;
        game.Step();

        player.CrossFade("hop", 0.4f);
        game.Step(2);
        // Two frames are half of the 0.4 s: (1 + 6) / 2 = 3.5. Three more complete the fade.
        Assert.Equal(3.5f, lid.LocalPosition.Y, 0.001f);
        game.Step(3);
        Assert.Equal(6, lid.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void AnAnimatorBeginsAnewWheneverItsObjectDoes()
    {
        var entered = "";
        var animator = new Animator();
        animator.Entered += state => entered += state + " ";
        unit.Add(animator);
        Assert.Null(animator.State);

        // The looping clip lasts 1 s, so 1.3 s show as 0.3.
        game.Step(13);
        Assert.Equal(("stand", 0.3f), (animator.State, MathF.Round(animator.At, 3)));
        animator.Play("hop", at: 0.5f);
        game.Step();
        Assert.Equal(7, lid.LocalPosition.Y, 0.001f);

        animator.Enabled = false;
        game.Step(3);
        // Disabling only halts the animator: it goes on from 0.6, and one frame later the lid is
        // at 1 + 7 = 8.
        animator.Enabled = true;
        game.Step();
        Assert.Equal(8, lid.LocalPosition.Y, 0.001f);

        unit.Active = false;
        // A Play on an inactive object is lost. Once active again the animator begins with its
        // first state, so no second "hop" is noted.
        animator.Play("hop");
        unit.Active = true;
        game.Step();
        Assert.Equal(("stand", "stand hop stand "), (animator.State, entered));

        animator.Frozen = true;
        game.Step(5);
        Assert.Equal(0.1f, animator.At, 0.001f);
    }

    [Fact]
    public void AnAnimatorCanShowAStateAndStayThere()
    {
        var animator = unit.Add<Animator>();
        animator.Play("hop", at: 0.5f);
        // Sample puts the pose in place without waiting for a frame. The animator is off before
        // the next step, so nothing else could have moved the lid.
        animator.Sample();
        animator.Enabled = false;
        game.Step(3);
        Assert.Equal(6, lid.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void EventsCallTheObjectsComponents()
    {
        var ears = unit.Add<Ears>();
        var clip = new Clip("call", 0.5f, WrapMode.Loop);
        clip.AddEvent(0, "OnStart", null);
        clip.AddEvent(0.2f, "OnPuff", 2);
        player.Add(clip);
        player.Play("call");

        // The event at 0 is called in the first frame, not skipped as already past. The clip
        // begins again at 0.5, so eight frames hold both events twice.
        game.Step(8);
        Assert.Equal("start puff2 start puff2 ", ears.Heard);
    }

    /// <summary>One that its clip has hidden hears all that the clip still has to say, also when it is shown again by that.</summary>
    [Theory]
    [InlineData(false, "start ")]
    [InlineData(true, "start puff2 ")]
    public void WhomAnEventSwitchesOffHearsNoMore(bool isHidden, string heard)
    {
        var ears = unit.Add<Ears>();
        // In the first case OnStart itself hides the object, and the second event at 0.2 is
        // dropped. In the other the clip's track hides it at 0.2, OnStart is called all the same
        // and shows it again, and so OnPuff follows.
        ears.WhenStarted = () => unit.Active = isHidden;
        var clip = new Clip("call", 0.5f, WrapMode.Once);
        clip.Fields.Add(new StepTrack("", "", FieldTrack.Active, [(0, true), (0.2f, !isHidden)]));
        clip.AddEvent(0.2f, "OnStart", null);
        clip.AddEvent(0.2f, "OnPuff", 2);
        player.Add(clip);
        player.Play("call");

        game.Step(5);
        Assert.Equal(heard, ears.Heard);
    }

    [Fact]
    public void AnEndIsCalledOnceAndMayBeANewBeginning()
    {
        var ears = unit.Add<Ears>();
        var clip = new Clip("call", 0.3f, WrapMode.Once);
        clip.AddEvent(0.3f, "OnFail", null);
        clip.AddEvent(0.3f, "OnStart", null);
        player.Add(clip);
        var animator = unit.Add<Animator>();
        animator.Play("call");
        // OnFail throws at the same moment at which OnStart is due. The error is logged with the
        // object's name, and the next event is still called.
        game.Step(9);
        Assert.Equal("start ", ears.Heard);
        Assert.Contains("unit", Assert.Single(game.Log).Text);

        ears.WhenStarted = () =>
        {
            // Cleared before the new Play, otherwise each end would begin the clip once more. So
            // this round adds two calls to the one heard above.
            ears.WhenStarted = null;
            animator.Play("call");
        };
        animator.Play("call");
        game.Step(9);
        Assert.Equal("start start start ", ears.Heard);
    }

    [Fact]
    public void BackwardsAClipEndsAtItsBeginning()
    {
        var hop = player["hop"]!;
        (hop.Speed, hop.At) = (-1, 1);
        // Play keeps the time set before, so the clip runs from 1 down to 0. Five frames bring it
        // to 0.5, and eleven pass the beginning, which is its end here.
        player.Play("hop");

        game.Step(5);
        Assert.Equal(6, lid.LocalPosition.Y, 0.001f);
        game.Step(6);
        Assert.Equal((1, false), (lid.LocalPosition.Y, player.IsPlaying));
    }

    [Fact]
    public void AClipThatFadesOutIsSilent()
    {
        var ears = unit.Add<Ears>();
        ears.WhenStarted = () => unit.Active = false;
        var clip = new Clip("call", 0.5f, WrapMode.Loop);
        clip.AddEvent(0.4f, "OnStart", null);
        player.Add(clip);
        player.Play("call");
        game.Step(2);

        // The clip is at 0.2 now and would reach its event at 0.4 during the fade of 1 s. If the
        // event were called, it would switch the unit off.
        player.CrossFade("stand", 1);
        game.Step(5);

        Assert.True(unit.Active);
    }

    static Clip Rising(string name, WrapMode wrap, float height)
    {
        var clip = new Clip(name, 1, wrap);
        // The places are absolute and start at the lid's rest height, so half of a clip with
        // height 10 gives 1 + 5 = 6.
        clip.AddPlaces("lid", [0, 1], [new Vector3(0, 1, 0), new Vector3(0, 1 + height, 0)]);
        return clip;
    }

    /// <summary>
    /// Clips call these methods by the names given to AddEvent as text, so renaming one breaks
    /// tests without an error from the compiler.
    /// </summary>
    public sealed class Ears : Behaviour
    {
        public string Heard { get; private set; } = "";
        public Action? WhenStarted { get; set; }

        public void OnStart()
        {
            Heard += "start ";
            WhenStarted?.Invoke();
        }

        public void OnFail() => throw new InvalidOperationException("no");

        public void OnPuff(int size) => Heard += $"puff{size} ";
    }
}
