namespace Motor;

public sealed class EventSystem : Behaviour
{
    public static EventSystem? Current => throw new NotImplementedException();
    public SceneObject? Selected { get; set; }
    public float DragDistance { get; set; }
    public void HitAll(Vector2 screen, List<UIHit> into) => throw new NotImplementedException();
    public bool IsOverUI(int finger = 0) => throw new NotImplementedException();
}
