/*
 * Holds what moves below a node by pausing particles and disabling movers. It remembers only those
 * that were running, so GoOn does not start what was off before.
 */
namespace Brenk;

/// <summary>Lets clips and particles below a node stand still, and go on as if nothing had been. Their speeds stay as they are.</summary>
public sealed class Standstill(SceneObject node) : RenderComp
{
    static readonly List<Component> All = [];       // reused

    readonly List<Component> mHeld = [];
    readonly List<ParticleSystem> mParticles = [];

    public override void SetStill(bool isStill)
    {
        // Two standstills in a row need this: paused particles would be dropped below as not
        // playing, and nothing would start them again.
        GoOn();
        if (!isStill)
            return;

        node.GetAllInChildren(inactive: true, mParticles);
        mParticles.RemoveAll(particles => !particles.IsPlaying);
        mParticles.ForEach(particles => particles.Pause());
        foreach (var mover in node.GetAllInChildren(inactive: true, All))
        {
            if (mover is not { Enabled: true } or not (Animator or ClipPlayer or ModelScaler))
                continue;

            mover.Enabled = false;
            mHeld.Add(mover);
        }
    }

    void GoOn()
    {
        foreach (var mover in mHeld)
        {
            // What was held may have been destroyed in the meantime.
            if (mover.IsAlive())
                mover.Enabled = true;
        }

        foreach (var particles in mParticles)
        {
            if (particles.IsAlive())
                particles.Play();
        }

        mHeld.Clear();
        mParticles.Clear();
    }

    public override void Clear() => GoOn();
}
