namespace Brenk;

public static class ObstacleMgr
{
    /// <summary>Whether anything holds this one.</summary>
    public static bool CheckAttriEntityInObstacle(AttributeEntity target) => throw new NotImplementedException();
}
