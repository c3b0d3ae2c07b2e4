namespace Brenk;

/// <summary>Plays all that moves in an effect faster or slower.</summary>
public sealed class RenderCompEffectSpeed(SceneObject effect) : RenderComp
{
    readonly List<ParticleSystem> mParticles = effect.GetAllInChildren<ParticleSystem>(inactive: true);
    readonly List<Animator> mAnimators = effect.GetAllInChildren<Animator>(inactive: true);
    readonly List<ClipPlayer> mPlayers = effect.GetAllInChildren<ClipPlayer>(inactive: true);

    public float Speed { get; private set; } = 1;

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
            if (player.Default is { } clip && player[clip.Name] is { } state)
                state.Speed = speed;
        }
    }

    public override void Clear() => SetSpeed(1);
}
