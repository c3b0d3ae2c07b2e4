namespace Motor;

public class Request<T> : Wait
{
    public override bool IsOver => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public T? Result => throw new NotImplementedException();
    public string Error => throw new NotImplementedException();
}
