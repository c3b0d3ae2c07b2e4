/*
 * Adapts a delegate to the sound-end interface, passing it a boxed 0.
 */
namespace Brenk;

public sealed class AudioCallBack(GameVoidAction<object?> callBack) : IAudioPlayCallBack
{
    public void DoCallBack() => callBack(0);
}
