namespace Brenk;

/// <summary>Counts who holds something. New things count 1 until their first holder comes.</summary>
[Lua]
public abstract class RefCounter
{
    int mRefCount;
    bool mIsNew = true;

    public virtual int RetainCount => mRefCount + (mIsNew ? 1 : 0);

    public void Init() => (mRefCount, mIsNew) = (0, true);

    public virtual void Retain()
    {
        mRefCount++;
        mIsNew = false;
    }

    public virtual void Release()
    {
        if (mIsNew)
            Logger.LogError("error Release");

        mRefCount--;
        if (mRefCount < 0)
            LogError(mRefCount);
        else if (mRefCount == 0)
            OnZeroRef();
    }

    /// <summary>Somebody released more than he held.</summary>
    protected virtual void LogError(int count) => Logger.LogError($"error ref {count}");

    /// <summary>The last holder has gone.</summary>
    protected abstract void OnZeroRef();
}
