namespace Brenk;

/// <summary>Where towers aim their active skills, for the player and for battles that play by themselves.</summary>
public static class ActiveSkillAim
{
    /// <summary>Skills that are wider than this meet everybody, wherever they are aimed at.</summary>
    public const float FullScreenAOE = 50;

    /// <summary>Aims all active skills of a tower at a point.</summary>
    public static void Set(AttributeTower tower, Vector3 point)
    {
        foreach (var skill in tower.Skills?.ActiveSkillList ?? [])
            skill.ActivePos = UtilBattle.GetAOERange(skill) > FullScreenAOE ? default : point;
    }

    /// <summary>The point itself, or the nearest one to it on the circle. Heights do not count.</summary>
    public static Vector3 ClampPos(Vector3 center, float radius, Vector3 target)
    {
        var way = target with { Y = center.Y } - center;
        return Vec.Length(way) > radius ? center + Vec.Normalize(way) * radius : target;
    }
}
