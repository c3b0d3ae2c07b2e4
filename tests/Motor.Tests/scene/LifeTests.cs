/*
 * Checks when the engine calls a behaviour's callbacks and what is left of an object once
 * destroyed. Recorder notes each call in a static list, and its On actions let a test act from
 * inside a callback. Take returns the notes and empties the list, so a comparison covers what
 * happened since the last Take. Changes of Active or Enabled call back at once, while Destroy
 * waits for the next step.
 */
namespace Motor.Tests;

public sealed class LifeTests : IDisposable
{
    readonly Headless game = new();

    /// <summary>
    /// The list is static, so notes left by an earlier test are dropped first.
    /// </summary>
    public LifeTests() => Recorder.Take();

    public void Dispose() => game.Dispose();

    [Fact]
    public void CallbacksComeInOrder()
    {
        var top = new SceneObject("top") { Active = false };
        var child = new SceneObject("child", top);
        child.Add<Recorder>();
        top.Add<Recorder>();
        Assert.Equal("", Recorder.Take());

        top.Active = true;
        // The order follows the tree from the top, not the order of adding, and both are created
        // before either is enabled.
        Assert.Equal("top create, child create, top enable, child enable", Recorder.Take());

        game.Step();
        Assert.Equal("top start, child start, top update, child update, top late, child late", Recorder.Take());

        child.Active = false;
        top.Get<Recorder>()!.Enabled = false;
        child.Active = true;
        // Switching back on brings enable but no second create.
        Assert.Equal("child disable, top disable, child enable", Recorder.Take());

        var recorder = child.Get<Recorder>();
        top.Destroy();
        top.Destroy();
        Assert.True(child.IsAlive());
        game.Step();
        // top was already off, so it gets no update and no second disable, and the repeated
        // Destroy adds nothing. child still has its full last frame.
        Assert.Equal("child update, child late, child disable, top destroy, child destroy", Recorder.Take());
        Assert.False(top.IsAlive() || child.IsAlive() || recorder.IsAlive());
    }

    [Fact]
    public void WhoeverIsMadeWithinUpdateStartsInTheSameFrame()
    {
        var maker = new SceneObject("maker").Add<Recorder>();
        maker.On["update"] = () =>
        {
            // Cleared so that the next update makes no second object.
            maker.On.Clear();
            new SceneObject("new").Add<Recorder>();
        };

        game.Step();
        // new starts and gets its late call in this frame, but its first update comes in the next.
        Assert.Equal("maker create, maker enable, maker start, maker update, new create, new enable, new start, maker late, new late", Recorder.Take());
        game.Step();
        Assert.Equal("maker update, new update, maker late, new late", Recorder.Take());
    }

    [Fact]
    public void WhatNeverWasActiveEndsSilently()
    {
        var o = new SceneObject("o") { Active = false };
        o.Add<Recorder>();

        o.Destroy();
        game.Step();

        // Create was not called, so no destroy follows either.
        Assert.Equal("", Recorder.Take());
        Assert.False(o.IsAlive());
    }

    [Fact]
    public void CallbacksMaySwitchMoveAndDestroy()
    {
        var top = new SceneObject("top") { Active = false };
        var shy = new SceneObject("shy", top).Add<Recorder>();
        var mover = new SceneObject("mover", top).Add<Recorder>();
        var last = new SceneObject("last", top).Add<Recorder>();
        shy.On["create"] = () => shy.Owner.Active = false;
        mover.On["create"] = () => mover.Owner.SetParent(null, keepWorld: true);
        mover.On["enable"] = () => last.Owner.Destroy();

        top.Active = true;
        // shy switched itself off before the enabling, so it gets none. last is still enabled
        // because its destruction waits for the step.
        Assert.Equal("shy create, mover create, mover parent, last create, mover enable, last enable", Recorder.Take());
        Assert.Equal("mover", mover.Owner.FullPath);

        game.Step();
        Assert.False(last.IsAlive());
        Assert.True(shy.IsAlive());
    }

    [Fact]
    public void WhoSwitchesItselfBackOnGoesOnButNotAfterItsEnd()
    {
        var stubborn = new SceneObject("stubborn").Add<Recorder>();
        var clinging = new SceneObject("clinging").Add<Recorder>();
        stubborn.On["disable"] = () => stubborn.Owner.Active = true;
        clinging.On["disable"] = () => clinging.Enabled = true;
        var house = new SceneObject("house");
        var ghost = new SceneObject("ghost", house).Add<Recorder>();
        ghost.On["destroy"] = () =>
        {
            house.Active = false;
            house.Active = true;
            ghost.Owner.SetParent(null, keepWorld: true);
        };

        stubborn.Owner.Active = false;
        clinging.Destroy();
        ghost.Owner.Destroy();
        // This step ends clinging and ghost; its notes are dropped so that the second step shows
        // only who goes on.
        game.Step();
        Recorder.Take();
        game.Step();

        Assert.Equal("stubborn update, stubborn late", Recorder.Take());
    }

    [Fact]
    public void AnExceptionEndsOnlyItsOwnCall()
    {
        var parent = new SceneObject("parent");
        var bad = new SceneObject("bad", parent).Add<Recorder>();
        var good = new SceneObject("good", parent).Add<Recorder>();
        bad.On["update"] = () => throw new InvalidOperationException("on purpose");
        Recorder.Take();

        game.Step();

        // Recorder writes its note before the action throws, so bad update is listed; good's
        // update and bad's own late call still run.
        Assert.Equal("bad start, good start, bad update, good update, bad late, good late", Recorder.Take());
        var entry = Assert.Single(game.Log);
        Assert.Contains("parent/bad", entry.Text);
        Assert.Equal("on purpose", entry.Cause!.Message);
        Assert.True(good.IsActive);
    }

    [Fact]
    public void TheDeadKeepTheirLastValues()
    {
        var parent = new SceneObject("parent") { LocalPosition = new Vector3(1, 2, 3) };
        var o = new SceneObject("o", parent) { LocalPosition = new Vector3(1, 0, 0) };
        var component = o.Add<Recorder>();
        var child = new SceneObject("child", o);
        o.Destroy();
        game.Step();

        // Changes after the end must have no effect: o stays at (1, 2, 3) + (1, 0, 0) = (2, 2, 3),
        // even as its former parent moves.
        parent.LocalPosition = default;
        o.LocalPosition = default;
        o.DetachChildren();

        Assert.Equal(new Vector3(2, 2, 3), o.Position);
        Assert.Equal(new Vector3(1, 0, 0), o.LocalPosition);
        Assert.Empty(parent.Children);
        Assert.Same(o, child.Parent);
        Assert.Throws<InvalidOperationException>(() => o.Add<Recorder>());
        Assert.Throws<InvalidOperationException>(() => new SceneObject("late", o));
        Assert.Throws<InvalidOperationException>(() => component.StartRoutine(Enumerable.Empty<Wait?>().GetEnumerator()));
    }
}
