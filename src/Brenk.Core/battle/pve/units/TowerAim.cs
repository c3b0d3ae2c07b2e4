namespace Brenk;

/// <summary>Turns a tower to its target, a little in each step. Until it has turned far enough, it does not fire.</summary>
public sealed class TowerAim
{
    const float FirstBodyYaw = 180;

    /// <summary>Degrees of the whole model, and of the part that turns on it.</summary>
    public float BodyYaw { get; private set; } = FirstBodyYaw;
    public float TurnYaw { get; private set; }

    /// <summary>One step nearer to what the tower looks at.</summary>
    public void Step(AttributeTower tower) => throw new NotImplementedException();
    public void Force(AttributeTower tower, Vector3 targetPos) => throw new NotImplementedException();

    public void Clear()
    {
        BodyYaw = FirstBodyYaw;
        TurnYaw = 0;
    }
}
