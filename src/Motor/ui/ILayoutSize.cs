namespace Motor;

/// <summary>Something with an opinion on how large its object should be. Axis 0 is across, 1 is up; -1 is no opinion.</summary>
public interface ILayoutSize
{
    float Min(int axis);
    float Preferred(int axis);

    /// <summary>Its share of the space that is left when everybody has the preferred size.</summary>
    float Flexible(int axis);

    /// <summary>The highest answer on an object counts.</summary>
    int Priority { get; }
}
