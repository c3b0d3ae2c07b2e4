namespace Brenk;

/// <summary>Tells a script once that something has happened.</summary>
public class LuaCallBackMono : Behaviour
{
    LuaFunction? mCallBack;
    bool mIsCheckCallBack;

    /// <summary>Takes the function over: whatever was held before is let go.</summary>
    public void SetCallBack(LuaFunction callBack)
    {
        ClearCallBack();
        mCallBack = callBack;
        mIsCheckCallBack = true;
    }

    public void ClearCallBack()
    {
        mCallBack?.Dispose();
        mCallBack = null;
    }

    /// <summary>It has happened. When the game ends, the scripts are gone before the scene.</summary>
    public void CheckCallBack()
    {
        if (mCallBack is not { IsDisposed: false } || !mIsCheckCallBack)
            return;

        mIsCheckCallBack = false;
        mCallBack.Call();
    }

    protected override void Removed() => ClearCallBack();
}
