namespace Motor;

public interface ILayoutSize
{
    float Min(int axis);
    float Preferred(int axis);
    float Flexible(int axis);
    int Priority { get; }
}
