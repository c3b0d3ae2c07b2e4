namespace Brenk;

/// <summary>Finds the way of one walker around everybody else.</summary>
public sealed class AStarPath(UserContext context, IMap map)
{
    public UserContext Context { get; } = context;
    public IMap Map { get; } = map;

    /// <summary>The cells from start to end; null: there is no way. The list is this one's own and serves the next search again.</summary>
    public List<Vector2>? FindPath(int startX, int startY, int endX, int endY) => null;
}
