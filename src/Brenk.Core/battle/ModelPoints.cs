namespace Brenk;

/// <summary>Where the points of the models are, for battles without pictures.</summary>
public static class ModelPoints
{
    const int UsualActFrames = 30;

    public static Vector3 Place(AttributeEntity entity, eHangingPoint point) => throw new NotImplementedException();

    /// <summary>Frames of the clip with which a unit amuses itself.</summary>
    public static int ActFrames(AttributeEntity entity) => UsualActFrames;
}
