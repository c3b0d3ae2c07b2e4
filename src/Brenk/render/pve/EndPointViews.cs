namespace Brenk;

/// <summary>Takes the ends of the lanes out of sight for a while, for scenes that are played on the field.</summary>
public static class EndPointViews
{
    public static void SetShowEndPoint(this EndPointsMgr ends, bool show)
    {
        foreach (var end in ends.EndPointList)
            (PveStage.Views.SafeGetEntityBy(end) as EntityEndPoint)?.SetShown(show);
    }
}
