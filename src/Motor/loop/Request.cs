namespace Motor;

public class Request<T> : Wait
{
    public override bool IsOver => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public T? Result => throw new NotImplementedException();
    public string Error => throw new NotImplementedException();

    // For those who do the work; on the main thread.
    internal void Report(float progress) => throw new NotImplementedException();
    internal void Finish(T? result, string error = "") => throw new NotImplementedException();
}
