namespace Motor;

public abstract class EngineObject
{
    public int Id => throw new NotImplementedException();
    public virtual string Name { get; set; } = "";
    public bool IsDestroyed => throw new NotImplementedException();
    public void Destroy() => throw new NotImplementedException();
}
