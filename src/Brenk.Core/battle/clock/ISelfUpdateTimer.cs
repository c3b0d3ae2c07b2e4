namespace Brenk;

/// <summary>Somebody with a time of his own.</summary>
public interface ISelfUpdateTimer
{
    int GetNow();
}
