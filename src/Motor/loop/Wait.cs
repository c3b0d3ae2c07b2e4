namespace Motor;

public abstract class Wait
{
    public abstract bool IsOver { get; }
    public static Wait Seconds(float seconds) => throw new NotImplementedException();
    public static Wait EndOfFrame => throw new NotImplementedException();
    public static Wait Until(Func<bool> condition) => throw new NotImplementedException();
}
