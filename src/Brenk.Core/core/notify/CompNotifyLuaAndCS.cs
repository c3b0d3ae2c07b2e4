namespace Brenk;

/// <summary>A channel that scripts listen to as well, after the game's own listeners.</summary>
public abstract class CompNotifyLuaAndCS : CompNotify
{
    // Changed as a whole, so that a dispatch under way keeps the listeners it began with.
    readonly Dictionary<int, LuaFunction[]> mDictionary = [];

    public void AddLuaListener(int key, LuaFunction handler)
    {
        ArgumentNullException.ThrowIfNull(handler);
        mDictionary[key] = [.. mDictionary.GetValueOrDefault(key, []), handler];
    }

    public void RemoveLuaListener(int key, LuaFunction handler)
    {
        if (!mDictionary.TryGetValue(key, out var handlers))
            return;

        var rest = handlers.ToList();
        rest.Remove(handler);
        mDictionary[key] = [.. rest];
    }

    public bool ContainsKeyLua(int key) => mDictionary.ContainsKey(key);

    /// <summary>Calls the scripts with the values, without the key.</summary>
    public void DispatchLua(int key, params ReadOnlySpan<object?> datas)
    {
        foreach (var handler in mDictionary.GetValueOrDefault(key, []))
            Scripts.Call(handler, datas);
    }

    /// <summary>For rules: whatever fails is reported, and the battle goes on.</summary>
    public void AnnounceCSAndLua(int key)
    {
        Announce(key);
        DispatchLua(key);
    }

    public void AnnounceCSAndLua<T>(int key, T data)
    {
        Announce(key, data);
        if (ContainsKeyLua(key))
            DispatchLua(key, (object?)data);
    }

    public void DispatchCSAndLua(int key)
    {
        Dispatch(key);
        DispatchLua(key);
    }

    public void DispatchCSAndLua<T>(int key, T data)
    {
        Dispatch(key, data);
        if (ContainsKeyLua(key))
            DispatchLua(key, (object?)data);
    }
}
