namespace Brenk;

/// <summary>A scroll view as those see it that centre its content.</summary>
public abstract class ISCVCenter : Behaviour
{
    public abstract UIRect? content { get; set; }
    public abstract Vector2 velocity { get; set; }
    public abstract bool inertia { get; set; }
    public abstract bool horizontal { get; set; }
    public abstract MovementType movementType { get; set; }

    public abstract void StopMovement();

    /// <summary>How far a move would have to be corrected to keep the content in bounds.</summary>
    public virtual Vector2 CalculateOffset(Vector2 delta) => Vector2.Zero;
}
