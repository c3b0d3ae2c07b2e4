namespace Brenk;

/// <summary>Where the points of the models are and how long one of their clips is, for battles without pictures.</summary>
public static class ModelPoints
{
    const int UsualActFrames = 30;

    /// <summary>A point as the model would have it, or the place of the entity when nobody knows.</summary>
    public static Vector3 Place(AttributeEntity entity, eHangingPoint point)
    {
        var row = Row(entity);
        var place = point switch
        {
            eHangingPoint.Shot => row?.shot,
            eHangingPoint.Hit => row?.hit,
            eHangingPoint.Top => row?.top,
            eHangingPoint.Bottom => row?.bottom,
            _ => null,
        };
        if (place is not [var x, var y, var z] || entity is AttributeAffect)
            return entity.PosCurrent;

        var turned = Vec.TurnY(new Vector3(x, y, z) * entity.Scale, entity.AngleY);
        return entity.PosCurrent + turned + new Vector3(0, entity.Height, 0);
    }

    /// <summary>Frames of the clip with which a tower amuses itself.</summary>
    public static int ActFrames(AttributeEntity entity) => Row(entity) is { act: > 0 } row ? row.act : UsualActFrames;

    static ConfigItemModelPoints? Row(AttributeEntity entity) => ConfigMgr.GetConfig<ConfigModelPoints>().GetItemNoCheck(entity.FormatViewAssetPath);
}
