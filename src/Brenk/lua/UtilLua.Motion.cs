namespace Brenk;

// Animations and effects that objects carry.
public static partial class UtilLua
{
    /// <summary>Plays a state from its beginning.</summary>
    public static void PlayAnimator(SceneObject? go, string name)
    {
        if (go.OrNull()?.Get<Animator>() is not { } animator)
            return;

        animator.Enabled = true;
        animator.Play(name, 0);
    }
}
