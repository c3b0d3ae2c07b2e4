namespace Brenk;

/// <summary>Flies out and comes back.</summary>
public class AttributeBoomerang : AttributeScraperByDirectionBullet
{
    public bool IsBackward { get; set; }

    /// <summary>How far from its owner it turns.</summary>
    public float Distance { get; set; } = 30;

    protected override void OnDispose()
    {
        base.OnDispose();
        IsBackward = false;
        Distance = 30;
    }
}
