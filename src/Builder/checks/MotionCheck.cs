/*
 * Gathers, over all files, which parts each animation fails to find, and tells of those that none
 * of its players has. Add is called for each file with its asset, and Tell once after the last, as
 * any further template can still shorten what is missed. Broken tweens do not wait for that: Add
 * reports them at once.
 */
using Motor;

namespace Builder;

/// <summary>Looks whether tweens and animations find what they move. Several templates may share an animation, and not all need to have everything in it.</summary>
sealed class MotionCheck(Output into)
{
    readonly Dictionary<Clip, string> mFiles = [];
    readonly Dictionary<Clip, HashSet<string>> mMissed = [];       // by all who play it

    public void Add(string file, object? asset)
    {
        if (asset is Clip clip)
            mFiles[clip] = file;
        if (asset is not SceneObject template)
            return;

        foreach (var tween in template.GetAllInChildren<TweenAnimation>(inactive: true))
            LookAt(file, tween);
        foreach (var animator in template.GetAllInChildren<Animator>(inactive: true).Where(animator => animator.States != null))
        {
            foreach (var played in animator.Clips)
            {
                var missed = played.MissedBy(animator.Owner);
                // Only what every player lacks remains: if one misses a and b and another b and c,
                // b is left.
                if (mMissed.TryGetValue(played, out var last))
                    last.IntersectWith(missed);
                else
                    mMissed[played] = [.. missed];
            }
        }
    }

    public void Tell()
    {
        foreach (var (clip, file) in mFiles)
        {
            // A clip that no template plays has no entry, so nothing is told of it.
            foreach (var what in mMissed.GetValueOrDefault(clip, []))
                into.Problem(file, "", $"nobody who plays it has {what}");
        }
    }

    void LookAt(string file, TweenAnimation tween)
    {
        try
        {
            // Read only for the exception it throws when the tween cannot be made.
            _ = tween.Tween;
        }
        catch (InvalidOperationException e)
        {
            into.Problem(file, "", e.Message);
        }
    }
}
