namespace Brenk;

/// <summary>The clock that timers go by.</summary>
public interface IGameTime
{
    int FrameCount();
    float Time();
    void OnUpdate(float ts);
}
