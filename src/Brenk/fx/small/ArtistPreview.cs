/*
 * Hides its targets when enabled, then clones each one where it stands once its delay has passed
 * on a clock that starts at zero. Update drives the clock and keeps the copies in a list, which
 * OnDisable empties by destroying them. The isDone flags hold each item to one copy a round.
 * OnEnable is also the restart that Update calls.
 */
namespace Brenk;

/// <summary>Shows copies of its things, each at its time, and again with every press of the space bar.</summary>
public sealed class ArtistPreview : Behaviour
{
    readonly List<SceneObject> mCopies = [];

    [TemplateField] public PreviewItem[] items { get; set; } = [];

    /// <summary>Since it began.</summary>
    [TemplateField] public float time { get; set; }

    protected override void OnEnable()
    {
        // Copies of the last round must go first, or a restart would leave them standing beside
        // the new ones.
        OnDisable();
        time = 0;
        foreach (var item in items)
        {
            if (item.target.IsAlive())
                item.target.Active = false;
            item.isDone = false;
        }
    }

    protected override void OnDisable()
    {
        foreach (var copy in mCopies)
        {
            if (copy.IsAlive())
                copy.Destroy();
        }

        mCopies.Clear();
    }

    protected override void Update(float seconds)
    {
        if (Input.Released(Key.Space))
            OnEnable();

        time += seconds;
        foreach (var item in items)
        {
            // An item whose target is active isn't marked done, so it is tried again at the next
            // Update.
            if (item.isDone || item.delayTime > time || item.target is not { IsDestroyed: false, Active: false } target)
                continue;

            var copy = target.Clone(target.Position, target.Rotation);
            copy.Active = true;
            mCopies.Add(copy);
            item.isDone = true;
        }
    }
}

/// <summary>One thing of a preview.</summary>
public sealed class PreviewItem
{
    [TemplateField] public SceneObject? target { get; set; }
    [TemplateField] public float delayTime { get; set; } = 99;
    [TemplateField] public bool isDone { get; set; }
}
