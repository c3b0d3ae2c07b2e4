/*
 * Checks that animation clips and controllers read from JSON files drive scene nodes and component
 * fields, and that faulty entries are logged and skipped. The constructor starts a headless game
 * on a temporary folder holding both files, and each test fetches the controller through Assets
 * and gives it to an Animator. Frames last 0.1 s, and the state "hop" runs at half speed, so
 * twenty frames make one pass of its clip.
 */
namespace Motor.Tests;

public sealed class ClipFileTests : IDisposable
{
    /// <summary>
    /// Some entries are wrong on purpose, and the last test lists them: a missing clip, a turn with
    /// too few numbers, the gears track, an event and a key that is no number. The path "" means
    /// the animator's own object, "lid" its child.
    /// </summary>
    readonly TestFolder folder = new TestFolder()
        .With("hop.anim", """
            { "length": 1, "tracks": {
                "lid": { "at.y": [[0, 0], [1, 4]], "active": [[0, true], [0.5, false]], "turn.q": [[0, 0]] },
                "": { "Image.fillAmount": [[0, 0], [1, 1]], "Image.color.w": [[0, 1], [1, 0]], "Gadget.mode": [[0, "Loop"], [0.5, "Once"]], "Gadget.gears": [[0, 1]] } },
              "events": [ { "call": "Hear" } ] }
            """)
        .With("hop.controller", """
            { "default": "rest",
              "states": { "rest": { "clip": "rest.anim" }, "hop": { "clip": "hop.anim", "speed": 0.5, "next": "again" }, "again": { "clip": "hop.anim" } },
              "ints": { "Mood": { "1": "hop", "some": "hop" } } }
            """);
    readonly Headless game;

    public ClipFileTests()
    {
        // The tracks name Gadget in text only, so its assembly is handed over for the type to be
        // found.
        game = new Headless(new(folder.Place, Components: [typeof(Gadget).Assembly]));
        Clock.TargetRate = 10;
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void StatesMoveNodesAndFields()
    {
        var pot = new SceneObject("pot");
        var lid = new SceneObject("lid", pot);
        var (image, gadget) = (pot.Add<Image>(), pot.Add<Gadget>());
        var animator = pot.Add(new Animator { States = (AnimatorStates)Assets.Find("hop.controller")! });
        animator.SetInt(TextHash.Of("Mood"), 1);

        game.Step(8);
        // Eight frames at half speed reach 0.4 in the clip. The curve is flat at both keys, so it
        // gives 3 * 0.4² - 2 * 0.4³ = 0.352, and the fading alpha is the rest of 1.
        Assert.Equal(("hop", 0.352f, 0.648f), (animator.State, MathF.Round(image.FillAmount, 3), MathF.Round(image.Color.A, 3)));
        Assert.Equal((WrapMode.Loop, true), (gadget.Mode, lid.Active));
        Assert.InRange(lid.LocalPosition.Y, 1, 2);
        game.Step(4);
        // Now the clip is at 0.6. Values that can't be blended hold until their next key, so both
        // have switched at 0.5.
        Assert.Equal((WrapMode.Once, false), (gadget.Mode, lid.Active));
        game.Step(9);
        Assert.Equal("again", animator.State);

        // The frames before have done whatever is needed only once, so a playing animator must not
        // allocate here at all. The count is that of this thread, so tests on others don't disturb
        // it.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        game.Step(9);
        Assert.Equal(allocated, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void PartsOfAScreenMoveOnTheirAnchors()
    {
        var panel = new SceneObject("panel");
        var area = panel.Add(new UIRect { SizeDelta = new Vector2(200) });
        var lid = new SceneObject("lid", panel).Add(new UIRect { AnchorMin = Vector2.One, AnchorMax = Vector2.One, AnchoredPosition = new Vector2(-30, 0) });
        panel.Add(new Animator { States = (AnimatorStates)Assets.Find("hop.controller")! }).Play("hop");

        game.Step(2);
        // The lid is anchored to the upper right corner, which this moves by 200 each way. The
        // clip sets the offset from the anchor, so y still ends at 4, and x, which has no track,
        // stays at -30.
        area.SizeDelta = new Vector2(600);
        game.Step(18);
        Assert.Equal(new Vector2(-30, 4), lid.AnchoredPosition);
    }

    [Fact]
    public void WhatIsWrongIsNamedAndLeftOut()
    {
        Assert.NotNull(Assets.Find("hop.controller"));

        string[] places = ["hop.controller: states.rest", "hop.anim: tracks.\"lid\".turn.q", "hop.anim: tracks.\"\".Gadget.gears", "hop.anim: events", "hop.controller: ints.Mood.some"];
        // Only the file and the place of each entry are compared, not the reason. Two states use
        // hop.anim, yet its faults are logged once.
        Assert.Equal(places, game.Log.Select(entry => string.Join(": ", entry.Text.Split(": ")[..2])));
    }
}
