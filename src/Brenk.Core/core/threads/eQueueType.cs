namespace Brenk;

/// <summary>The two queues that the main thread works off in each frame, one before and one after the workers' results.</summary>
public enum eQueueType
{
    Main,
    Backstage,
}
