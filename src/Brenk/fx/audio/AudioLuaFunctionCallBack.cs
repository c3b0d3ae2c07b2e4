namespace Brenk;

public sealed class AudioLuaFunctionCallBack(LuaFunction function) : IAudioPlayCallBack, IDisposable
{
    public void DoCallBack()
    {
        if (!function.IsDisposed)
            function.Call();
    }

    public void Dispose() => function.Dispose();
}
