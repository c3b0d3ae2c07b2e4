namespace Motor;

/// <summary>A collider on a ray's way, and where the ray enters it.</summary>
public readonly record struct PickHit(BoxCollider Collider, Vector3 Point, float Distance);
