namespace Motor;

public readonly record struct PickHit(BoxCollider Collider, Vector3 Point, float Distance);
