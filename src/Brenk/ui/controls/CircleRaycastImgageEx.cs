namespace Brenk;

/// <summary>An image that is hit only within a circle around its pivot.</summary>
public sealed class CircleRaycastImgageEx : ImageEx
{
    /// <summary>In its own units.</summary>
    [TemplateField] public float Raius { get; set; } = 5;

    /// <summary>In those of the world.</summary>
    public float GetLocalRaius() => Raius * Owner.WorldScale.X;

    public override bool IsHit(Vector2 screen, Camera? camera) =>
        Owner.Rect!.FromScreen(screen, camera, out var point) &&
        Vector3.Distance(point, Owner.Position) <= GetLocalRaius() &&
        base.IsHit(screen, camera);
}
