/*
 * Plays a model's clips through one ClipPlayer, which Bind looks up, and tells the base class
 * their length and state.
 */
namespace Brenk;

/// <summary>For simple models, which only have clips.</summary>
public sealed class RenderComAnimation : RenderComAnimateBase
{
    ClipPlayer? mPlayer;

    public RenderComAnimation(SceneObject model) => Bind(model);

    protected override void Bind(SceneObject model) => mPlayer = model.GetInChildren<ClipPlayer>(inactive: true);
    public override float GetLength(string name) => mPlayer?[name]?.Clip.Length ?? 1;
    public override bool IsShown => mPlayer.IsAlive() && mPlayer.Owner.ActiveInHierarchy;
    protected override bool IsPlaying(string name) => mPlayer?[name] is { IsPlaying: true };

    protected override void Begin(string name)
    {
        mPlayer?.Stop();
        mPlayer?.Play(name);
    }

    public override void Stop() => mPlayer?.Stop();

    protected override void Apply(float speed)
    {
        // Speed belongs to the state of a single clip here, so only that of Current is set, and
        // nothing happens if the player has no such clip.
        if (mPlayer.OrNull()?[Current] is { } state)
            state.Speed = speed;
    }
}
