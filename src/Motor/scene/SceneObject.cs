namespace Motor;

public sealed class SceneObject : EngineObject
{
    public SceneObject(string name = "", SceneObject? parent = null) => throw new NotImplementedException();
    public bool Active { get; set; } = true;
    public bool ActiveInHierarchy => throw new NotImplementedException();
    public int Layer { get; set; }
    public void SetLayers(int layer) => throw new NotImplementedException();
    public Vector3 LocalPosition { get; set; }
    public Vector3 LocalEuler { get; set; }
    public Vector3 LocalScale { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 Euler { get; set; }
    public Quaternion LocalRotation { get; set; }
    public Quaternion Rotation { get; set; }
    public Vector3 WorldScale => throw new NotImplementedException();
    public Vector3 Forward => throw new NotImplementedException();
    public Vector3 Right => throw new NotImplementedException();
    public Vector3 Up => throw new NotImplementedException();
    public Matrix4x4 ToWorld => throw new NotImplementedException();
    public Vector3 PointToWorld(Vector3 local) => throw new NotImplementedException();
    public Vector3 PointToLocal(Vector3 world) => throw new NotImplementedException();
    public void LookAt(Vector3 point) => throw new NotImplementedException();
    public void Turn(Vector3 euler) => throw new NotImplementedException();
    public SceneObject? Parent => throw new NotImplementedException();
    public IReadOnlyList<SceneObject> Children => throw new NotImplementedException();
    public void DetachChildren() => throw new NotImplementedException();
    public void SetParent(SceneObject? parent, bool keepWorld) => throw new NotImplementedException();
    public int SiblingIndex { get; set; }
    public SceneObject? Find(string path) => throw new NotImplementedException();
    public string FullPath => throw new NotImplementedException();
    public IReadOnlyList<Component> Components => throw new NotImplementedException();
    public T Add<T>() where T : Component, new() => throw new NotImplementedException();
    public T Add<T>(T component) where T : Component => throw new NotImplementedException();
    public Component Add(string type) => throw new NotImplementedException();
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public Component? Get(string type) => throw new NotImplementedException();
    public T? GetInParents<T>() where T : class => throw new NotImplementedException();
    public T? GetInChildren<T>(bool inactive) where T : class => throw new NotImplementedException();
    public List<T> GetAllInChildren<T>(bool inactive, List<T>? into = null) where T : class => throw new NotImplementedException();
    public void Send(string method, object? argument = null) => throw new NotImplementedException();
    public bool IsTemplate => throw new NotImplementedException();
    public UIRect? Rect => throw new NotImplementedException();
    public SceneObject Clone(SceneObject? parent = null) => throw new NotImplementedException();
    public SceneObject Clone(Vector3 position, Quaternion rotation, SceneObject? parent = null) => throw new NotImplementedException();

    /// <summary>Differs whenever its place in the world does: whoever keeps something in world space compares it.</summary>
    internal int PlaceVersion => throw new NotImplementedException();

    /// <summary>The layout's way to place it. Every other change of place tells its rectangle.</summary>
    internal void PlaceByLayout(Vector3 local) => throw new NotImplementedException();
}
