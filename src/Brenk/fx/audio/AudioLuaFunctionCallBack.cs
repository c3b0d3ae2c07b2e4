/*
 * Calls a script function unless it is null or disposed, and disposes of it with itself.
 */
namespace Brenk;

public sealed class AudioLuaFunctionCallBack(LuaFunction? function) : IAudioPlayCallBack, IDisposable
{
    public void DoCallBack()
    {
        if (function is { IsDisposed: false })
            function.Call();
    }

    public void Dispose() => function?.Dispose();
}
