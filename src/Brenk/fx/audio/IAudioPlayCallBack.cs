namespace Brenk;

/// <summary>Wants to know when a sound has ended.</summary>
public interface IAudioPlayCallBack
{
    void DoCallBack();
}
