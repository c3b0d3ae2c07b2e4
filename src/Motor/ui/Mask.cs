namespace Motor;

/// <summary>Shows what lies below its object only inside the shape of its graphic.</summary>
public class Mask : Component
{
    public bool ShowGraphic { get; set; } = true;

    /// <summary>How many masks cut what this object shows; its own is not among them.</summary>
    internal static int CountAbove(SceneObject o)
    {
        var count = 0;
        for (var above = o.Parent; above != null; above = above.Parent)
        {
            if (above.Get<Mask>() is { CutsNow: true })
                count++;
        }

        return count;
    }

    internal bool CutsNow => IsActive && Owner.Get<Graphic>() is { IsActive: true };
}
