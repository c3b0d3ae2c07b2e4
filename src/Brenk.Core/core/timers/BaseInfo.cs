namespace Brenk;

/// <summary>One timer.</summary>
public abstract class BaseInfo : SComponent
{
    public int Id { get; set; }

    /// <summary>How often it still fires; -1: until it is removed.</summary>
    public int count { get; set; }

    public TimeHandler? handler { get; set; }
    public object? CallbackData { get; set; }

    /// <summary>False once it has fired for the last time.</summary>
    public bool IsVaild { get; private set; } = true;

    /// <summary>Fires when it is time. Lateness adds up: the next interval begins now, not when this one should have ended.</summary>
    public virtual void Execute(double now)
    {
        if (!IsDue(now))
            return;

        var life = Life;
        Do();

        // The handler may have cleared all timers, and this one may already serve somebody else.
        if (Life != life)
            return;

        Restart(now);
        if (count > 0)
            count--;
        if (count == 0)
            Clear();
    }

    /// <summary>Calls the handler. Its mistake is logged and costs no other timer its turn.</summary>
    protected virtual void Do()
    {
        try
        {
            handler?.Invoke(CallbackData);
        }
        catch (Exception e)
        {
            Logger.LogError($"handler name {handler} {e}");
        }
    }

    protected abstract bool IsDue(double now);

    /// <summary>Begins the next interval.</summary>
    protected abstract void Restart(double now);

    public void Clear()
    {
        IsVaild = false;
        handler = null;
    }

    protected override void OnDispose()
    {
        IsVaild = true;
        Id = 0;
        count = 0;
        handler = null;
        CallbackData = null;
    }
}
