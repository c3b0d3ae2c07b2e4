namespace Motor;

public class Signal<T>
{
    public void Add(Action<T> call) => throw new NotImplementedException();
    public void Remove(Action<T> call) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Raise(T value) => throw new NotImplementedException();
}
