namespace Motor;

public class Signal
{
    public void Add(Action call) => throw new NotImplementedException();
    public void Remove(Action call) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Raise() => throw new NotImplementedException();
}
