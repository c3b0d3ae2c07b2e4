namespace Brenk;

/// <summary>
/// The game's own listeners, by key. All listeners of a key take the same kind of value. Who comes or goes during a
/// dispatch does so for the next one.
/// </summary>
public sealed class NotifyDispatcher
{
    readonly Dictionary<int, Delegate> mDictionary = [];

    // Turns what a script sends into what the listeners of the key take.
    readonly Dictionary<int, Action<int, object?[]>> mFromScripts = [];

    public void AddListener(int key, NotifyHandler handler)
    {
        Add(key, handler);
        mFromScripts[key] = (key, _) => Dispatch(key);
    }

    public void AddListener<T>(int key, NotifyHandler<T> handler)
    {
        Add(key, handler);
        mFromScripts[key] = (key, datas) => Dispatch(key, Fit<T>(datas));
    }

    public void RemoveListener(int key, NotifyHandler handler) => Remove(key, handler);
    public void RemoveListener<T>(int key, NotifyHandler<T> handler) => Remove(key, handler);

    public bool ContainsKey(int key) => mDictionary.ContainsKey(key);

    public void Dispatch(int key)
    {
        if (mDictionary.TryGetValue(key, out var handlers))
            As<NotifyHandler>(key, handlers)(key);
    }

    /// <summary>False: nobody listens.</summary>
    public bool Dispatch<T>(int key, T data)
    {
        if (!mDictionary.TryGetValue(key, out var handlers))
            return false;

        As<NotifyHandler<T>>(key, handlers)(key, data);
        return true;
    }

    /// <summary>
    /// Dispatches what a rule has to tell. What a listener throws is reported here: it ends neither the rule, which would leave
    /// a battle half done, nor the other listeners.
    /// </summary>
    public void Announce(int key)
    {
        foreach (var handler in Listeners<NotifyHandler>(key))
        {
            try
            {
                handler(key);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }
        }
    }

    public void Announce<T>(int key, T data)
    {
        foreach (var handler in Listeners<NotifyHandler<T>>(key))
        {
            try
            {
                handler(key, data);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }
        }
    }

    Delegate.InvocationListEnumerator<T> Listeners<T>(int key) where T : Delegate
    {
        var handlers = mDictionary.GetValueOrDefault(key);
        if (handlers is not (null or T))
            UtilReport.ReportError(Mismatch(key, handlers, typeof(T)));
        return Delegate.EnumerateInvocationList(handlers as T);
    }

    /// <summary>Tells the listeners what a script sends: all values if they take an array, otherwise the first.</summary>
    public void DispatchFromScript(int key, object?[] datas) => mFromScripts.GetValueOrDefault(key)?.Invoke(key, datas);

    // Scripts know one kind of number only.
    static T Fit<T>(object?[] datas) =>
        datas is T all ? all : datas[0] is T first ? first : (T)Convert.ChangeType(datas[0], typeof(T))!;

    void Add(int key, Delegate handler)
    {
        ArgumentNullException.ThrowIfNull(handler);     // otherwise every notification of this key would fail
        var handlers = mDictionary.GetValueOrDefault(key);
        if (handlers != null && handlers.GetType() != handler.GetType())
            throw Mismatch(key, handlers, handler.GetType());

        mDictionary[key] = Delegate.Combine(handlers, handler);
    }

    void Remove(int key, Delegate handler)
    {
        var handlers = mDictionary.GetValueOrDefault(key);
        if (handlers?.GetType() != handler.GetType())
            return;

        if (Delegate.Remove(handlers, handler) is { } rest)
        {
            mDictionary[key] = rest;
            return;
        }

        mDictionary.Remove(key);
        mFromScripts.Remove(key);
    }

    static T As<T>(int key, Delegate handlers) where T : Delegate => handlers as T ?? throw Mismatch(key, handlers, typeof(T));

    static InvalidOperationException Mismatch(int key, Delegate handlers, Type other) =>
        new($"The listeners of notification {key} are {handlers.GetType()}, not {other}.");
}
