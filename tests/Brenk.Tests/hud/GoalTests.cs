/*
 * Checks the goal's model, the label with its lives and the reaction to each change. Each test
 * opens a NightWatch and waits for the label before it begins. SetLives changes the first goal and
 * refreshes its view, so most results can be read right away.
 */
namespace Brenk.Tests;

/// <summary>What the guests are after, and the lives over it.</summary>
[Collection(RunningGame.Collection)]
public sealed class GoalTests : IDisposable
{
    readonly RunningGame mGame;
    readonly NightWatch mNight;

    public GoalTests(RunningGame game)
    {
        (mGame, mNight) = (game, new NightWatch(game));
        mGame.RunUntil(() => Label != null);
    }

    public void Dispose() => mNight.Dispose();

    static AttributeEndPoint Goal => NightWatch.Proxy.Datas.EndPointsMgr.EndPointList[0];
    static SceneObject? Label => Scenes.Find("flaghp");
    static SceneObject? Jar => Scenes.Find("fbx_zhongdian");

    void SetLives(int lives)
    {
        Goal.SetHp(lives);
        // The view is told of the new number here; without this the checks that follow without a
        // step would look at the old one.
        Stage.Current.Refresh(Goal);
    }

    [Fact]
    public void EachChangeHasOneReaction()
    {
        SetLives(5);
        Assert.NotNull(Scenes.Find("911702"));
        // The effect of the first change must be gone, or the check after the drop to 3 could not
        // tell that this one brings none.
        mGame.RunUntil(() => Scenes.Find("911702") == null, 120);

        var whole = Look();
        SetLives(3);
        // Compares material instances: 5 and 9 lives share one, 3 lives have another.
        Assert.NotSame(whole, Look());
        Assert.Null(Scenes.Find("911702"));
        SetLives(9);
        Assert.Same(whole, Look());

        static Material? Look() => Jar!.Find("shuijing")!.GetInChildren<Renderer>(inactive: true)!.SharedMaterial;
    }

    [Fact]
    public void OneThatGetsLivesAgainIsThereAgain()
    {
        SetLives(0);
        mGame.Step(90);
        Assert.Equal((null, null), (Jar, Label));
        SetLives(4);
        mGame.Step();
        Assert.NotNull(Jar);
        Assert.NotNull(Label);
    }

    [Fact]
    public void TheLivesGoWithIt()
    {
        var (flag, label) = (UtilLua.SetFlag(new SceneObject("shelf"), 1, 10, 7)!, Label!);
        mGame.RunUntil(() => UtilGameObject.FindChild(Scenes.Find("shelf"), "fbx_zhongdian") != null);
        // The goal's own label hangs under the same parent, so it is left out to find that of the
        // shelf.
        var mine = Scenes.Find("flagText")!.Children.First(child => child != label && child.Active);
        var shelf = Scenes.Find("shelf")!;
        shelf.Position = new Vector3(3, 0, 2);
        mGame.Step();
        Assert.Equal(3, mine.Position.X, 0.01f);
        shelf.Active = false;
        // The label follows the shelf's visibility at once, without a step.
        Assert.False(mine.Active);
        shelf.Active = true;
        Assert.True(mine.Active);
        UtilLua.RemoveFlag(flag);
        shelf.Destroy();
    }
}
