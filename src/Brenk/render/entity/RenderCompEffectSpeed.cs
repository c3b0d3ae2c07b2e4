/*
 * Gathers the particles, animators and clip players of an effect once, when it is made, and then
 * sets them together. What is added to the effect later keeps its own speed.
 */
namespace Brenk;

/// <summary>Plays all that moves in an effect at one speed, whatever its template says.</summary>
public sealed class RenderCompEffectSpeed : RenderComp
{
    readonly List<ParticleSystem> mParticles;
    readonly List<Animator> mAnimators;
    readonly List<ClipPlayer> mPlayers;

    public RenderCompEffectSpeed(SceneObject effect)
    {
        mParticles = effect.GetAllInChildren<ParticleSystem>(inactive: true);
        mAnimators = effect.GetAllInChildren<Animator>(inactive: true);
        mPlayers = effect.GetAllInChildren<ClipPlayer>(inactive: true);
        // Speed is still 0 here, so this gets past the check in SetSpeed and reaches every part.
        SetSpeed(1);
    }

    public float Speed { get; private set; }

    public void SetSpeed(float speed)
    {
        if (speed == Speed)
            return;

        Speed = speed;
        foreach (var particles in mParticles)
            particles.Speed = speed;
        foreach (var animator in mAnimators)
            animator.Speed = speed;
        foreach (var player in mPlayers)
        {
            // Players without a default clip are passed over.
            if (player.Default is { } clip && player[clip.Name] is { } state)
                state.Speed = speed;
        }
    }

    public override void Clear() => SetSpeed(1);
}
