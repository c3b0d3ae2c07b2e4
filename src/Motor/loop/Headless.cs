namespace Motor;

public class Headless : IDisposable
{
    public Headless(EngineOptions? options = null, int width = 1136, int height = 640) => throw new NotImplementedException();
    public bool IsHidden { get; set; }
    public bool HasFocus { get; set; }
    public InputFrame Input => throw new NotImplementedException();
    public DrawList Frame => throw new NotImplementedException();
    public IReadOnlyList<LogEntry> Log => throw new NotImplementedException();
    public void Step(int frames = 1) => throw new NotImplementedException();
    public void RunUntil(Func<bool> condition, int frames = 600) => throw new NotImplementedException();
    public void Click(string name) => throw new NotImplementedException();
    public void Click(SceneObject target) => throw new NotImplementedException();
    public void Drag(Vector2 from, Vector2 to, int frames = 5) => throw new NotImplementedException();

    public virtual void Dispose() => throw new NotImplementedException();
}
