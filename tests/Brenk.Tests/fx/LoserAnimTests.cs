/*
 * Starts the sequence from Lua, as the scripts do, and counts its end callbacks in the global
 * variable ends. Play sets that counter to zero and defines the function that Ends calls, so it
 * has to come before any look at Ends. Meanwhile the tests follow the energy of the towers.
 */
namespace Brenk.Tests;

/// <summary>The sequence after a lost battle. The scripts wait for its end, so that always has to come, once.</summary>
[Collection(RunningGame.Collection)]
public class LoserAnimTests(RunningGame game)
{
    const int Trick = 10019;

    int Ends => Host.Scripts!.Function("LoserEnds")!.Call<int>();

    void Play()
    {
        game.Run("ends = 0 function LoserEnds() return ends end Brenk.UtilLua.PlayLoserAnim(function() ends = ends + 1 end)");
    }

    [Fact]
    public void EveryTowerGetsItsTrick()
    {
        using var field = new Field();
        var (near, far, plain) = (field.Tower(12, 0, Trick), field.Tower(-12, 0, Trick), field.Tower(0, 4));
        game.Step();
        Field.Battle.EndBattle();
        Play();
        game.RunUntil(() => near.CurEnergy == 100);
        // The towers fill at different times: one is full while the other is still on its way, and
        // the end may not be told before both are.
        Assert.Equal((0, true), (Ends, far.CurEnergy < 100));
        game.RunUntil(() => Ends > 0);
        Assert.Equal((1, 100, 0), (Ends, far.CurEnergy, plain.CurEnergy));
    }

    [Fact]
    public void WithoutTowersItEndsAtOnce()
    {
        using var field = new Field();
        Play();
        // No frame has passed, so the callback has to come from within Play itself.
        Assert.Equal(1, Ends);
    }

    [Fact]
    public void ItEndsAlsoWhenALightIsLost()
    {
        const string path = "Battle/Pendant/LoserAnim/loser_anim_effect.tmpl";
        ModelPoolMgr.Instance.Clear(path);      // a new one is easily found
        using var field = new Field();
        field.Tower(0, 4, Trick);
        Play();
        SceneObject? light = null;
        game.RunUntil(() => (light = SceneRoot.Instance.GetRoot(RootTag.Entity).Children.FirstOrDefault(item => item.Active && item.Name == path)) != null);
        light!.Destroy();
        game.RunUntil(() => Ends > 0);
    }

    [Fact]
    public void CutShortItEndsOnceAndLeavesNothing()
    {
        using var field = new Field();
        var tower = field.Tower(0, 4, Trick);
        Play();
        game.Step(30);
        // Both runs raise the same counter, which starts again from zero here, so only one end may
        // be told for the two together.
        Play();
        game.Step(60);
        LoserAnimMgr.Instance.Clear();
        Assert.Equal(1, Ends);
        // Time enough for something left behind to show itself, as a second end or as energy for
        // the tower.
        game.Step(240);
        Assert.Equal((1, 0), (Ends, tower.CurEnergy));
    }
}
