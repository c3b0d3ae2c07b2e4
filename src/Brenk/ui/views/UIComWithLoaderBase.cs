namespace Brenk;

/// <summary>A widget of the game's own that shows one value with named parts of its template.</summary>
public abstract class UIComWithLoaderBase<D> : SBehaviour
{
    readonly Dictionary<SceneObject, Component> mDictCom = [];

    /// <summary>Null before it is made and after it has gone.</summary>
    protected ComViewLoader? _loader { get; private set; }

    protected D? _data { get; private set; }

    protected abstract void OnAddNames();
    protected abstract void OnInitFinish();
    protected abstract void OnRefresh();

    protected override void InitMono()
    {
        _loader = new ComViewLoader(Owner);
        OnAddNames();
        _loader.LoadWidget();
        OnInitFinish();
    }

    protected override void DestroyMono()
    {
        _loader?.Dispose();
        _loader = null;
    }

    public void SetData(D? data)
    {
        _data = data;
        Refresh();
    }

    public void Refresh()
    {
        if (_data != null && _loader != null)
            OnRefresh();
    }

    public T AddCom<T>(SceneObject go) where T : Component, new()
    {
        var com = go.Add<T>();
        mDictCom[go] = com;
        return com;
    }

    public T? GetCom<T>(SceneObject go) where T : Component => (T?)mDictCom[go].OrNull();
}
