namespace Motor;

public sealed class Gestures : Behaviour
{
    public event Action<GestureKind, Gesture>? Happened;
    public void AddCamera(Camera camera) => throw new NotImplementedException();
    public void RemoveCamera(Camera camera) => throw new NotImplementedException();
    public int PickMask { get; set; }
    public bool UIMode { get; set; } = true;
}
