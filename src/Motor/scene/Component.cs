namespace Motor;

/// <summary>Gives the scene object it sits on a look or an ability.</summary>
public abstract class Component : EngineObject
{
    SceneObject? owner;
    bool enabled = true;
    bool isCreated, isOn, isEnding, hasEnded;

    /// <summary>The object it sits on; there is none yet in the constructor.</summary>
    public SceneObject Owner => owner ?? throw new InvalidOperationException($"{GetType().Name} sits on no object yet.");

    public override string Name
    {
        get => owner?.Name ?? "";
        set => Owner.Name = value;
    }

    /// <summary>For the log: the path of its object.</summary>
    internal string OwnerPath => owner?.FullPath ?? "";

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed)
                return;

            enabled = value;
            if (value)
                TurnOn();
            else
                TurnOff();
        }
    }

    public bool IsActive => enabled && !isEnding && owner is { ActiveInHierarchy: true };

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    protected virtual void OnParentChanged() { }
    protected virtual void OnRectChanged() { }

    // Engine components keep their books here, so that game classes may override OnEnable and the like without calling the base.
    // Removed, which all engine objects have, is the last of these.
    /// <summary>It now sits on its owner.</summary>
    internal virtual void Added() { }
    /// <summary>A clone got the members that templates set: what else makes up its original follows here.</summary>
    internal virtual void Cloned(Component original) { }
    /// <summary>It became active; comes before OnEnable.</summary>
    internal virtual void Activated() { }
    /// <summary>It is no longer active; comes before OnDisable.</summary>
    internal virtual void Deactivated() { }

    /// <summary>The frame begins to call it.</summary>
    internal virtual void JoinFrame() { }
    /// <summary>The frame calls it no more.</summary>
    internal virtual void LeaveFrame() { }
    /// <summary>Its object was switched off, or it leaves; also comes when it was disabled before.</summary>
    internal virtual void OwnerWentOff() { }

    internal void SitOn(SceneObject newOwner)
    {
        if (owner != null)
            throw new InvalidOperationException($"{GetType().Name} sits on '{owner.FullPath}' already.");

        owner = newOwner;
    }

    /// <summary>Runs OnCreate when its object is active for the first time.</summary>
    internal void Create()
    {
        if (isCreated || IsDestroyed || !Owner.ActiveInHierarchy)
            return;

        isCreated = true;
        Call(static component => component.OnCreate(), nameof(OnCreate));
    }

    // A callback may switch it back at once, so the engine's books are closed before: on the way in and on the way out.
    internal void TurnOn()
    {
        if (isOn || !isCreated || !IsActive)
            return;

        isOn = true;
        JoinFrame();
        Call(static component => component.Activated(), nameof(Activated));
        Call(static component => component.OnEnable(), nameof(OnEnable));
    }

    internal void TurnOff()
    {
        if (!isOn || IsActive)
            return;

        isOn = false;
        LeaveFrame();
        Call(static component => component.Deactivated(), nameof(Deactivated));
        Call(static component => component.OnDisable(), nameof(OnDisable));
    }

    /// <summary>Runs OnDestroy, once, if there ever was an OnCreate.</summary>
    internal void End()
    {
        if (!isCreated || hasEnded)
            return;

        hasEnded = true;
        Call(static component => component.OnDestroy(), nameof(OnDestroy));
    }

    internal override void Leave()
    {
        isEnding = true;
        TurnOff();
        OwnerWentOff();
        End();
        owner?.Forget(this);
        MarkGone();
    }

    internal virtual void ParentChanged()
    {
        if (isCreated)
            Call(static component => component.OnParentChanged(), nameof(OnParentChanged));
    }

    internal virtual void RectChanged() => OnRectChanged();

    internal void Report(string callback, Exception e) =>
        Log.Error($"{OwnerPath}: {GetType().Name}.{callback} failed: {e.Message}", e);

    /// <summary>An exception ends the callback it came from and nothing else.</summary>
    void Call(Action<Component> callback, string name)
    {
        try
        {
            callback(this);
        }
        catch (Exception e)
        {
            Report(name, e);
        }
    }
}
