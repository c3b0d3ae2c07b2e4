namespace Brenk;

/// <summary>A sweeping bullet strikes whom it passes.</summary>
public static class PVPActionScrape
{
    public static bool Run(PVPEntity en, PVPDatas datas) => true;
}
