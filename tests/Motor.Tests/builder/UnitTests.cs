/*
 * Builds the models from the repository's content into a test folder, runs a headless game on them
 * and checks that a broken-off animation leaves nothing out of place.
 */
using Builder;

namespace Motor.Tests;

public sealed class UnitTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game;

    public UnitTests()
    {
        Models.Build(Path.Combine(Repository.Folder, "content"), folder.Place);
        game = new Headless(new EngineOptions(folder.Place));
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void AHitInTheMiddleOfAThrowPutsTheLidBack()
    {
        var pot = ((SceneObject)Assets.Find("Battle/Constellation/1001.tmpl")!).Clone();
        var animator = pot.GetInChildren<Animator>(inactive: false)!;
        var lid = animator.Owner.Find("body/lid")!;
        var rest = lid.LocalPosition;

        animator.Play("attack_01");
        // The lid must have risen by more than 0.5 before the hit; otherwise its place at rest
        // would prove nothing.
        game.RunUntil(() => lid.LocalPosition.Y > rest.Y + 0.5f, frames: 30);
        animator.Play("hurt");
        game.Step(2);

        Assert.Equal(rest, lid.LocalPosition);
    }
}
