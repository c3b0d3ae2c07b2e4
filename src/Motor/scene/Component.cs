namespace Motor;

public abstract class Component : EngineObject
{
    public SceneObject Owner => throw new NotImplementedException();
    public bool Enabled { get; set; } = true;
    public bool IsActive => throw new NotImplementedException();
    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    protected virtual void OnParentChanged() { }
    protected virtual void OnRectChanged() { }

    // Engine components keep their books here, so that game classes may override OnEnable and the like without calling the base.
    /// <summary>It now sits on its owner.</summary>
    internal virtual void Added() { }
    /// <summary>It became active; comes before OnEnable.</summary>
    internal virtual void Activated() { }
    /// <summary>It is no longer active; comes after OnDisable.</summary>
    internal virtual void Deactivated() { }
    /// <summary>It left for good.</summary>
    internal virtual void Removed() { }

    internal void RectChanged() => OnRectChanged();
}
