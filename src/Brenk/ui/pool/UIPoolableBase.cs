namespace Brenk;

/// <summary>
/// Shows one record, a damage number or a speech bubble. Its body is loaded for the first record and kept for all later ones.
/// Taken from and given back to <see cref="UIPoolableFactory"/>.
/// </summary>
public abstract class UIPoolableBase<T> : UIPoolBase where T : UIPoolableData
{
    readonly ComTimer _timer = new();

    /// <summary>The pool it belongs to.</summary>
    public string PoolName { get; set; } = "";

    public T? Data { get; private set; }

    /// <summary>Whether its body is there.</summary>
    public bool IsCreated { get; private set; }

    /// <summary>The body.</summary>
    protected SceneObject? _goMain { get; private set; }

    /// <summary>The template of the body.</summary>
    protected abstract string MainAsset { get; }

    /// <summary>What else must be loaded with it.</summary>
    protected abstract List<string>? OtherAssets { get; }

    /// <summary>Whether it lies on a canvas.</summary>
    protected abstract bool IsUI { get; }

    protected virtual Vector3 InitPos => Vector3.Zero;

    /// <summary>Finds the parts of a new body, once.</summary>
    protected abstract void InitBody();

    protected abstract void OnRefresh();

    /// <summary>Gives the body its neutral look, before every first record.</summary>
    protected virtual void Reset() { }

    public virtual void Refresh() => throw new NotImplementedException();

    /// <summary>Shows a record, as soon as the body is there.</summary>
    public UIPoolableBase<T> Set(T data) => throw new NotImplementedException();

    /// <summary>Gives it back.</summary>
    public virtual void Dispose() => UIPoolableFactory.Remove(this);

    protected void AddTime(float seconds, TimeHandler handler, object? data = null) => _timer.AddTime(seconds, handler, data);
    protected void AddFrame(int frames, TimeHandler handler, object? data = null) => _timer.AddFrame(frames, handler, data);
    protected void ClearTimer() => _timer.Clear();

    public override void InitPoolable(object? data) { }
    public override void ResetPoolable(object? data) => throw new NotImplementedException();
    public override void Remove() => throw new NotImplementedException();
    public override void Delete() => throw new NotImplementedException();
    public override string GetPoolType() => PoolName != "" ? PoolName : throw new InvalidOperationException("pool type error");

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
