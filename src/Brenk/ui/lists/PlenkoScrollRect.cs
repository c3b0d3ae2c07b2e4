namespace Brenk;

/// <summary>A list that makes only the cells that are seen and uses them again; it may have no end.</summary>
public abstract class PlenkoScrollRect : ISCVCenter
{
    public override UIRect? content { get; set; }
    public override Vector2 velocity { get; set; }
    public override bool inertia { get; set; } = true;
    public override bool horizontal { get; set; } = true;
    public bool vertical { get; set; } = true;
    public override MovementType movementType { get; set; } = MovementType.Elastic;
    public bool reverseDirection { get; set; }

    /// <summary>Negative: without end.</summary>
    public int totalCount { get; set; }

    /// <summary>The list owns the functions; they get the cell, and the cell with its row.</summary>
    public void Set(string prefabPath, LuaFunction? onInit, LuaFunction? onFill, Component? comp) => throw new NotImplementedException();

    public void RefreshCells() => throw new NotImplementedException();
    public void RefillCells(int startIdx = 0) => throw new NotImplementedException();
    public override void StopMovement() => velocity = Vector2.Zero;
}
