namespace Motor;

public sealed class Routine : Wait
{
    public override bool IsOver => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
